/*
 * Walks the draft and camp tabs of the market window, photographing the screens on the way, and
 * ends with a draft result opened outside the market. Both helpers act on the same visitor, and
 * the first leaves the market open so that the second can start from its own tab. The order of
 * steps matters, since taps rely on the windows that earlier steps left open.
 */
import entries from "../../support/entries/rookies";
import {
  CAMP,
  CAMP_CHOICE,
  CAMP_TAB,
  CLEAR_OUT,
  CLOSE_MARKET,
  DRAFT,
  DRAFT_TAB,
  drawRookies,
  OPEN_MARKET,
  PROSPECT,
  RELEASE,
  TARGET_NEXT,
  TARGETS,
} from "../../support/marketWindow";
import { CONTRACT, HEADER } from "../../support/playerWindow";
import { follow } from "../../support/screenEntry";
import type { Visitor } from "../page/Visitor";
import { stops } from "../stop";

async function scoutProspects(visitor: Visitor): Promise<void> {
  const [scout, pay] = TARGET_NEXT;
  // Goes through TARGET_NEXT three times in full, then takes just its first two steps, which
  // leaves the prospect window open for the picture and for the close button tapped after it.
  await follow(visitor, [DRAFT_TAB, ...TARGET_NEXT, ...TARGET_NEXT, ...TARGET_NEXT, scout, pay]);
  await visitor.photograph("draft-report");
  await visitor.tap(`${PROSPECT}/btn_close`);
  await visitor.photograph("draft-prospects");
  await visitor.tap(`${DRAFT}/btn_select_list`);
  // The picture is taken through during, while the row is still held, as the dragged look would be
  // gone after the release.
  await visitor.drag(
    `${TARGETS}/pan_player/item2/btn_player`,
    { x: 0, y: -130 },
    { holdMs: 400, during: () => visitor.photograph("draft-targets") },
  );
  await visitor.tap(`${TARGETS}/btn_ok`);
}

async function visitCamps(visitor: Visitor): Promise<void> {
  await follow(visitor, [CAMP_TAB, ...drawRookies("btn_ten")]);
  await visitor.photograph("camp-ten");
  await follow(visitor, [`${CAMP}/btn_camp`, `${CAMP_CHOICE}/lst_camp/#1/btn_select`]);
  await visitor.photograph("camp-choice");
  await follow(visitor, [`${CAMP_CHOICE}/btn_ok`, `${CAMP}/btn_info`]);
  await visitor.photograph("camp-elite");
  await visitor.tap(`${CAMP}/btn_sell_all`);
  await visitor.tap(`${CLEAR_OUT}/lst_band/#1/btn_select`);
  await visitor.photograph("camp-clear-out");
  await follow(visitor, [`${CLEAR_OUT}/btn_close`, `${CAMP}/lst_player/#0/btn_player`]);
  await visitor.photograph("camp-contract");
  await visitor.tap(`${CONTRACT}/lst_operate/#1/btn_operate`);
  await visitor.photograph("camp-release");
  // Closes what the contract steps opened, so that play can reach the market's own close button.
  await follow(visitor, [`${RELEASE}/btn_close`, `${HEADER}/btn_close`]);
}

export default stops({
  rookies: {
    async play(visitor) {
      await visitor.tap(OPEN_MARKET);
      await scoutProspects(visitor);
      await visitCamps(visitor);
      await visitor.tap(CLOSE_MARKET);
      await follow(visitor, entries.CMailDraftResult.open);
      await visitor.photograph("draft-result");
    },
  },
});
