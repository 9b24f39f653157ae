/*
 * Builds the form controls: text fields, drop-downs, progress bars and sliders. Each function lays
 * the caller's options over a default look, so a caller can restyle nearly everything, and marks
 * the piece `elastic`. Text fields and drop-downs share `FIELD`; the bar and slider share a
 * pattern, a track with a child named "bar".
 */
import type { ComboBoxProps, SliderProps, TextInputProps } from "../../src/engine/scene/sceneData";
import { glyph, image } from "./pictures";
import { inner, node, type Options, type Piece, withTexts } from "./piece";
import { TONES, type Tone } from "./text";
import { color, fontSize, radius, space } from "./theme";

/**
 * Where both declare a property, the one from `Options` wins. `padding` is left out because
 * `input` sets its own.
 */
type Own<Props> = Options & Omit<Props, keyof Options | "padding" | "x" | "y">;

const FIELD = {
  height: 72,
  fill: color.stripe,
  radius: radius.button,
  borderColor: color.track,
  borderWidth: 2,
};

export interface InputOptions extends Own<TextInputProps> {
  /** The language key of the hint shown while it is empty. */
  promptKey?: string;
  /** Makes it a text area of this many lines. */
  lines?: number;
}

export function input(name: string, { promptKey, lines, ...options }: InputOptions = {}): Piece {
  const lineHeight = 32;
  // `lines` of 3 gives 3 * 32 = 96 plus a gap above and below; an explicit `height` in the options
  // still wins.
  const piece = node("TextInput", {
    name,
    ...FIELD,
    fontSize: fontSize.body,
    color: color.text,
    promptColor: color.muted,
    valign: lines ? "top" : "middle",
    ...(lines && { multiline: true, wordWrap: true, height: lines * lineHeight + 2 * space.gap }),
    ...options,
  });
  const vertical = lines ? space.gap : 0;
  // Written after the options are merged, so it replaces any padding already in the props.
  const props = { ...piece.props, padding: [vertical, space.gap, vertical, space.gap] };
  return withTexts({ ...piece, props, elastic: true }, { prompt: promptKey });
}

export function dropDown(name: string, options: Own<ComboBoxProps> = {}): Piece {
  const look = {
    ...FIELD,
    labelSize: fontSize.body,
    labelColor: color.text,
    labelAlign: "left",
    labelPadding: [0, 48, 0, space.gap],
    visibleNum: 6,
    itemHeight: space.row,
    itemColor: color.text,
    itemFill: color.card,
    selectedItemFill: color.highlight,
  };
  // The caret ends 16 + 24 = 40 from the right edge, within the 48 that `labelPadding` keeps free
  // of text.
  const caret = glyph("caret-down", { size: 24, tint: color.muted, at: { right: 16, centerY: 0 } });
  return { ...node("ComboBox", { name, ...look, ...options }, [caret]), elastic: true };
}

export interface BarOptions extends Options {
  tone?: Tone;
  /** 0 to 1. */
  value?: number;
}

/** The coloured part is the child "bar", whose `fill` code may change. */
export function progressBar(name: string | undefined, options: BarOptions = {}): Piece {
  const { tone = "action", height = 14, ...rest } = options;
  // The track and its bar share one height, so their round ends match: the default 14 gives a
  // radius of 7.
  const round = { height, radius: height / 2 };
  const bar = node("Sprite", {
    name: "bar",
    ...round,
    fill: tone === "accent" ? color.accent : TONES[tone],
    at: { left: 0, right: 0 },
  });
  const track = { name, ...round, fill: color.track, value: 0, ...rest };
  return { ...node("ProgressBar", track, [inner(bar)]), elastic: true };
}

/** The thumb overhangs the ends of the track, which the margin makes room for. */
export function slider(name: string, options: Own<SliderProps> = {}): Piece {
  const round = { height: 14, radius: 7 };
  const bar = node("Sprite", {
    name: "bar",
    ...round,
    fill: color.accent,
    at: { left: 0, right: 0 },
  });
  const thumb = image("thumb", { skin: "ui/kit/thumb.png", size: 48, at: { left: 0, centerY: 0 } });
  // The thumb, 48 high on a track of 14, stands out (48 - 14) / 2 = 17 above and below. Changing
  // either size means checking this margin.
  const track = { name, ...round, fill: color.track, margin: [25, 20] as const, ...options };
  return { ...node("HSlider", track, [inner(bar), inner(thumb)]), elastic: true };
}
