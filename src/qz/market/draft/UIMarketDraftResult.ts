/*
 * Lists draft picks in the order of the ids it is opened with, so an id's index is also its rank.
 * The first few ranks use a template with a face and a rank icon, the others one with a plain
 * number. Each row looks its pick up by id when it is drawn, and a click opens the prospect report
 * for that id.
 */
import { g_game } from "../../../game/globals";
import { UIController, UIScene } from "../../../game/manager/UIManager";
import type { Cell, Layout } from "../../../ui";
import { EColor } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { drawFace } from "../../tools/avatars";
import { EFAQSection } from "../../vendors/helpshift/Helpshift";
import { bindHelpButton } from "../../vendors/helpshift/helpButton";
import { DARK_ORANGE } from "../rows";

type PickCell = Cell<"scene/mailbox_draft", "plst_player">;

enum ETemplate {
  Top,
  Normal,
}

/**
 * The rank icon's file name has a fixed 0 before the digit, so this must stay below 10.
 */
const TOP_PICKS = 3;

/** The players picked in the last draft, and their clubs. */
export class UIMarketDraftResult extends UIController<[prospectIds: string[]]> {
  readonly name = "CMailDraftResult";

  Initialize(): void {
    this.AddSceneEx("scene/mailbox_draft.scene", UIMarketDraftResultScene);
    this.On(EGameEvent.UIMarketDraftResultOpen, this.Open);
    this.On(EGameEvent.UIMarketDraftResultClose, this.Close);
  }
}

class UIMarketDraftResultScene extends UIScene<Layout<"scene/mailbox_draft">> {
  override OnInitialize(): void {
    const { btn_close, btn_help, plst_player } = this.ui;
    this.ListPanelUpdateCallback(plst_player, this._DrawRow);
    this.SetCloseFun(btn_close, this, () =>
      g_game.message.Send(EGameEvent.UIMarketDraftResultClose),
    );
    bindHelpButton(btn_help, EFAQSection.TRADE);
  }

  override OnOpen(ids: string[]): void {
    const { plst_player } = this.ui;
    plst_player.Clear();
    for (const [index, id] of ids.entries()) {
      plst_player.addItem(id, index < TOP_PICKS ? ETemplate.Top : ETemplate.Normal);
    }
    // Returns to the first pick, as an earlier opening may have left the list scrolled.
    plst_player.ScrollToValue(0);
  }

  private _DrawRow(cell: PickCell, index: number, id: string): void {
    const pick = g_game.mgr_market.draft.GetDraftRookiePlayer(id);
    // An id without a pick leaves the cell untouched and sets no click handler.
    if (!pick) return;
    cell.lb_name.text = pick.playerName;
    cell.lb_team.text = pick.teamName;
    cell.lb_team.color = pick.GetIsSelfPlayer() ? DARK_ORANGE : EColor.Dark;
    g_game.tools.DrawPlayerStarByValue(pick.overall, pick.potential, cell.lst_star);
    // Only the normal template has `lb_rank`. Index 3 is the first to use it and reads 4, while
    // index 0 takes the icon `icon_paihang01.png`.
    if ("lb_rank" in cell) cell.lb_rank.text = String(index + 1);
    else {
      drawFace(cell.box_face, pick.playerFace);
      cell.img_rank.skin = `ui/basic/icon_paihang0${index + 1}.png`;
    }
    // The false makes the report search the draft's picks, show the real name and offer no lock.
    UIScene.EasySetNormalClick(cell, this, () =>
      g_game.message.Send(EGameEvent.MarketDraftPlayerOpen, id, false),
    );
  }
}
