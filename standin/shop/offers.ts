// The offers that each club can buy only once: the two gift bags and the growth fund.
import { DAY, LARGEST_SQUAD } from "../../content/facts/season";
import { allRows, rowOf } from "../../content/tables/lib/allRows";
import { EMailsBoxPlayerPosition } from "../../src/qz/data/mail/new_recharge_mail_tip_type_fun";
import { EBonusType, ERechargeType } from "../../src/qz/QGameEnum";
import { ON_COURT } from "../match/types";
import { randomFor } from "../random";
import { createPlayer } from "../world/players";
import { grant } from "../world/rewards";
import { awaitSignature } from "../world/rookies";
import { type ClubMoment, clubState, newId } from "../world/state";
import { movePlayer } from "../world/transfers";
import type { Player } from "../world/types";

export const NOVICE_BAG = { gold: 1_000_000, diamonds: 180, discount: 80 };
export const SEASON_BAG = rowOf("recharge_package", 1);
export const FUND_PAYOUTS = allRows.activity_growth_fund;

export const offers = clubState("offers", makeOffers);

function makeOffers(at: ClubMoment) {
  const random = randomFor(at.world.seed, `gift bags of ${at.club.id}`);
  const novice = createPlayer(at, random, { position: 2, age: 21, overall: 58 });
  const candidates: Player[] = [];
  for (let position = 0; position < ON_COURT; position++) {
    const player = createPlayer(at, random, { position, age: 19, overall: 62 }, candidates);
    // An order names its candidate in 32 bits, so he gets a full id only when he joins.
    candidates.push({ ...player, id: String(position + 1) });
  }
  return { novice, candidates, bought: [] as ERechargeType[] };
}

export const seasonBagEnd = (at: ClubMoment) => at.world.season.start + SEASON_BAG.End_Time;

/**
 * An order may come this long after the offer has ended: the user may have begun to pay before,
 * and a parent has a day to approve.
 */
const ORDER_GRACE = DAY;

export const hasBought = (at: ClubMoment, kind: ERechargeType) => offers(at).bought.includes(kind);

interface Offer {
  /** `choice` is the order's parameter. */
  accepts?(at: ClubMoment, choice: number): boolean;
  /** Returns the numbers that the mail carries. */
  deliver(at: ClubMoment, choice: number): number[];
}

const candidate = (at: ClubMoment, choice: number) =>
  offers(at).candidates.filter(({ id }) => id === String(choice));

export const OFFERS: Partial<Record<ERechargeType, Offer>> = {
  [ERechargeType.NoviceGift]: {
    deliver(at) {
      grant(at, EBonusType.Gold, NOVICE_BAG.gold);
      grant(at, EBonusType.Diamond, NOVICE_BAG.diamonds);
      return [NOVICE_BAG.gold, NOVICE_BAG.diamonds, givePlayer(at, offers(at).novice)];
    },
  },
  [ERechargeType.SEASONAL_POTENTIAL_PLAYER]: {
    accepts: (at, choice) =>
      at.now < seasonBagEnd(at) + ORDER_GRACE && candidate(at, choice).length > 0,
    deliver: (at, choice) => [0, 0, ...candidate(at, choice).map((it) => givePlayer(at, it))],
  },
  [ERechargeType.FUND]: {
    deliver(at) {
      const [{ Diamond }] = FUND_PAYOUTS;
      grant(at, EBonusType.Diamond, Diamond);
      return [0, Diamond];
    },
  },
};

/** Returns where the player went. */
export function givePlayer(at: ClubMoment, pattern: Player): EMailsBoxPlayerPosition {
  const player = { ...structuredClone(pattern), id: newId(at.world) };
  if (at.club.players.length >= LARGEST_SQUAD) {
    awaitSignature(at, player);
    return EMailsBoxPlayerPosition.InRookieForSign;
  }
  movePlayer(at, { player, to: at.club });
  return EMailsBoxPlayerPosition.InTeam;
}
