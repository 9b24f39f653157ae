/*
 * Draws one login day: the state picks the tints, the lock or claim mark and the note, and then
 * each box gets the gift at its own position. A gift is drawn either as a player or as an item
 * with an amount. Claiming is left to the caller's callback, so the same code serves the list's
 * cards and the bottom box.
 */
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { EColorType } from "../../utils/EColorType";
import { QColorRGBA } from "../../utils/QColorRGBA";
import { centerInRow } from "../common/layout";
import {
  type CBaseAward,
  type CLoginAward,
  ELoginAwardState,
} from "../data/activities/CLoginAward";
import { EActivitySevenDayLoginAwardType as EAward } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { drawGiftPlayer } from "./bagViews";

type DayCell = Cell<"scene/activity_login", "lst_item">;
type GiftBox = DayCell["box_player"];

const { Claimed, Claimable, Locked } = ELoginAwardState;
const UNTINTED = new QColorRGBA(255, 255, 255);

/**
 * For each state, the tint of the card's background and then that of its foot.
 */
const LOOKS = {
  [Claimed]: [EColorType.got_award_color1, EColorType.got_award_color2],
  [Claimable]: [EColorType.Count_get_award_color1, EColorType.Count_get_award_color2],
  [Locked]: [UNTINTED, UNTINTED],
};

/**
 * Gift types without an entry get no small icon, and their amount is worded as a number of days.
 */
const ICONS = new Map([
  [EAward.Money, "ui/main/icon_jinbi.png"],
  [EAward.Diamond, "ui/main/icon_zuanshi.png"],
  [EAward.SkillMoney, "ui/main/icon_honorskill.png"],
]);

/** Draws a day's card and, in order, its gifts into `boxes`. */
export function drawLoginDay(
  card: DayCell | Layout<"scene/activity_login">["box_bottom"],
  day: CLoginAward,
  boxes: readonly GiftBox[],
  claim: () => void,
): void {
  const state = day.GetAwardState();
  const [cardTint, footTint] = LOOKS[state];
  g_game.tools.AddColorFilterToItem(cardTint, card.img_bg);
  g_game.tools.AddColorFilterToItem(footTint, card.img_cost);
  card.lb_name.text = TR(`Activity_login_day${day.GetAwardDay()}`);
  card.spt_lock.visible = state === Locked;
  card.spt_claim.visible = state === Claimable;
  const note = card.lb_price;
  note.text = stateText(state);
  note.color = state === Claimable ? UNTINTED.hexColorStr() : card.lb_name.color;
  UIScene.EasySetNormalClick(card.img_cost, card, () => {
    // Reads the state again at the click, since it may have changed after the card was drawn; a
    // day claimed meanwhile sends no second request.
    if (day.GetAwardState() === Claimable) claim();
  });
  // Boxes beyond the gifts are hidden: with three boxes and two gifts, `at(2)` gives undefined for
  // the third. Gifts beyond the boxes aren't drawn.
  for (const [slot, box] of boxes.entries()) drawGift(box, day.GetTblBaseAwards().at(slot));
}

function stateText(state: ELoginAwardState): string {
  if (state === Locked) return "";
  return TR(state === Claimed ? "news_button_got_bonus" : "news_button_get_bonus");
}

function drawGift(box: GiftBox, gift: CBaseAward | undefined): void {
  box.visible = gift !== undefined;
  if (!gift) return;
  const { box_player: asPlayer, box_item: asItem } = box;
  const player = gift.GetAwardPlayer();
  asPlayer.visible = gift.IsPlayerAward();
  asItem.visible = !gift.IsPlayerAward();
  // Set for items as well, so that a box which showed a player before doesn't keep opening him.
  UIScene.EasySetNormalClick(box, box, () => {
    if (player) g_game.message.Send(EGameEvent.TeamPlayersPowOpen, player);
  });
  if (gift.IsPlayerAward()) {
    drawGiftPlayer(player, asPlayer.box_head, asPlayer.lst_star);
    return;
  }
  const amount = g_game.tools.FormatNumber(gift.GetNumber());
  const icon = ICONS.get(gift.GetType());
  asItem.img_icon.skin = `ui/recharge/${gift.GetPath()}.png`;
  asItem.spt_icon.skin = icon ?? "";
  asItem.spt_icon.visible = icon !== undefined;
  asItem.rlb_amount.text = icon ? amount : TR("Activity_login_days", amount);
  // Comes last, because the row's width depends on the text and on whether the icon is visible.
  centerInRow([asItem.spt_icon, asItem.rlb_amount]);
}
