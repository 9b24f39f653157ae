/*
 * Offers clubs for a friendly on three tabs: opponents to invite, friends to invite, and
 * invitations to answer. The controller fetches the data first and opens the window from the
 * reply, so the scene can draw at once. Every drawing starts from _tab, which selects the rows and
 * the text for an empty list; each row then gets its two buttons from one of two pairs of choices.
 * FriendMatchRefresh redraws the current tab, and a countdown keeps the remaining time up to date.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import { ZParameterIndex } from "../../parameter_def";
import type { Cell, Layout } from "../../ui";
import { SECONDS_PER_MINUTE } from "../common/durations";
import { onTabChosen, selectQuietly } from "../common/tabs";
import { type FriendMatch, FriendMatchInvitation } from "../data/friends/FriendMatch";
import { EFriendMatchTab } from "../data/friends/MgrFriendMatch";
import { EGameEvent } from "../QGameEvent";
import { BUTTON_SKINS } from "../tools/buttonSkins";
import { CContactItemHelper } from "./CContactItemHelper";

type ClubCell = Cell<"scene/myschedules_friendly", "lst_team">;

/** Arranges a friendly match when the season's calendar allows one. */
export class UIFriendMatch extends UIController<[tab?: EFriendMatchTab]> {
  readonly name = "UIFriendMatch";

  Initialize(): void {
    this.AddSceneEx("scene/myschedules_friendly.scene", UIFriendMatchScene);
    this.On(EGameEvent.FriendMatchOpen, this._FetchAndOpen, true);
    this.On(EGameEvent.FriendMatchClose, this.Close);
  }

  private _FetchAndOpen(tab?: EFriendMatchTab): void {
    // The tab is held in the closure until the reply arrives; nothing opens before that.
    g_game.mgr_friend_match.SendOpenFriendlyMatch(() => this.Open(tab));
  }
}

class UIFriendMatchScene extends UIScene<Layout<"scene/myschedules_friendly">> {
  private _tab = EFriendMatchTab.Search;

  override OnInitialize(): void {
    const { btn_close, btn_friend, lst_team, tab_fun } = this.ui;
    this.ListUpdateCallback(lst_team, this._DrawCell);
    this.On(EGameEvent.FriendMatchRefresh, this._Draw);
    this.SetCloseFun(btn_close, this, () => g_game.message.Send(EGameEvent.FriendMatchClose));
    UIScene.EasySetNormalClick(btn_friend, this, () =>
      g_game.message.Send(EGameEvent.FriendAddOpen),
    );
    onTabChosen(tab_fun, (tab) => this._ShowTab(tab));
  }

  /**
   * Without a given tab, the one shown last is used again. On a return the argument has no effect,
   * as _Draw works from _tab.
   */
  override OnOpen(tab = this._tab): void {
    this.StartCountdown(this._DrawTimeLeft);
    if (!this._open_from_stack) this._ShowTab(tab);
    // A friendly has been arranged meanwhile, or it is too late.
    else if (!g_game.prompt_func.CheckFriendlyNotSetMatch())
      g_game.message.Send(EGameEvent.FriendMatchClose);
    else this._Draw();
  }

  /** Fetches the clubs again on a return: the user may have added a friend on another screen. */
  override OnLook(): void {
    // Limited to returns because _FetchAndOpen has already fetched the data for a fresh opening.
    if (this._open_from_stack) g_game.mgr_friend_match.SendOpenFriendlyMatch(() => this._Draw());
  }

  private _ShowTab(tab: EFriendMatchTab): void {
    // Stored before drawing, since _Draw takes its tab from the field. Scrolling comes last, when
    // the new rows are in place.
    this._tab = tab;
    this._Draw();
    this.ui.lst_team.scrollTo(0);
  }

  private _Draw(): void {
    const { tab_fun, lst_team, lb_desc, btn_friend } = this.ui;
    const [rows, emptyText] = contentOf(this._tab);
    // The tab may have come from the opening event and not from a tap, so the tab bar is brought
    // into line here. Doing it quietly keeps a drawing from being taken for a choice by the user.
    selectQuietly(tab_fun, this._tab);
    lst_team.emptyText = emptyText;
    lst_team.array = rows;
    // Having no friends is the one empty case with a way out: a description and a button that
    // leads to adding some.
    lb_desc.visible = btn_friend.visible =
      this._tab === EFriendMatchTab.Friends && rows.length === 0;
  }

