/*
 * Announces the stages of the draft from a table that pairs each mail kind with its title, its
 * text and its button action. Initialisation registers one closure per entry, so a further stage
 * needs only another entry.
 */
import { g_game, TR } from "../../../game/globals";
import { EMarketTab, ENewsType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { CMailBaseItem } from "../CMailBaseItem";

const openDraft = () => g_game.message.Send(EGameEvent.MarketOpen, EMarketTab.Draft);

const STAGES = [
  {
    kind: ENewsType.Draft_Begin,
    titleKey: "news_draft_begin_title",
    textKey: "news_draft_begin",
    open: openDraft,
  },
  {
    kind: ENewsType.Draft_Scout_Fin,
    titleKey: "news_draft_scouting_title",
    textKey: "news_draft_scouting",
    open: openDraft,
  },
  {
    kind: ENewsType.Draft_Report_Ready,
    titleKey: "news_draft_result_title",
    textKey: "news_draft_result",
    // Wrapped in a function so that the market manager is looked up on use, not while the module
    // loads.
    open: () => g_game.mgr_market.draft.SendSynOpenDraftReport(),
  },
];

export class CMailDraftItem extends CMailBaseItem {
  protected override _CommonInit(): void {
    for (const { kind, titleKey, textKey, open } of STAGES) {
      const show = () => {
        this._rlb_name.text = TR(titleKey);
        this._SetDesc(TR(textKey));
      };
      this._RegFun(kind, show, open);
    }
    this._btn_fun.label = TR("news_draft_check");
  }
}
