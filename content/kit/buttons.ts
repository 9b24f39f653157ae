import type { ButtonProps } from "../../src/engine/scene/sceneData";
import { BUTTON_SKINS } from "../../src/qz/tools/buttonSkins";
import { row } from "./layout";
import { type Currency, currencyIcon, type Glyph, glyph, image, redDot } from "./pictures";
import {
  type BoxOptions,
  type Children,
  inner,
  node,
  type Options,
  type Piece,
  withTexts,
} from "./piece";
import { label } from "./text";
import { color, font, fontSize, radius, space } from "./theme";

export { BUTTON_SKINS };

/** The darker edge under a button's face; what lies on the face is centred above it. */
export const BUTTON_LIP = 4;

const SIZES = {
  large: { width: 192, height: 80, labelSize: fontSize.strong },
  medium: { width: 160, height: 64, labelSize: fontSize.body },
  small: { width: 112, height: 52, labelSize: fontSize.small },
};

export interface ButtonOptions extends Options, Omit<ButtonProps, keyof Options | "x" | "y"> {
  kind?: keyof typeof BUTTON_SKINS;
  /** "small" fits a table row. */
  size?: keyof typeof SIZES;
  /** The language key of a fixed label. */
  key?: string;
  /** The name of a child label that shows the text in place of the button's own. */
  caption?: string;
  /** The name of a red dot on its corner. */
  dot?: string;
}

export function button(name: string, options: ButtonOptions = {}, children: Children = []): Piece {
  const { kind = "primary", size = "large", key, caption, dot, ...rest } = options;
  const { labelSize } = { ...SIZES[size], ...rest };
  const face = { left: space.tight, right: space.tight, top: 0, bottom: BUTTON_LIP };
  const text = { key, bold: true, tone: "light", align: "center", fontSize: labelSize } as const;
  const piece = node(
    "Button",
    {
      name,
      skin: BUTTON_SKINS[kind],
      ...SIZES[size],
      labelBold: true,
      labelColor: color.white,
      labelPadding: [0, space.tight, BUTTON_LIP, space.tight],
      direction: "stack",
      padding: [0, 0, BUTTON_LIP, 0],
      ...rest,
    },
    [
      caption !== undefined && label(caption, { ...text, height: undefined, at: face }),
      children,
      dot !== undefined && redDot(dot),
    ],
  );
  return withTexts(piece, { label: caption === undefined ? key : undefined });
}

export interface CostOptions extends ButtonOptions {
  currency?: Currency;
  /** The name of the currency's icon, for code that changes it. */
  icon?: string;
}

/** An orange button with a currency's icon and a price, in its own label or in `caption`. */
export function costButton(name: string, options: CostOptions = {}): Piece {
  const { currency = "diamond", icon, caption, ...rest } = options;
  const { width, height, labelSize } = { ...SIZES[rest.size ?? "large"], ...rest };
  const size = labelSize + 6;
  const left = Math.round(Math.max(12, (width - 96) * 0.4));
  const priceLeft = left + size;
  const top = Math.round((height - BUTTON_LIP - size) / 2);
  const labelPadding = [0, left - 4, BUTTON_LIP, priceLeft] as const;
  return button(name, { kind: "cost", labelPadding, ...rest }, [
    currencyIcon(currency, { name: icon, size, at: { left, top } }),
    caption !== undefined &&
      label(caption, {
        bold: true,
        tone: "light",
        align: "center",
        fontSize: labelSize,
        height: size,
        at: { left: priceLeft, right: left - 4, top },
      }),
  ]);
}

/** A button without a look of its own: a tile, a row or a name that answers to a tap. */
export function tapArea(name: string, options: BoxOptions = {}, children: Children = []): Piece {
  return { ...node("Button", { name, ...options }, children), elastic: true };
}

/** A line of a navy drop-down menu. The code labels it. */
export function menuItem(name: string, options: BoxOptions = {}): Piece {
  const text = { labelSize: fontSize.body, labelBold: true, labelColor: color.white };
  return tapArea(name, { ...text, ...options });
}

export interface IconButtonOptions extends Options {
  size?: number;
  /** The symbol's colour. */
  color?: string;
  dot?: string;
}

/** A symbol on a pale disc. On navy, give it `fill: color.plate, color: color.white`. */
export function iconButton(name: string, symbol: Glyph, options: IconButtonOptions = {}): Piece {
  const { size = 56, color: tint = color.head, dot, ...rest } = options;
  const disc = { width: size, height: size, radius: size / 2, fill: color.idleTab };
  return node("Button", { name, ...disc, direction: "stack", ...rest }, [
    glyph(symbol, { size: 2 * Math.round(size * 0.3), tint }),
    dot !== undefined && redDot(dot),
  ]);
}

/** For the head of a window. Its screen shows it where there is a help desk. */
export function helpButton(): Piece {
  return iconButton("btn_help", "question", { fill: color.white, visible: false });
}

