/*
 * Prepares and starts a single stage. Opening stores the stage id and draws what depends on the
 * opponent: logo, tactics and radar. `RefreshAllUi` draws what depends on progress, namely stars,
 * buttons and goals, and runs again after each finished challenge. Button handlers and goal cells
 * read the stored id when they run, so they are set up once and serve whichever stage is open.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { EColorType } from "../../utils/EColorType";
import type { CZdbChallengeEnemy } from "../../zdb/rows";
import { GetBonusList } from "../common/QBonus";
import { STAR_BITS } from "../data/chapters/challengeStars";
import { conditionText } from "../data/chapters/conditionText";
import { SetChallengeStar } from "../data/chapters/SetChallengeStar";
import { ERosterType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { CRadarPrint } from "../tools/CRadarPrint";
import { drawStrengthCharts } from "../tools/strengthCharts";
import { CApBar } from "./CApBar";
import { drawOpponentLogo, hasAllStars, opponentAt, playStage } from "./chapterViews";

type ConditionCell = Cell<"scene/challenge_tips1", "lst_condition">;
type Star = 1 | 2 | 3;

const STARS: Star[] = [1, 2, 3];
/** The star for winning. Its reward is paid for every win, so it never shows as collected. */
const WIN_STAR = 1;
const MANY_SWEEPS = 5;

/** One stage: the opponent beside the club, the three goals, and the buttons that play it. */
export class UIChallengeView extends UIController<[stageId: number]> {
  readonly name = "UIChallengeView";

  Initialize(): void {
    this.AddSceneEx("scene/challenge_tips1.scene", UIChallengeViewScene);
    this.On(EGameEvent.ChallengeViewOpen, this.Open);
    this.On(EGameEvent.ChallengeViewClose, this.Close);
  }
}

class UIChallengeViewScene extends UIScene<Layout<"scene/challenge_tips1">> {
  private _ap_bar?: CApBar;
  private _stage_id = 0;

  override OnInitialize(): void {
    const { ui } = this;
    const { message } = g_game;
    // Made without a time label, so this bar shows the energy but not the time until the next
    // point.
    this._ap_bar = new CApBar(this, ui.btn_buy_ap, ui.pgb_ap, ui.lb_ap_num);
    this.SetCloseFun(ui.btn_close, this, () => message.Send(EGameEvent.ChallengeViewClose));
    UIScene.EasySetNormalClick(ui.btn_set_roster, this, () =>
      message.Send(EGameEvent.TeamRosterMainOpen, ERosterType.ChallengeRoster, this._stage_id),
    );
    UIScene.EasySetNormalClick(ui.btn_view_opponent, this, () =>
      message.Send(EGameEvent.ChallengeOpponentOpen, this._stage_id),
    );
    UIScene.EasySetNormalClick(ui.btn_challenge, this, () => playStage(this._stage_id));
    UIScene.EasySetNormalClick(ui.btn_challenge5, this, () =>
      playStage(this._stage_id, MANY_SWEEPS),
    );
    // The three goals are the same for every stage, so the array is set once and later changes
    // need only a refresh.
    this.ListUpdateCallback(ui.lst_condition, this._DrawCondition).array = STARS;
    this.On(EGameEvent.ChallengeFinish, this.RefreshAllUi);
  }

  override OnOpen(stageId: number): void {
    const { ui } = this;
    const stage = g_game.zdb.challenge_bonus.GetData(stageId);
    const opponent = opponentAt(stageId);
    // Must be set before `RefreshAllUi`, which looks up stars and goals by this id.
    this._stage_id = stageId;
    this._ap_bar?.Start();
    ui.lb_challenge_name.text = stage ? TR(stage.Key1) : "????";
    ui.lb_ap.text = TR("pve_finish") + TR("challenge_ap_cost", stage?.Para6 ?? 0);
    drawOpponentLogo(ui.spt_logo, stageId);
    this._UpdateTactic(opponent);
    this._UpdateRadar(opponent);
    this.RefreshAllUi();
  }

