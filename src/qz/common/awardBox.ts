/*
 * Turns the amounts of an award into one line of rich text and shows it in a message box with a
 * confirm button. `describe` builds the text, and its being empty is what tells `MessageBoxAward`
 * that there is nothing to show.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { INLINE_ICON } from "./inlineImages";

/**
 * Any field may be missing. `CBonusGroup.GetMessageBoxAwardParam` returns an object of this shape.
 */
export interface Award {
  gold?: number;
  diamond?: number;
  skill_money?: number;
  special_training?: number;
  physical_strength?: number;
  arr_exp_medals?: readonly { tid: number; num: number }[];
}

/** Lists what the club has gained. An empty award shows nothing and never calls `onClose`. */
export function MessageBoxAward(award: Award, onClose?: () => void): void {
  const gains = describe(award);
  if (!gains) return;
  Application.MessageBoxOk(
    `[b]${TR("common_bonus_get_title")}`,
    TR("common_resource_get_prefix") + gains,
    TR("Button_confirm"),
    onClose,
    true,
    "ui/basic/box_award.png",
  );
}

function describe(award: Award): string {
  // An amount of 0 is treated like a missing one. Each text brings its own leading space, because
  // the parts are joined without a separator.
  const gain = (amount: number | undefined, text: (amount: string) => string) =>
    amount ? ` ${text(g_game.tools.FormatNumber(amount))}` : "";
  // Medals do not go through `gain`, so one with the amount 0 is still listed and is enough to
  // open the box.
  return [
    gain(award.gold, (amount) => TR("common_get_money", amount)),
    gain(award.diamond, (amount) => TR("common_get_diamond", amount)),
    gain(award.skill_money, (amount) => TR("common_get_skillmoney", amount)),
    gain(award.special_training, (amount) => TR("Gift_Para1", amount)),
    gain(award.physical_strength, (amount) => `${INLINE_ICON.energy}${amount}`),
    ...(award.arr_exp_medals ?? []).map(
      ({ tid, num }) => `  #pUI/main/IconMedalExp_${tid}p#${g_game.tools.FormatNumber(num)}`,
    ),
  ].join("");
}
