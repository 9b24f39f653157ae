import { EChannel } from "../../src/game/GameEnum";
import { ERechargeType } from "../../src/qz/enums/shop";
import { type RowSource, tables } from "./lib/tables";

type Product = RowSource<"recharge">;

/** Huawei's rows serve every channel that has none of its own. */
const STORES = [
  { Platform: EChannel.HWGame, prefix: "hardwood" },
  { Platform: EChannel.IOS, prefix: "com.hardwoodclub.ios" },
  { Platform: EChannel.Google, prefix: "com.hardwoodclub.play" },
];

/**
 * Purchase mails recognise the gifts that contain a player by their ids, which run from 31 to 34.
 */
const PLAYER_GIFT = 31;

/** Prices are in yuan, and a bonus is in percent. */
const PACKS = [
  { yuan: 6, diamonds: 60, gold: 300_000, bonus: 0 },
  { yuan: 30, diamonds: 300, gold: 1_500_000, bonus: 10 },
  { yuan: 98, diamonds: 980, gold: 5_000_000, bonus: 20 },
  { yuan: 198, diamonds: 1980, gold: 10_000_000, bonus: 30 },
  { yuan: 648, diamonds: 6480, gold: 32_000_000, bonus: 50 },
];

/** `share` is the price in percent of what the same time costs by the week. */
const PASSES = [
  { yuan: 6, days: 7, share: 0 },
  { yuan: 22, days: 30, share: 85 },
  { yuan: 58, days: 90, share: 75 },
  { yuan: 185, days: 360, share: 60 },
];

/** The spending limits of minors count in US cents. */
const YUAN_PER_DOLLAR = 6.5;

/** `name` also names the product's text and its picture. */
function product(ID: number, name: string, kind: ERechargeType, yuan: number): Product {
  const price = { USD: yuan * 100, LogUSD: Math.ceil(yuan / YUAN_PER_DOLLAR) * 100 - 1 };
  return {
    ID,
    ProductID: name,
    Key_Name: `recharge_${name}`,
    Icon: name,
    RechargeType: kind,
    ...price,
  };
}

/** A shop shows its rows from the first to the last. */
const PRODUCTS: Product[] = [
  ...PACKS.map(({ yuan, diamonds, bonus }, index) => ({
    ...product(1 + index, `diamond_0${index + 1}`, ERechargeType.Diamond, yuan),
    DiamondBasic: diamonds,
    DiamondGiving: bonus,
    GiveTimes: 1,
  })),
  ...PACKS.map(({ yuan, gold, bonus }, index) => ({
    ...product(11 + index, `gold_0${index + 1}`, ERechargeType.Gold, yuan),
    MoneyBasic: gold,
    MoneyGiving: bonus,
  })),
  ...PASSES.map(({ yuan, days, share }, index) => ({
    ...product(21 + index, `pass_0${index + 1}`, ERechargeType.SUPPORTER, yuan),
    Para1: days,
    Para2: share,
  })),
  product(PLAYER_GIFT, "novice_gift", ERechargeType.NoviceGift, 6),
  product(41, "star_gift", ERechargeType.SEASONAL_OUTSTANDING_PLAYER, 128),
  product(42, "talent_gift", ERechargeType.SEASONAL_POTENTIAL_PLAYER, 68),
  product(51, "fund", ERechargeType.FUND, 98),
];

export default tables({
  recharge: STORES.flatMap(({ Platform, prefix }, store) =>
    PRODUCTS.map(({ ID = 0, ProductID, ...row }) => ({
      ...row,
      ID: ID === PLAYER_GIFT ? ID + store : store * 100 + ID,
      ShowID: ID,
      ProductID: `${prefix}.${ProductID}`,
      Platform,
      Valid: 1,
    })),
  ),
});