  /**
   * Leaves the tactics and the radar as they are; those are drawn only on opening.
   */
  RefreshAllUi(): void {
    const { ui } = this;
    const isSwept = hasAllStars(this._stage_id);
    SetChallengeStar(
      ui,
      g_game.mgr_chapter.GetChallengeStarMask(this._stage_id),
      "spt_star",
      1,
      "",
      true,
    );
    // Once all stars are held, the plain label gives way to the button's own text and number, and
    // the button for five plays appears beside it.
    ui.btn_challenge.label = isSwept ? "" : TR("challenge_button");
    ui.btn_challenge.lb_text.visible = ui.btn_challenge.lb_num.visible = isSwept;
    ui.btn_challenge5.visible = isSwept;
    ui.lst_condition.refresh();
  }

  private _UpdateTactic(opponent: CZdbChallengeEnemy | undefined): void {
    const { ui } = this;
    // Without an opponent this stays undefined, and the text falls back to the balanced tactic, as
    // it does for an id with no table row.
    const offence = opponent && g_game.zdb.tactic_offensive.GetData(opponent.OffensiveId);
    const defence = opponent && g_game.zdb.tactic_defensive.GetData(opponent.DefensiveId);
    ui.rlb_tactics_attr.text = TR("pve_enemy_best", opponent ? TR(opponent.Advantages) : "");
    ui.rlb_tactics_off.text = TR("pve_enemy_at", TR(offence?.Name ?? "Tactic_attack_balance"));
    ui.rlb_tactics_def.text = TR("pve_enemy_df", TR(defence?.Name ?? "Tactic_defend_balance"));
  }

  private _UpdateRadar(opponent: CZdbChallengeEnemy | undefined): void {
    const own = CRadarPrint.GetTeamRadarAttrArrByAllPlayer(g_game.mgr_roster.GetAllPlayerList());
    // An axis the opponent lacks counts as 0, so his chart keeps all its points.
    const theirs = CRadarPrint.ARR_RADAR_ZDB_OPPONENT_ATTR.map((axis) => opponent?.[axis] ?? 0);
    // One maximum serves both teams, so that their shapes can be compared: with peaks of 80 and
    // 100, both are drawn against 100. The leading 0 keeps the result finite when there are no
    // values, since `Math.max()` of nothing is -Infinity.
    const nMax = Math.max(0, ...own, ...theirs);
    const entries = (values: number[]) => values.map((nValue) => ({ nValue, nMax }));
    drawStrengthCharts(this.ui.sp_board, [
      { arrTableData: entries(own), colorLine: EColorType.home_line_color },
      { arrTableData: entries(theirs), colorLine: EColorType.away_line_color },
    ]);
  }

  private _DrawCondition(cell: ConditionCell, index: number, star: Star): void {
    const stage = g_game.zdb.challenge_bonus.GetData(this._stage_id);
    // The index runs from 0 while the star runs from 1, so star 2 is tested with `STAR_BITS[1]`.
    const isMet =
      (g_game.mgr_chapter.GetChallengeStarMask(this._stage_id) & STAR_BITS[index]) !== 0;
    // With all three stars held, goals 2 and 3 show as complete without rewards, while goal 1 is
    // ticked but still lists its reward.
    const isCollected = isMet && star !== WIN_STAR;
    const rewards = stage && !isCollected ? GetBonusList(stage[`BonusId${star}`]) : [];
    cell.lb_condition.text = conditionText(stage?.[`Para${star}`] ?? 0);
    cell.spt_check_icon.visible = isMet;
    cell.box_complete.visible = isCollected;
    // One reward uses the single box, and more use the pair. With none, because they are collected
    // or the stage has no row, both boxes are hidden.
    cell.box_1.visible = rewards.length === 1;
    cell.box_2.visible = rewards.length > 1;

    // Picks the icons and labels of the box that was just made visible, so this must follow the
    // two lines above.
    const { box_1: single, box_2: pair } = cell;
    const places = single.visible
      ? [{ icon: single.img_icon1, amount: single.img_icon1.lb_val1 }]
      : [
          { icon: pair.img_icon1, amount: pair.img_icon1.lb_val1 },
          { icon: pair.img_icon2, amount: pair.img_icon2.lb_val2 },
        ];
    // Stops at the number of places, so a third reward would not be drawn. With no rewards the
    // loop does not run, and the hidden pair keeps its old content.
    for (const [place, reward] of rewards.slice(0, places.length).entries()) {
      places[place].icon.skin = reward.GetIcon();
      places[place].amount.text = g_game.tools.FormatNumber(reward.num);
    }
  }
}
