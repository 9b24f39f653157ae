/*
 * Builds a player's medal tab: a purse and a button on top, then a card with the basic medal over
 * a row of six attribute medals, then a row of four medal slots. Each list gets one cell as its
 * template and is exactly one cell high. Where a place can be in several states, as with the
 * upgrade buttons and the slots, the pieces for all the states are stacked in the same spot under
 * different names.
 */
import { EColorType } from "../../../src/utils/EColorType";
import {
  amount,
  BUTTON_LIP,
  badge,
  box,
  button,
  COVER,
  card,
  color,
  column,
  currencyIcon,
  divider,
  glyph,
  iconButton,
  label,
  list,
  radius,
  row,
  space,
  spacer,
  stack,
  tapArea,
} from "../../kit";
import { playerTab } from "../players/parts/playerWindow";
import { medal } from "./parts/medal";

const SIX_HEIGHT = 168;
const SLOT_HEIGHT = 300;
const SLOT_BUTTON = { width: 140, height: 76 };
const ON_BUTTON = { role: "strong", tone: "light", align: "center" } as const;

/**
 * The radius of 26 is half the height of 52, which makes the ends round.
 */
const purse = row(
  { name: "box_top", width: 208, height: 52, padding: [0, 4, 0, 12], radius: 26, fill: color.card },
  [
    amount("lb_num", "skillMoney"),
    iconButton("btn_add", "plus", { size: 44, fill: color.gain, color: color.white }),
  ],
);

/**
 * The stack's 316 is the two buttons and their gap, 136 + 12 + 168, so "btn_max_llv", hidden at
 * first, covers exactly the same place. This medal has its own frame and icon names instead of the
 * defaults used in the cells.
 */
const basicMedal = row({ height: 128, padding: [0, space.gap, 0, space.tight], gap: 12 }, [
  medal(120, { frame: "spt_base_pow_bg", icon: "spt_base_pow" }),
  column({ grow: 1 }, [
    label("lb_base_pow_name", { key: "Honorskill_Honorname_fundamental", role: "heading" }),
    label("lb_base_leve", { role: "strong", tone: "action" }),
  ]),
  stack({ width: 316, height: space.row }, [
    row({ gap: 12 }, [
      button("btn_up_lv", {
        kind: "claim",
        size: "medium",
        width: 136,
        key: "Honorskill_Main_Button4",
      }),
      button("btn_up_lv_easy", {
        kind: "claim",
        size: "medium",
        width: 168,
        key: "Honorskill_one_click_button",
      }),
    ]),
    button("btn_max_llv", {
      kind: "claim",
      size: "medium",
      width: 316,
      caption: "rlb_max_llv",
      visible: false,
    }),
  ]),
]);

/**
 * The parts nearly fill the 168: 8 padding, 84 medal, 30 badge with margins of -14 and 4, and 54
 * for the name add up to 166. The negative margin pulls the badge up over the medal's lower edge.
 * The tap area comes last so that it lies over the whole cell.
 */
const sixAttributeCell = column({ height: SIX_HEIGHT, items: "center", padding: [8, 0, 0, 0] }, [
  medal(84, {}, [
    box(
      "spt_arrow",
      { width: 28, height: 28, radius: 14, fill: color.gain, at: { top: 0, right: -4 } },
      [glyph("arrow-up", { size: 20, at: { centerX: 0, centerY: 0 } })],
    ),
  ]),
  badge("lb_leve", { width: 72, height: 30, radius: 15, fill: color.head, margin: [-14, 0, 4, 0] }),
  label("lb_name", {
    role: "heading",
    fontSize: 22,
    align: "center",
    lines: 2,
    leading: 0,
    height: 54,
    width: 104,
  }),
  tapArea("btn_medal", { at: COVER }),
]);

/**
 * Read from the game's own colour table when the module loads, so the price follows that table and
 * not the kit's palette.
 */
const priceColor = EColorType.white_bule_light_color.hexColorStr();
const price = { role: "heading", fontSize: 22, color: priceColor, width: 46 } as const;

/**
 * The spacer pushes the buttons to the bottom, so they line up across slots whatever stands above.
 * Four pieces share the button's place: upgrade, highest level, unlock, and the text with the
 * price over the unlock button. That last one ignores the mouse, so a tap reaches "img_unlock"
 * beneath it. Its price line needs 22 + 46 + 22 + 30 plus three gaps of 2, which is 126 of the 140
 * available.
 */
const slotCell = card({ height: SLOT_HEIGHT, padding: [12, 6, 10, 6], gap: 0, items: "center" }, [
  medal(124),
  label("lb_name", {
    role: "strong",
    fontSize: 22,
    align: "center",
    self: "stretch",
    margin: [6, 0, 0, 0],
  }),
  label("lb_level", { fontSize: 22, tone: "muted", align: "center", self: "stretch" }),
  spacer(),
  stack(SLOT_BUTTON, [
    button("img_upgrade_skill", { size: "medium", ...SLOT_BUTTON, caption: "lb_upgrade_skill" }),
    label("lb_max_level", {
      ...SLOT_BUTTON,
      key: "Honorskill_Main_Button5",
      role: "strong",
      tone: "gold",
      align: "center",
      fill: color.head,
      radius: radius.button,
    }),
    button("img_unlock", { kind: "cost", ...SLOT_BUTTON }),
    box("spt_unlock", { padding: [0, 0, BUTTON_LIP, 0], justify: "center", mouseEnabled: false }, [
      label("lb_desc", { ...ON_BUTTON, key: "medal_slot_unlock", fontSize: 22 }),
      row({ gap: 2, justify: "center" }, [
        currencyIcon("gold", { size: 22 }),
        label("lb_gold_num", price),
        currencyIcon("diamond", { name: "img_icon2", size: 22 }),
        label("lb_diamond_num", { ...price, width: 30 }),
      ]),
    ]),
  ]),
]);

/**
 * Both lists show a single row that never scrolls, so a further row of cells would have no room.
 */
const fixed = { empty: false, scroll: "none" } as const;

export default playerTab({ fill: color.stripe, padding: space.gap, gap: space.gap }, [
  row({}, [
    purse,
    spacer(),
    button("btn_medal_all", { size: "medium", width: 184, key: "Honorskill_Main_Button2" }),
  ]),
  card({ padding: [space.tight, 0], gap: 4 }, [
    basicMedal,
    divider({ margin: [0, space.gap] }),
    list(
      "list_pow",
      { ...fixed, columns: 6, height: SIX_HEIGHT, margin: [0, 4] },
      sixAttributeCell,
    ),
  ]),
  list("list_medal", { ...fixed, columns: 4, gap: space.tight, height: SLOT_HEIGHT }, slotCell),
]);
