import { closeButton, TAB_HEIGHT } from "./buttons";
import { column, row } from "./layout";
import { backdrop } from "./pictures";
import {
  type BoxOptions,
  CENTER,
  type Children,
  node,
  type Piece,
  type SceneSource,
} from "./piece";
import { label } from "./text";
import { color, radius, space, stageSize } from "./theme";

export interface RootOptions extends BoxOptions {
  kind?: SceneSource["type"];
}

function root(type: SceneSource["type"], options: BoxOptions, children: Children): SceneSource {
  return { ...node(type, { ...stageSize, ...options }, children), type };
}

/** A window's scene: it dims and blocks whatever lies beneath. */
export function dialog(
  content: Piece | Children,
  { kind = "Dialog", ...options }: RootOptions = {},
): SceneSource {
  return root(kind, { fill: color.dim, mouseEnabled: true, ...options }, [content]);
}

/** A dialog that neither dims nor blocks: a tip, a pointer, a layer over another scene. */
export function overlay(content: Piece | Children, options: BoxOptions = {}): SceneSource {
  return root("Dialog", { mouseThrough: true, ...options }, [content]);
}

/** A part of a screen, such as a bar. */
export function view(children: Children, options: BoxOptions = {}): SceneSource {
  return root("View", { mouseThrough: true, ...options }, children);
}

export interface ScreenOptions extends RootOptions {
  /** The name of the arena picture behind it; false for none. */
  backdrop?: string | false;
}

/** A column that covers the stage. On a taller stage, whatever has `grow` takes the extra height. */
export function fullScreen(children: Children, options: ScreenOptions = {}): SceneSource {
  const { kind = "Dialog", backdrop: name, ...rest } = options;
  const ground = { fill: color.backdropTop, mouseEnabled: true, ...rest };
  return root(kind, ground, [name !== false && backdrop(name), children]);
}

export const HEAD_HEIGHT = 80;

export const LARGE_WINDOW = { width: 688, height: 1152 } as const;

const SMALL_WINDOW_WIDTH = 624;

export interface WindowOptions extends BoxOptions {
  /** The name of the title's label, for code that sets it. */
  title?: string;
  /** The language key of a fixed title. */
  titleKey?: string;
  /** Pieces that stand in the place of a title. */
  heading?: Children;
  /** The name of the close button, "btn_close" unless given; false for none. */
  close?: string | false;
  /** Pieces in the head, left of the close button. */
  tools?: Children;
}

function head({ title, titleKey, heading, close, tools = [] }: WindowOptions): Piece {
  const corners = [radius.card, radius.card, 0, 0] as const;
  const bar = { height: HEAD_HEIGHT, padding: [0, space.margin] as const, radius: corners };
  return row({ ...bar, fill: color.head }, [
    heading ?? label(title, { key: titleKey, role: "title", tone: "light", caps: true }),
    tools,
    close !== false && closeButton(close),
  ]);
}

function frame(options: WindowOptions, body: BoxOptions, children: Children): Piece {
  const { title, titleKey, heading, close, tools, padding, gap, items, justify, fill, ...rest } =
    options;
  const flow = { padding: padding ?? body.padding, gap: gap ?? body.gap, items, justify };
  // The white begins under the head, so that no light fringe shows around the navy corners.
  const sheet = { fill: fill ?? color.card, radius: [0, 0, radius.card, radius.card] as const };
  const grow = rest.height === undefined ? undefined : 1;
  return column({ at: CENTER, mouseEnabled: true, ...rest }, [
    head({ title, titleKey, heading, close, tools }),
    column({ ...sheet, ...flow, grow }, children),
  ]);
}

/** As tall as its children, which lie in a padded column. */
export function smallWindow(options: WindowOptions, children: Children): Piece {
  const body = { padding: space.margin, gap: space.gap };
  return frame({ width: SMALL_WINDOW_WIDTH, ...options }, body, children);
}

/** Nearly the whole stage. Its children run edge to edge: wrap loose ones in a `section`. */
export function largeWindow(options: WindowOptions, children: Children = []): Piece {
  return frame({ ...LARGE_WINDOW, ...options }, {}, children);
}

export interface PageOptions extends BoxOptions {
  /** The height of what the window shows under its head: by default, a tab bar. */
  above?: number;
  /** The height of what the window shows at its foot. */
  below?: number;
}

/** A scene that fills the body of another scene's `largeWindow` and leaves its controls usable. */
export function tabPage(options: PageOptions, children: Children): SceneSource {
  const { above = TAB_HEIGHT, below = 0, ...rest } = options;
  const top = HEAD_HEIGHT + above;
  const size = { width: LARGE_WINDOW.width, height: LARGE_WINDOW.height - top - below };
  const at = { centerX: 0, centerY: (top - below) / 2 };
  const foot = below === 0 ? radius.card : 0;
  return overlay(
    column({ ...size, at, radius: [0, 0, foot, foot], mouseThrough: true, ...rest }, children),
  );
}

/** A white card under a navy head with a title and whatever `tools` holds. */
export function titledCard(
  options: Omit<WindowOptions, "close" | "heading">,
  children: Children,
): Piece {
  const { title, titleKey, tools = [], padding, gap, ...rest } = options;
  const bar = { height: space.row, padding: [0, space.margin] as const, fill: color.head };
  const grow = rest.height === undefined && rest.grow === undefined ? undefined : 1;
  const sheet = { fill: color.card, radius: [0, 0, radius.card, radius.card] as const };
  return column(rest, [
    row({ ...bar, radius: [radius.card, radius.card, 0, 0] }, [
      label(title, { key: titleKey, role: "heading", tone: "light", caps: true }),
      tools,
    ]),
    column({ ...sheet, padding, gap, grow }, children),
  ]);
}

/** A small navy card for an explanation that pops up over a window. Taps do not pass through it. */
export function tipCard(options: BoxOptions, children: Children): Piece {
  const look = { fill: color.head, radius: radius.card, borderColor: color.muted, borderWidth: 2 };
  return column(
    {
      width: 560,
      padding: space.margin,
      gap: space.tight,
      mouseEnabled: true,
      ...look,
      ...options,
    },
    children,
  );
}
