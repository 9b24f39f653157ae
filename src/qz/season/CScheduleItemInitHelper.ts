/*
 * Turns one schedule entry into the content of one list row. `DrawRow` resets the row and then
 * takes one of three paths: a locally stored challenge, a note for an entry without two clubs, or
 * an ordinary match. The paths share small drawing steps that write to the row kept in `_row`, so
 * a row must be selected first. The owner's id must be set before ordinary matches are drawn, as
 * it decides which club is the opponent. A helper runs one countdown at a time, and its window has
 * to end it with `ClearTimer` on closing.
 */
import type { Label, PointerEvent } from "../../engine";
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { ZParameterIndex } from "../../parameter_def";
import type { Cell } from "../../ui";
import { literal } from "../../utils/literal";
import { confirmThen } from "../common/confirmThen";
import { openClub, openMatch } from "../common/links";
import type { CMatch } from "../data/season/CMatch";
import { COtherMatch } from "../data/season/COtherMatch";
import { EMatchState, EMatchType, ERosterType, ETrainingTab } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { type Court, courtMark, courtOf } from "../tools/courtMark";
import { RefreshLogo } from "../tools/logos";
import { resultPlate } from "../tools/resultPlate";
import { resultScore } from "../tools/resultScore";

const COUNTDOWN_MS = 1000;
/**
 * Space kept free to the right of the name, and between the time and the lineup button.
 */
const GAP = 12;
const FRIENDLY_NOTE = "ui/schedules/note_friendly.png";

type OwnCell = Cell<"scene/myschedules", "lst_match">;

/**
 * A row of a club's schedule. In the user's own schedule, it also has a lineup button and a red
 * dot.
 */
export type ScheduleCell = Cell<"scene/friendschedules", "lst_match"> &
  Partial<Pick<OwnCell, "btn_pre_set" | "spt_corner">>;

/** Draws the rows of a club's schedule, as that club sees its matches. */
export class CScheduleItemInitHelper {
  private _owner_id = "";
  private _row!: ScheduleCell;
  /** The label on which the countdown to the training day runs. */
  private _counting?: Label;
  /** The time label's `x` in the layout. */
  private _time_x?: number;

  SetOwnerId(teamId: string): void {
    this._owner_id = teamId;
  }

  DrawRow(row: ScheduleCell, match: CMatch): void {
    this.UpdateFromCell(row);
    this.InitShowByMatch(match);
  }

  /** Selects the row to draw, and resets it, as it may have shown another match. */
  UpdateFromCell(row: ScheduleCell): void {
    this._row = row;
    // The countdown writes to its label on every tick. If it went on after the row was given to
    // another match, it would overwrite the new name.
    if (row.lb_name === this._counting) this.ClearTimer();
    const { spt_icon, img_note, lb_vs, img_match, btn_live, lb_score, img_result, rlb_time } = row;
    const optional = [row.btn_pre_set, row.spt_corner];
    for (const it of [
      spt_icon,
      img_note,
      lb_vs,
      img_match,
      btn_live,
      lb_score,
      img_result,
      rlb_time,
      ...optional,
    ]) {
      if (it) it.visible = false;
    }
    // The position is read once, from the first row, before `_DrawComing` can move the label.
    // Without the reset, a reused row would drift: with a button 100 wide, a label at 500 moves to
    // 388, and on the next use it would move to 276.
    this._time_x ??= rlb_time.x;
    rlb_time.x = this._time_x;
    // Some entries set no tap of their own, so the handler of the previous match has to go, or the
    // row would still open that match's club.
    UIScene.EasyUnsetClick(row.img_team);
  }

  InitShowByMatch(match: CMatch): void {
    const { img_type, lb_name, rlb_time, lb_score, btn_live } = this._row;
    img_type.skin = match.type_bg_image_url;
    if (match.type === EMatchType.CHALLENGE) this._DrawChallenge(match.match_id);
    else if (match instanceof COtherMatch) this._DrawNote(match);
    else this._DrawMatch(match);
    // Runs last, when the visible widgets have their final position. The name may reach up to the
    // first visible one: with the time at 400 and the name starting at 100, the width is 400 - 12
    // - 100 = 288. If none is visible, the row's own width is the limit.
    const neighbour = [rlb_time, lb_score, btn_live].find((it) => it.visible);
    lb_name.width = (neighbour?.x ?? this._row.width) - GAP - lb_name.x;
  }