  private _DrawTimeLeft(): void {
    const timeLeft = g_game.mgr_schedule.GetFriendMatchTime() - g_game.GetServerTime();
    // Held in seconds but shown in minutes: 1800 becomes 30.
    const notice = g_game.GetParamVal(ZParameterIndex.TLP_FRIEND_MATCH_ALLOW_INVITE_TIME);
    this.ui.lb_bottom.text = TR(
      "Scrimmages_tip",
      g_game.tools.ConverIntervalDesc(timeLeft, true),
      notice / SECONDS_PER_MINUTE,
    );
  }

  private _DrawCell(cell: ClubCell, _index: number, row: FriendMatch): void {
    const id = row.GetTeamId();
    // Gives the row the shape of a saved contact, so that the shared helper can draw it and make
    // btn_player open the club.
    const club = { id, name: row.GetName(), icon: row.GetTimeLogo(), country: row.GetCountry() };
    CContactItemHelper.UpdateRoleInfo(cell.btn_player, club);
    cell.lb_league.text = row.GetLeagueName();
    cell.lb_time.text = row.GetTimeDesc();

    const isAsking = row instanceof FriendMatchInvitation;
    // A club that has already been invited shows this label in place of both buttons. A received
    // invitation never does, so it can be answered.
    cell.lb_sended.visible = !isAsking && row.IsSended();
    const [left, right] = isAsking ? answers(id) : invitations(id);
    for (const [button, { labelKey, skin, act }] of [
      [cell.btn_1, left],
      [cell.btn_2, right],
    ] as const) {
      button.visible = !cell.lb_sended.visible;
      button.skin = skin;
      button.label = TR(labelKey);
      // Set at each drawing, because a cell can come to show another club, and act holds the id of
      // the club it was made for.
      UIScene.EasySetNormalClick(button, this, act);
    }
  }
}

/**
 * Picks the rows and the text for when there are none. A tab that is neither Friends nor
 * Invitations gets the opponents. Friends have a blank text because _Draw shows its own label for
 * them.
 */
function contentOf(tab: EFriendMatchTab): [rows: FriendMatch[], emptyText: string] {
  const { mgr_friend_match: friendlies } = g_game;
  if (tab === EFriendMatchTab.Friends) return [friendlies.GetFriendMatch(), ""];
  if (tab === EFriendMatchTab.Invitations)
    return [friendlies.GetInvitation(), TR("Scrimmages_no_invitations")];
  return [friendlies.GetEnemy(), TR("Scrimmages_no_opponents")];
}

interface Choice {
  labelKey: string;
  skin: string;
  act(): void;
}

function invitations(teamId: string): Choice[] {
  // The first call only fixes the side; the function it returns sends the invitation when tapped.
  // With a single level, drawing a row would already send it.
  const invite = (isHome: boolean) => () => g_game.mgr_friend_match.SendInvitation(teamId, isHome);
  // The order is that of the buttons: away on the left, home on the right. The pair in answers
  // works the same way, with refusal on the left.
  return [
    { labelKey: "Scrimmages_search_button_away", skin: BUTTON_SKINS.primary, act: invite(false) },
    { labelKey: "Scrimmages_search_button_home", skin: BUTTON_SKINS.primary, act: invite(true) },
  ];
}

function answers(teamId: string): Choice[] {
  const { mgr_friend_match: friendlies } = g_game;
  const confirm = () => Application.MessageBoxOk("", TR("Scrimmages_tip_accept_success"));
  return [
    {
      labelKey: "Scrimmages_invitation_button_refuse",
      skin: BUTTON_SKINS.neutral,
      act: () => friendlies.SendOperateInvitation(teamId, false),
    },
    {
      labelKey: "Scrimmages_invitation_button_accept",
      skin: BUTTON_SKINS.claim,
      // Accepting passes the success message as a callback, whereas refusing passes none and ends
      // without a message.
      act: () => friendlies.SendOperateInvitation(teamId, true, confirm),
    },
  ];
}
