// What becomes of a club that owes gold.
import { allRows, parameterValue } from "../../content/tables/lib/allRows";
import { EParameter } from "../../src/parameter_def";
import { ENewsType, EEarningAndExpend as Entry } from "../../src/qz/QGameEnum";
import { PERCENT } from "../../src/utils/numbers";
import { heldAtAuctions } from "../market/lots";
import { marketValue } from "../market/stock";
import { bookGold } from "../world/ledger";
import { mailOf } from "../world/mail";
import { canPlay } from "../world/players";
import { type ClubMoment, clubState } from "../world/state";
import { movePlayer } from "../world/transfers";
import type { MailFields } from "../world/types";

const [{ PlayerLimit }] = allRows.transfers;
const DAILY_INTEREST = parameterValue(EParameter.BankruptcyTenths) / 10 / PERCENT;
const LIMIT = parameterValue(EParameter.BankruptcyDebt);
const DAYS_OF_GRACE = parameterValue(EParameter.BankruptcyFigure2);
const PLAYERS_SOLD = parameterValue(EParameter.BankruptcyWarningFigure);
const FRESH_START = parameterValue(EParameter.BankruptcyFigure6);

const debts = clubState("debt", () => ({ isOwing: false, daysPastLimit: 0 }));

/** Runs at the end of each day's settlement. Returns the mail about the club's debt, if any. */
export function followUpDebt(at: ClubMoment): MailFields[] {
  // Gold that is set aside for a bid is still the club's own.
  const balance = () => at.club.gold + heldAtAuctions(at);
  const state = debts(at);
  const before = { ...state };
  if (state.isOwing && balance() < 0) {
    bookGold(at, Entry.OtherExpend, Math.floor(DAILY_INTEREST * balance()));
  }
  state.isOwing = balance() < 0;
  state.daysPastLimit = balance() < -LIMIT ? state.daysPastLimit + 1 : 0;

  const numbers = [state.daysPastLimit];
  if (state.daysPastLimit >= DAYS_OF_GRACE) {
    declareBankrupt(at);
    Object.assign(state, { isOwing: false, daysPastLimit: 0 });
    return [mailOf(ENewsType.Bankruptcy_6, { numbers })];
  }
  if (state.daysPastLimit === DAYS_OF_GRACE - 1) return [mailOf(ENewsType.Bankruptcy_5)];
  if (state.daysPastLimit > 0) return [mailOf(ENewsType.Bankruptcy_2, { numbers })];
  if (before.daysPastLimit > 0) return [mailOf(ENewsType.Bankruptcy_4)];
  return state.isOwing && !before.isOwing ? [mailOf(ENewsType.Bankruptcy_1)] : [];
}

/**
 * The league sells some of the club's best-paid players, as long as enough stay for the smallest
 * squad allowed. Then it gives the club the gold that it still lacks for a fresh start.
 */
function declareBankrupt(at: ClubMoment): void {
  const dearest = at.club.players.filter(canPlay).sort((a, b) => b.salary - a.salary);
  const staying = at.club.players.filter((it) => !it.isListed);
  const toSpare = Math.max(0, staying.length - PlayerLimit);
  for (const player of dearest.slice(0, Math.min(PLAYERS_SOLD, toSpare))) {
    movePlayer(at, { player, from: at.club, price: marketValue(player) });
  }
  bookGold(at, Entry.OtherEarning, Math.max(0, FRESH_START - at.club.gold));
}