  ClearTimer(): void {
    g_game.timer.ClearAll(this);
    this._counting = undefined;
  }

  private _DrawMatch(match: CMatch): void {
    const { img_match, btn_live } = this._row;
    // If the owner isn't the home team, the match is treated as an away match and the home team is
    // the opponent.
    const isHome = match.home_team?.team_id === this._owner_id;
    const opponent = isHome ? match.away_team : match.home_team;
    this._DrawOpponent(opponent?.name ?? "", opponent?.logo ?? 0, courtOf(match, isHome));
    // A club that isn't decided yet can't be opened, so such a row stays without a tap.
    if (opponent?.is_known_team) this._OnRowTap(() => openClub(opponent.team_id));
    if (match.match_stage === EMatchState.Prepare) {
      this._DrawComing(match);
      return;
    }
    img_match.visible = true;
    UIScene.EasySetNormalClick(img_match, this, () => openMatch(match));
    if (match.is_finish) this._DrawResult(match.away_score, match.home_score, isHome);
    else btn_live.visible = true;
  }

  private _DrawComing(match: CMatch): void {
    const { btn_pre_set, rlb_time } = this._row;
    this._DrawTime(g_game.tools.FormatMonthTime("schedule_mine_time", match.start_time));
    // The button is absent in the schedules of other clubs. There, or when the lineup can't be
    // set, the time keeps its place from the layout.
    if (!btn_pre_set || !match.CouldSetRoster().res) return;
    btn_pre_set.visible = true;
    btn_pre_set.label = TR("main_interface_array");
    rlb_time.x -= btn_pre_set.width + GAP;
    UIScene.EasySetNormalClick(btn_pre_set, this, (tap: PointerEvent) => {
      // Keeps the tap on the button from also reaching handlers further up.
      tap.stopPropagation();
      presetLineup(match);
    });
  }

  private _DrawChallenge(matchId: string): void {
    // Read again on each tap, as the stored challenge may have been removed since the row was
    // drawn. The tap then does nothing.
    const stored = () => g_game.mgr_local_challenge.GetMatchFromLocal(matchId);
    const result = stored();
    if (!result) {
      // Clears the name that a reused row would otherwise keep from its earlier match.
      this._row.lb_name.text = "";
      return;
    }
    // The owner counts as the home side of a challenge, so the opponent is the away side and the
    // result is seen from home.
    this._DrawOpponent(result.AwayName, result.AwayLogo, "home");
    this._DrawResult(result.AwayScore, result.HomeScore, true);
    this._OnRowTap(() => {
      if (stored())
        g_game.message.Send(
          EGameEvent.ChallengeResultOpen,
          result.VideoResult,
          undefined,
          result.CanView,
        );
    });
  }

  /** Draws an entry that is no match between two clubs, such as a cup draw or a training day. */
  private _DrawNote({ type, start_time, fake_time }: COtherMatch): void {
    const { tools, message, zdb } = g_game;
    switch (type) {
      case EMatchType.FRIENDLY_MATCH_NO_SET: {
        const notice =
          zdb.parameter.GetData(ZParameterIndex.TLP_FRIEND_MATCH_ALLOW_INVITE_TIME)?.Value ?? 0;
        // The tip names the moment that lies `notice` before the start: a start of 10000 and a
        // notice of 3600 give 6400. If the parameter is missing, the notice is 0 and the tip shows
        // the start itself.
        const { str_date, str_time } = tools.GetStrTimeAndData(start_time - notice);
        this._DrawSubject(FRIENDLY_NOTE, TR("Scrimmages_tip_arrange", str_date, str_time));
        if (this._row.spt_corner) this._row.spt_corner.visible = true;
        this._OnRowTap(() => message.Send(EGameEvent.FriendMatchOpen));
        break;
      }
      case EMatchType.FRIENDLY_MATCH_CHECK:
        this._DrawSubject(FRIENDLY_NOTE, TR("Scrimmages_tip2"));
        this._DrawTime(tools.FormatMonthTime("Scrimmages_tip3", start_time));
        break;
      case EMatchType.CUP_PRODUCE_PREVIEW: {
        // Uses `fake_time`, unlike the other entries, which go by `start_time`.
        const draw = tools.FormatMonthTime("schedule_mine_time", fake_time);
        this._DrawSubject("ui/schedules/note_draw.png", TR("schedule_mine_waiting_cup_unknowOPP"));
        this._DrawTime(`${TR("schedule_mine_waiting_cup_waiting")} ${draw}[-]`);
        break;
      }
      // Every remaining type is drawn as a training day, so a new kind of entry needs its own case
      // above.
      default:
        // The name is left empty because the countdown writes to the same label right afterwards.
        this._DrawSubject("ui/schedules/note_training.png", "");
        this._CountDownTo(start_time);
        this._OnRowTap(() =>
          message.Send(EGameEvent.TrainingOpen, ETrainingTab.PeriodizationTraining),
        );
    }
  }