export function closeButton(name = "btn_close", options: IconButtonOptions = {}): Piece {
  return iconButton(name, "x", { size: 56, fill: color.white, ...options });
}

export interface ChoiceOptions extends Options {
  key?: string;
  selected?: boolean;
  /** If false, a tap doesn't select it, and the code has to. */
  toggle?: boolean;
  labelColor?: string;
}

const MARK_SIZE = 40;

function choice(name: string, mark: string, { key, ...options }: ChoiceOptions): Piece {
  const at = { left: 0, centerY: 0 };
  const piece = node(
    "Button",
    {
      name,
      width: key ? undefined : MARK_SIZE,
      height: 56,
      labelSize: fontSize.body,
      labelColor: color.text,
      labelAlign: "left",
      labelPadding: [0, 0, 0, MARK_SIZE + 12],
      ...options,
    },
    [
      inner(image("idle", { skin: `ui/kit/${mark}_off.png`, size: MARK_SIZE, at })),
      inner(image("selected", { skin: `ui/kit/${mark}_on.png`, size: MARK_SIZE, at })),
    ],
  );
  return withTexts({ ...piece, elastic: true }, { label: key });
}

/** The box alone, unless it has a `key` or a `width` that leaves room for a label. */
export function checkBox(name: string, options: ChoiceOptions = {}): Piece {
  return choice(name, "check", { toggle: true, ...options });
}

export function switchButton(name: string, options: Omit<ChoiceOptions, "key"> = {}): Piece {
  const skins = { skin: "ui/kit/switch_off.png", selectedSkin: "ui/kit/switch_on.png" };
  return node("Button", { name, width: 88, height: 48, toggle: true, ...skins, ...options });
}

/** A language key for each item, or just their number when the code labels them. */
export type Items = number | readonly string[];

function keysOf(items: Items): (string | undefined)[] {
  return typeof items === "number" ? Array.from({ length: items }, () => undefined) : [...items];
}

export interface GroupOptions extends BoxOptions {
  selectedIndex?: number;
}

function group(type: string, name: string, options: GroupOptions, buttons: Piece[]): Piece {
  const piece = node(type, { name, direction: "row", ...options }, buttons.map(inner));
  return { ...piece, elastic: true };
}

export function radioGroup(name: string, items: Items, options: GroupOptions = {}): Piece {
  const buttons = keysOf(items).map((key, index) =>
    choice(`item${index}`, "radio", { key, width: undefined }),
  );
  return group("RadioGroup", name, options, buttons);
}

export interface TabOptions extends GroupOptions {
  /** Makes it a `RadioGroup` that looks the same. */
  radio?: boolean;
}

export const TAB_HEIGHT = 72;

/** The tabs of a window, edge to edge. Every item has a hidden red dot, "spt_corner". */
export function tabBar(name: string, items: Items, { radio, ...options }: TabOptions = {}): Piece {
  const buttons = keysOf(items).map((key, index) => {
    const tab = {
      name: `item${index}`,
      grow: 1,
      // Each tab has its own background, which it keeps when a guide lifts it above the mask.
      fill: color.idleTab,
      selectedSkin: "ui/kit/tab_on.png",
      labelFont: font.display,
      labelSize: fontSize.heading,
      labelBold: true,
      labelColor: color.muted,
      selectedLabelColor: color.head,
      labelPadding: [0, space.tight, 2, space.tight],
    };
    const dot = inner(redDot("spt_corner", { at: { top: 4, right: 4 } }));
    return withTexts(node("Button", tab, [dot]), { label: key });
  });
  const bar = { height: TAB_HEIGHT, fill: color.idleTab, ...options };
  return group(radio ? "RadioGroup" : "Tab", name, bar, buttons);
}

/** Second-level tabs, or a choice among a few values, as one rounded strip. */
export function segments(
  name: string,
  items: Items,
  { radio, ...options }: TabOptions = {},
): Piece {
  const buttons = keysOf(items).map((key, index) => {
    const segment = {
      name: `item${index}`,
      grow: 1,
      selectedSkin: "ui/kit/segment_on.png",
      labelSize: fontSize.small,
      labelBold: true,
      labelColor: color.muted,
      selectedLabelColor: color.white,
      labelPadding: [0, space.tight, 0, space.tight],
    };
    const dot = inner(redDot("spt_corner"));
    return withTexts(node("Button", segment, [dot]), { label: key });
  });
  const strip = { height: space.row, padding: 4, fill: color.idleTab, radius: radius.card };
  return group(radio ? "RadioGroup" : "Tab", name, { ...strip, ...options }, buttons);
}

/** A currency's icon, followed by an amount. */
export function amount(
  name: string,
  currency: Currency,
  { icon, tone, ...options }: BoxOptions & { icon?: string; tone?: "text" | "light" } = {},
): Piece {
  return row({ gap: space.tight, ...options }, [
    currencyIcon(currency, { name: icon }),
    label(name, { role: "strong", tone }),
  ]);
}
