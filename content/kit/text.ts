import type { Align, LabelProps } from "../../src/engine/scene/sceneData";
import { row } from "./layout";
import { type BoxOptions, node, type Options, type Piece, withTexts } from "./piece";
import { color, font, fontSize, radius } from "./theme";

const ROLES = {
  small: { fontSize: fontSize.small },
  body: { fontSize: fontSize.body },
  strong: { fontSize: fontSize.body, bold: true },
  heading: { fontSize: fontSize.heading, bold: true, font: font.display },
  title: { fontSize: fontSize.title, bold: true, font: font.display },
  score: { fontSize: fontSize.score, bold: true, font: font.display },
} satisfies Record<string, LabelProps>;

export const TONES = {
  text: color.text,
  muted: color.muted,
  light: color.white,
  mutedLight: color.mutedOnNavy,
  accent: color.accentText,
  action: color.action,
  gain: color.gain,
  warning: color.loss,
  gold: color.gold,
} as const;

export type Role = keyof typeof ROLES;
export type Tone = keyof typeof TONES;

export interface TextOptions
  extends Options,
    Omit<LabelProps, keyof Options | "padding" | "x" | "y"> {
  role?: Role;
  tone?: Tone;
  /** The language key of a fixed text. */
  key?: string;
  /** Wraps the text, and reserves the height of this many lines. */
  lines?: number;
  rich?: boolean;
}

const LINE_HEIGHT = 4 / 3;
const LEADING = 8;

/**
 * One line that shrinks to fit, unless `lines` is given. A name that begins with "rlb" makes it a
 * rich label.
 */
export function label(name: string | undefined, options: TextOptions = {}): Piece {
  const {
    role = "body",
    tone = "text",
    key,
    lines,
    rich = name?.startsWith("rlb"),
    ...rest
  } = options;
  const size = rest.fontSize ?? ROLES[role].fontSize;
  const piece = node(rich ? "URichLabel" : "Label", {
    name,
    ...ROLES[role],
    color: TONES[tone],
    height: Math.ceil(size * LINE_HEIGHT) * (lines ?? 1),
    valign: lines ? "top" : "middle",
    ...(lines && { wordWrap: true, leading: LEADING }),
    ...rest,
  });
  return withTexts({ ...piece, elastic: true }, { text: key });
}

export function richLabel(name: string, options: TextOptions = {}): Piece {
  return label(name, { rich: true, ...options });
}

/** A fixed text that code never touches. */
export function caption(key: string, options: TextOptions = {}): Piece {
  return label(undefined, { key, ...options });
}

/** A centred message of several lines, as in a confirmation. */
export function message(name: string | undefined, options: TextOptions = {}): Piece {
  return label(name, { lines: 4, align: "center", valign: "middle", ...options });
}

/** A short text on a coloured plate. */
export function badge(name: string | undefined, options: TextOptions = {}): Piece {
  return label(name, {
    role: "small",
    bold: true,
    tone: "light",
    align: "center",
    width: 64,
    height: 36,
    fill: color.accent,
    radius: radius.badge,
    ...options,
  });
}

/** A muted caption on the left and its value on the right. A text is the name of a bold label. */
export function field(
  title: Piece | string,
  value: Piece | string,
  options: BoxOptions = {},
): Piece {
  const align: Align = "right";
  return row({ height: 48, ...options }, [
    typeof title === "string" ? caption(title, { tone: "muted" }) : title,
    typeof value === "string" ? label(value, { role: "strong", align }) : value,
  ]);
}
