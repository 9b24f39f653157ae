/*
 * Fills the card of one day of the login activity with its title, claim state, tints and gifts.
 * `drawLoginDay` reads the day's state once for the looks, then hands each box, with the gift at
 * the same index, to `drawGift`, which shows the gift either as a player or as an item. Nothing is
 * remembered between calls, so a card has to be drawn again after its day changes.
 */
import { Image, Label, List, Sprite } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { childOf, UIScene } from "../../game/manager/UIManager";
import { URichLabel } from "../../ui_ext/URichLabel";
import { EColorType } from "../../utils/EColorType";
import { ConvertUnit } from "../../utils/numbers";
import { QColorRGBA } from "../../utils/QColorRGBA";
import { type CBaseAward, type CLoginAward, ELoginAwardState } from "../data/activity/CLoginAward";
import { EActivitySevenDayLoginAwardType as EAward } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { drawGiftPlayer } from "./bagViews";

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
 * A type missing here gets no small icon, and `drawGift` then wraps the amount in a text of its
 * own.
 */
const ICONS = new Map([
  [EAward.Money, "ui/main/icon_jinbi.png"],
  [EAward.Diamond, "ui/main/icon_zuanshi.png"],
  [EAward.SkillMoney, "ui/main/icon_honorskill.png"],
]);

/** Draws a day's card, whose `boxes` take its gifts in order. */
export function drawLoginDay(
  card: Sprite,
  day: CLoginAward,
  boxes: readonly string[],
  claim: () => void,
): void {
  const part = (name: string) => childOf(card, name, Sprite);
  const state = day.GetAwardState();
  const [cardTint, footTint] = LOOKS[state];
  g_game.tools.AddColorFilterToItem(cardTint, part("img_bg"));
  g_game.tools.AddColorFilterToItem(footTint, part("img_cost"));
  childOf(card, "lb_name", Label).text = TR(`Activity_login_day${day.GetAwardDay()}`);
  part("spt_lock").visible = state === Locked;
  part("spt_claim").visible = state === Claimable;
  const note = childOf(card, "lb_price", Label);
  note.text = stateText(state);
  note.color = state === Claimable ? UNTINTED.hexColorStr() : childOf(card, "lb_name", Label).color;
  // The state is read again at the tap, because the day may have been claimed since the card was
  // drawn. A tap on a claimed or locked day does nothing.
  UIScene.EasySetNormalClick(part("img_cost"), card, () => {
    if (day.GetAwardState() === Claimable) claim();
  });
  // A box beyond the last gift gets undefined and is hidden; a gift beyond the last box is not
  // drawn.
  for (const [slot, box] of boxes.entries()) drawGift(part(box), day.GetTblBaseAwards().at(slot));
}

function stateText(state: ELoginAwardState): string {
  if (state === Locked) return "";
  return TR(state === Claimed ? "news_button_got_bonus" : "news_button_get_bonus");
}

function drawGift(box: Sprite, gift: CBaseAward | undefined): void {
  box.visible = gift !== undefined;
  if (!gift) return;
  const [asPlayer, asItem] = [childOf(box, "box_player", Sprite), childOf(box, "box_item", Sprite)];
  const player = gift.GetAwardPlayer();
  // Both halves are set on each draw, so a box that showed a player before can take an item now.
  asPlayer.visible = gift.IsPlayerAward();
  asItem.visible = !gift.IsPlayerAward();
  UIScene.EasySetNormalClick(box, box, () => {
    if (player) g_game.message.Send(EGameEvent.TeamPlayersPowOpen, player);
  });
  if (gift.IsPlayerAward()) {
    drawGiftPlayer(
      player,
      childOf(asPlayer, "box_head", Sprite),
      childOf(asPlayer, "lst_star", List),
    );
    return;
  }
  const amount = ConvertUnit(gift.GetNumber());
  const icon = ICONS.get(gift.GetType());
  childOf(asItem, "img_icon", Image).skin = `ui/recharge/${gift.GetPath()}.png`;
  childOf(asItem, "spt_icon", Image).skin = icon ?? "";
  // With an icon the bare amount is enough, as the icon tells what it counts. Without one, the
  // amount goes into the "Activity_login_days" text.
  childOf(asItem, "rlb_amount", URichLabel).text = icon
    ? amount
    : TR("Activity_login_days", amount);
}