  private _CountDownTo(time: number): void {
    // Kept in a constant for the ticks, as `_row` will point to another row once the next one is
    // drawn.
    const label = this._row.lb_name;
    const tick = () => {
      const left = time - g_game.GetServerTime();
      label.text =
        left > 0
          ? TR("training_cycle_timer_buff1", g_game.tools.ConverIntervalDesc(left))
          : TR("training_in_progress");
      if (left <= 0) this.ClearTimer();
    };
    // Has to come before `_counting` is set, since it also resets that field.
    this.ClearTimer();
    this._counting = label;
    g_game.timer.Loop(COUNTDOWN_MS, this, tick);
    // Shows the text at once instead of after the first interval. The loop has to be started
    // before this: if the time has already passed, this tick ends the loop.
    tick();
  }

  private _DrawSubject(picture: string, text: string): void {
    const { img_note, lb_name } = this._row;
    img_note.visible = true;
    img_note.skin = picture;
    lb_name.text = text;
  }

  private _DrawOpponent(name: string, logo: number | string, court: Court): void {
    const { lb_name, spt_icon, lb_vs } = this._row;
    lb_name.text = literal(name);
    spt_icon.visible = true;
    RefreshLogo(logo, spt_icon);
    lb_vs.visible = true;
    lb_vs.text = courtMark(court);
  }

  /**
   * Takes the away score first. Both scores are numbers, so the compiler won't notice if a caller
   * swaps them.
   */
  private _DrawResult(awayScore: number, homeScore: number, isHome: boolean): void {
    const { lb_score, img_result, lb_result } = this._row;
    // The comparison of the scores binds more tightly than `===`. At 98 for home and 95 for away
    // it is true, so the home club sees a win, and the away club, with `isHome` false, sees a
    // loss.
    const result = resultPlate(isHome === homeScore > awayScore);
    lb_score.visible = true;
    lb_score.text = resultScore(awayScore, homeScore, isHome);
    img_result.visible = true;
    img_result.skin = result.skin;
    lb_result.text = result.text;
    lb_result.color = result.color;
  }

  private _DrawTime(text: string): void {
    this._row.rlb_time.visible = true;
    this._row.rlb_time.text = text;
  }

  private _OnRowTap(act: () => void): void {
    UIScene.EasySetNormalClick(this._row.img_team, this, act);
  }
}

/**
 * Opens the lineup for a match if it can still be set: the supporter membership or the time may
 * have run out since the row was drawn.
 */
function presetLineup(match: CMatch): void {
  const { res, desc } = match.CouldSetRoster();
  if (res) {
    g_game.message.Send(EGameEvent.TeamRosterMainOpen, ERosterType.MatchRoster, match.match_id);
  } else if (desc === "pre_set_tactics_no_supporter") {
    // A missing membership leads to an offer that opens the supporter window once confirmed. For
    // any other reason, `desc` serves as the key of the text to show.
    const offer = TR("Supporter_not_buy", g_game.GetParamVal(ZParameterIndex.TLP_SUPPORT_GOOD));
    confirmThen(offer, () => g_game.message.Send(EGameEvent.SupporterOpen));
  } else {
    Application.MessageBoxOk("", TR(desc));
  }
}
