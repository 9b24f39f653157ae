/*
 * Asks for a new name for the club or the arena in one dialog. The opening event decides which, as
 * a flag that the scene stores; price, rules and texts then come from the matching `Renaming`. The
 * name is judged at each input and once more on confirming. After that the request goes to the
 * manager in charge and the dialog closes at once.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { EColorType } from "../../utils/EColorType";
import { centerInRow } from "../common/layout";
import { arenaRenaming, clubRenaming, nameObjection, type Renaming } from "../data/club/nameCheck";
import { EGameEvent } from "../QGameEvent";

const PASSING_COLOR = "#D7FAAF";

/** Renames the club or its arena, depending on the event that opened the dialog. */
export class UIRename extends UIController<[isTeamName: boolean]> {
  readonly name = "UIRename";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/teamoverview_tap01_rename.scene", UIRenameScene);
    this.On(EGameEvent.RenameOpen, () => this.Open(true), true);
    this.On(EGameEvent.TeamFinanceStatiumRenameOpen, () => this.Open(false), true);
    this.On(EGameEvent.RenameClose, this.Close);
    this.On(EGameEvent.TeamFinanceStatiumRenameClose, this.Close);
  }
}

class UIRenameScene extends UIScene<Layout<"scene/teamoverview_tap01_rename">> {
  is_team_name = true;

  /**
   * Fetched anew at each use, so it follows both the flag and the current state of the club.
   */
  private get _renaming(): Renaming {
    return this.is_team_name ? clubRenaming() : arenaRenaming();
  }

  override OnInitialize(): void {
    const { btn_close, btn_ok, elb_name } = this.ui;
    this.SetCloseFun(btn_close, this, close);
    UIScene.EasySetInput(elb_name, this, this._Check);
    UIScene.EasySetNormalClick(btn_ok, this, this._Confirm);
  }

  override OnOpen(isTeamName: boolean): void {
    // Must come before the first use of `_renaming`, which chooses by this flag.
    this.is_team_name = isTeamName;
    const { elb_name, btn_ok, comfir_box, rlb_comfir, img_price, rlb_number } = this.ui;
    const { isFree, price } = this._renaming;
    elb_name.text = "";
    // A paid renaming leaves the button's own label empty, because the box with the price is shown
    // instead.
    btn_ok.label = isFree ? TR("common_button_confirm") : "";
    comfir_box.visible = !isFree;
    rlb_number.text = g_game.tools.FormatNumber(price);
    // Needs the new price in place first, since the width of its text affects the centering.
    centerInRow([rlb_comfir, img_price, rlb_number]);
    // The emptied field isn't judged yet, so the user sees no objection before typing.
    this._ShowVerdict(undefined);
  }

  /**
   * The dialog may be reopened for the other kind of name, so everything is set up again.
   */
  override OnReOpen(isTeamName: boolean): void {
    this.OnOpen(isTeamName);
  }

  private _Check(): boolean {
    const objection = nameObjection(this.ui.elb_name.text, this._renaming);
    this._ShowVerdict(objection);
    return objection === undefined;
  }

  private _ShowVerdict(objection: string | undefined): void {
    const { rlb_tip, rlb_comfir, rlb_number } = this.ui;
    const { isFree, keys } = this._renaming;
    // An objection takes the place of the hint that the renaming is free. A paid renaming without
    // an objection shows no text here.
    rlb_tip.text = objection ?? (isFree ? TR(keys.free) : "");
    rlb_comfir.color = objection === undefined ? PASSING_COLOR : EColorType.Red.hexColorStr();
    rlb_number.color = rlb_comfir.color;
  }

  private _Confirm(): void {
    // Checks again, because opening the dialog shows a passing verdict without having looked at
    // the empty field.
    if (!this._Check()) return;
    const name = this.ui.elb_name.text;
    if (this.is_team_name) g_game.mgr_role_info.SendRename(name);
    else g_game.mgr_finance.stadium.SendReStadiumName(name, announceArenaName);
    close();
  }
}

function announceArenaName(): void {
  Application.MessageBoxOk("", TR("ArenaName_Change_chenggong"));
}

/**
 * Serves both kinds of renaming, as the controller closes on this event whichever one opened it.
 */
function close(): void {
  g_game.message.Send(EGameEvent.RenameClose);
}
