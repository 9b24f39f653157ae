// How a user builds his team. Each deed begins and ends on the home screen.
import { List } from "../../../src/engine";
import type { CMarketPlayerInfo } from "../../../src/qz/data/market/CMarketPlayerInfo";
import {
  ENewsType,
  EPlayerTab,
  EPostion,
  ERosterTab,
  ETrainingTab,
} from "../../../src/qz/QGameEnum";
import { g_game, seconds, type TestGame, TR } from "../../harness";
import { pointIn } from "../../harness/controls";
import { followGuide } from "../followGuide";
import { turnTo } from "../mailWindow";
import * as market from "../marketWindow";
import { CONTRACT, HEADER } from "../playerWindow";
import { presentStep } from "../pupil";
import * as roster from "../roster";
import { Fold, HOME, type Manager } from "./Manager";

const LOTS = `${market.AUCTIONS}/lst_player`;
const FIRST_OPERATION = `${CONTRACT}/lst_operate/#0/btn_operate`;
/** Rivals go on to about one and a half times the opening price. */
const SAFE_OPENING_SHARE = 0.6;
const RIVAL_ANSWER_MS = seconds(6);

const lotsOf = (game: TestGame) => game.control(LOTS, List).array as CMarketPlayerInfo[];

/** The first visit's guide is the only one that asks for a drag. */
export async function learnTheLineup(manager: Manager): Promise<void> {
  const { game } = manager;
  await game.tap(roster.OPEN_ROSTER);
  await followGuide(game, () => presentStep() === "TeamRoster 1");
  await game.wait(seconds(1));
  const reserve = "guide_eff_ui/item1";
  const [from, to] = [reserve, roster.bench(1)].map((it) => pointIn(game.control(it), 0.5, 0.5));
  await game.drag(reserve, { x: to.x - from.x, y: to.y - from.y }, { holdMs: 1200 });
  await manager.followGuides();
  await manager.tap(roster.CLOSE);
  await manager.agree();
}

/** Drags a newcomer onto the starter of his position. Returns the name of that starter. */
export async function makeStarter(manager: Manager, name: string): Promise<string> {
  const { game } = manager;
  const player = g_game.mgr_roster.GetAllPlayerList().find((it) => it.playerName === name);
  if (!player) throw new Error(`${name} is not in the squad`);
  const place = roster.starter(player.GetPos().first - EPostion.PG);
  await manager.tap(roster.OPEN_ROSTER, `${roster.LINEUP}/btn_under`);
  const replaced = game.text(`${place}/lb_name`);
  await game.drag(`${roster.LINEUP}/lst_other/~${name}/spt_player`, place, roster.HELD);
  await manager.tap(roster.CLOSE);
  await manager.agree();
  return replaced;
}

/** The tab's guide fills the first seat. */
export async function beginCycleTraining(manager: Manager): Promise<void> {
  const tab = `playertraining/tab_fun/item${ETrainingTab.PeriodizationTraining}`;
  await manager.tap(`${HOME}/box_training`, tab, "playertraining/btn_close");
}

/**
 * Bids in the auction that ends first, and again after each rival, until the player is won. Returns
 * his name.
 */
export async function winByBidding(manager: Manager): Promise<string> {
  const { game } = manager;
  await manager.tap(market.OPEN_MARKET);
  const [wanted] = lotsOf(game);
  await manager.tap(`${LOTS}/#0`);
  while (!game.isShown(market.NEW_PLAYER)) {
    if (!game.text(CONTRACT).includes(TR("transfer_you_lead")))
      await game.tap(`${CONTRACT}/btn_bid`);
    while (game.box()) await game.answer();
    await game.skip(RIVAL_ANSWER_MS);
    while (game.box()) await game.answer();
  }
  await manager.agree();
  await game.until(() => game.isShown(LOTS));
  await manager.tap(market.CLOSE_MARKET);
  return wanted.playerName;
}

/**
 * Sets automatic bids up to `ceiling` for one player: the dearest in his position whom they should
 * win. Returns his name.
 */
export async function leaveCeiling(manager: Manager, position: EPostion, ceiling: number) {
  await manager.tap(market.OPEN_MARKET);
  const lots = lotsOf(manager.game);
  const [wanted] = lots
    .filter((it) => it.pos1 === position && it.price < SAFE_OPENING_SHARE * ceiling)
    .sort((a, b) => b.price - a.price);
  await manager.tap(`${LOTS}/#${lots.indexOf(wanted)}`, `${CONTRACT}/btn_auto_bid`);
  await manager.agree();
  await market.typeNumber(manager, ceiling);
  await manager.tap(`${market.PRICE_KEYS}/btn_confirm`);
  await manager.agree();
  await manager.tap(`${HEADER}/btn_close`, market.CLOSE_MARKET);
  return wanted.playerName;
}

export async function putUpForSale(manager: Manager, name: string): Promise<void> {
  await manager.tap(
    roster.OPEN_ROSTER,
    roster.tab(ERosterTab.Rank),
    `${roster.TABLE}/lst_name/~${name}/btn_player`,
    `${HEADER}/tab_fun/item${EPlayerTab.Contract}`,
    FIRST_OPERATION,
    `${market.SALE}/btn_confirm`,
  );
  await manager.agree();
  await manager.tap(roster.CLOSE);
}

/** The tab's guide scouts a prospect and makes him the club's target. */
export async function scoutForDraft(manager: Manager): Promise<void> {
  await manager.tap(market.OPEN_MARKET, market.DRAFT_TAB);
  await manager.tap(`${market.TARGETS}/btn_ok`, market.CLOSE_MARKET);
}

/**
 * Goes from the draft's mail to its result, and signs the pick. Returns the club's line of the
 * result.
 */
export async function signDraftPick(manager: Manager): Promise<string> {
  const { game } = manager;
  const line = await manager.visit(Fold.Mail, async () => {
    await manager.tap(`${await turnTo(game, ENewsType.Draft_Report_Ready)}/btn_fun`);
    const text = game.text(`${market.PICKS}/plst_player/~${game.standin.at().club.name}`);
    await manager.tap(`${market.PICKS}/btn_close`, "mailbox/btn_close");
    return text;
  });
  const rookie = `${market.CAMP}/lst_player/#0/btn_player`;
  await manager.tap(market.OPEN_MARKET, market.CAMP_TAB, rookie, FIRST_OPERATION);
  await manager.agree();
  await manager.tap(market.CLOSE_MARKET);
  return line;
}
