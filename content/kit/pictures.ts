import { column, stack } from "./layout";
import { type Children, COVER, inner, node, type Options, type Piece } from "./piece";
import { label } from "./text";
import { fontSize } from "./theme";

export const CURRENCY_ICONS = {
  gold: "ui/main/icon_jinbi.png",
  diamond: "ui/main/icon_zuanshi.png",
  skillMoney: "ui/main/icon_honorskill.png",
  energy: "ui/main/icon_energy.png",
} as const;

export type Currency = keyof typeof CURRENCY_ICONS;

/** White symbols, to be tinted. */
export const GLYPHS = [
  "arrow-down",
  "arrow-line-up",
  "arrow-up",
  "arrows-clockwise",
  "arrows-left-right",
  "caret-down",
  "caret-left",
  "caret-right",
  "caret-up",
  "check",
  "clock",
  "flag",
  "funnel",
  "gear",
  "info",
  "lock",
  "magnifying-glass",
  "minus",
  "pencil-simple",
  "play",
  "plus",
  "question",
  "trash",
  "x",
] as const;

export type Glyph = (typeof GLYPHS)[number];

export function glyphPath(glyph: Glyph): string {
  return `ui/kit/${glyph}.png`;
}

export interface ImageOptions extends Options {
  /** Width and height at once. */
  size?: number;
}

/** Without a size it is as large as its `skin` was drawn. */
export function image(
  name: string | undefined,
  { size, ...options }: ImageOptions = {},
  children: Children = [],
): Piece {
  return node(
    "Image",
    { name, width: size, height: size, direction: "stack", ...options },
    children,
  );
}

/** A bare node for code to draw into. */
export function sprite(
  name: string,
  { size, ...options }: ImageOptions = {},
  children: Children = [],
): Piece {
  return node(
    "Sprite",
    { name, width: size, height: size, direction: "stack", ...options },
    children,
  );
}

export function glyph(which: Glyph, options: ImageOptions = {}): Piece {
  return image(undefined, { skin: glyphPath(which), size: 32, ...options });
}

export function currencyIcon(currency: Currency, options: ImageOptions = {}): Piece {
  return image(undefined, { skin: CURRENCY_ICONS[currency], size: 32, ...options });
}

/** Hidden until a prompt shows it. It sits on its parent's top right corner. */
export function redDot(name = "spt_corner", options: ImageOptions = {}): Piece {
  const at = { top: -6, right: -6 };
  return image(name, { skin: "ui/kit/red_dot.png", size: 24, visible: false, at, ...options });
}

/** The lit arena behind a full screen. */
export function backdrop(name?: string): Piece {
  return image(name, { skin: "ui/kit/backdrop.png", at: COVER });
}

/** A pale gradient band, as behind the portrait at the top of a window. */
export function hero(options: Parameters<typeof column>[0], children: Children): Piece {
  return column({ skin: "ui/kit/hero.png", ...options }, children);
}

function layers(names: string[]): Piece[] {
  return names.map((name) => inner(sprite(name, { at: COVER })));
}

/** A club's or a union's logo, for `RefreshLogo`. */
export function clubLogo(name: string, size = 64, options: Options = {}): Piece {
  const parts = layers(["sp_back1", "sp_back2", "sp_fore", "sp_fore1", "sp_fore2"]);
  return sprite(name, { size, ...options }, parts);
}

/** A player's head and shoulders, for `RefreshPlayerAvatar`, which must be given the same size. */
export function avatar(name: string, size = 200, options: Options = {}): Piece {
  const backToFront = [7, 1, 2, 3, 4, 5, 6];
  return sprite(name, { size, ...options }, layers(backToFront.map((part) => `spt_head${part}`)));
}

/** The same in a jacket and tie, which cover the vest. */
export function coachAvatar(name: string, size: number, options: Options = {}): Piece {
  const person = avatar(name, size, options);
  const jacket = image(undefined, { skin: "ui/avatar/jacket.png", at: COVER });
  return { ...person, children: [...person.children, jacket] };
}

export interface JerseyOptions extends Options {
  /** The name of the number's label, "lb_num" unless given; false for none. */
  number?: string | false;
}

/** The shirt "spt_uniforms_1", its pattern "spt_uniforms_2" and a number, for `RefreshJerseyA`. */
export function jersey(name: string | undefined, size = 96, options: JerseyOptions = {}): Piece {
  const { number = "lb_num", ...rest } = options;
  const numeral = Math.max(fontSize.small, Math.round(size * 0.38));
  const chest = { left: 0, right: 0, centerY: Math.round(size * 0.04) };
  return stack({ name, width: size, height: size, ...rest }, [
    sprite("spt_uniforms_1"),
    sprite("spt_uniforms_2"),
    number !== false &&
      label(number, {
        role: "heading",
        tone: "light",
        align: "center",
        fontSize: numeral,
        at: chest,
      }),
  ]);
}

/** For `RefreshCountryFlag`. */
export function flag(name: string, width = 40, options: Options = {}): Piece {
  return image(name, { width, height: (width * 3) / 4, ...options });
}

/** A row of stars, for `DrawPlayerStar`. The best player has eleven. */
export function stars(name: string, { size = 24, ...options }: ImageOptions = {}): Piece {
  const most = 11;
  const cell = sprite("star", { size }, [
    image("img_default", { skin: "ui/basic/icon_star_0.png", size }),
    image("img_star", { skin: "ui/basic/icon_star.png", size }),
  ]);
  const line = { width: size * most, height: size, repeatY: 1, scroll: "horizontal" };
  return { ...node("List", { name, ...line, mouseEnabled: false, ...options }), templates: [cell] };
}
