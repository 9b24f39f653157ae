// What the user can see. Nothing here needs Node, so a page in a browser can use it too.

import { Button, ComboBox, Label, loader, type Sprite, stage, TextInput } from "../../src/engine";
import { EStageOrder } from "../../src/game/EStageOrder";
import { EIcon } from "../../src/game/GameEnum";
import { g_game } from "../../src/game/globals";
import { TIP_LAYER } from "../../src/game/manager/MessageTipManager";
import { URichLabel } from "../../src/ui_ext";
import { parseMarkup } from "../../src/ui_ext/markup";
import { LITERAL_MARK } from "../../src/utils/literal";

/** What is left when a value or an argument never reached a text. */
const BROKEN_TEXT = /\bundefined\b|\bNaN\b|\[object |\{\d\}/;

export interface ShownBox {
  /** Whether it is the system box, which lies above the waiting mask. */
  system: boolean;
  title: string;
  content: string;
  /** The labels, from left to right. */
  buttons: string[];
}

function isOpaque(node: Sprite): boolean {
  return node.visible && node.alpha > 0;
}

/** On the stage and not hidden. It may still be covered, or scrolled out of view. */
export function isShown(node: Sprite): boolean {
  return node === stage || (isOpaque(node) && node.parent !== undefined && isShown(node.parent));
}

/** The node and all below it that is not hidden, from back to front. */
export function shownNodes(root: Sprite = stage): Sprite[] {
  // Every tap of every test runs this, so it fills a single list to be fast.
  const nodes: Sprite[] = [];
  const gather = (node: Sprite) => {
    if (!isOpaque(node)) return;
    nodes.push(node);
    for (const child of node.children) gather(child);
  };
  gather(root);
  return nodes;
}

function labels(root?: Sprite): Label[] {
  return shownNodes(root).filter((node) => node instanceof Label);
}

/** The text without markup, with the pictures inside it by name: "<Gold>80K <Diamond>50". */
function read(label: Label): string {
  if (label instanceof URichLabel)
    return parseMarkup(label.text)
      .map(({ image, text }) => (image ? `<${nameOf(image)}>` : text))
      .join("");
  const text = label instanceof TextInput ? label.text : label.plainText;
  return text.replaceAll(LITERAL_MARK, "");
}

function nameOf(image: string): string {
  const path = URichLabel.ImageNameFilter?.(image) ?? image;
  const icon = Object.entries(EIcon).find(([, file]) => file === path);
  return icon?.[0] ?? path.replace(/.*\/|\.\w+$/g, "");
}

/** Every text that is not empty, without markup. */
export function shownTexts(root?: Sprite): string[] {
  return labels(root).map(read).filter(Boolean);
}

/** The texts of a control and of its children, joined by blanks. */
export function textOf(node: Sprite): string {
  return shownTexts(node).join(" ");
}

/** The path of each picture, those inside rich texts included. */
export function shownImages(root?: Sprite): string[] {
  return shownNodes(root).flatMap((node) => [...(node.skin ? [node.skin] : []), ...inlined(node)]);
}

function inlined(node: Sprite): string[] {
  if (!(node instanceof URichLabel && node.text.includes("#"))) return [];
  return parseMarkup(node.text).flatMap(({ image }) =>
    image ? (URichLabel.ImageNameFilter?.(image) ?? image) : [],
  );
}

export function pathOf(node: Sprite): string {
  const above = node.parent && node.parent !== stage ? pathOf(node.parent) : "";
  return [above, node.name].filter(Boolean).join("/");
}

/** In the order of their registration. */
export function openScreens(): string[] {
  return g_game.ui.screens.filter((screen) => screen.IsOpen()).map(({ name }) => name);
}

/** The scenes on the stage, from back to front: the names that paths begin with. */
export function shownScenes(): string[] {
  return stage.children.filter((node) => "members" in node && isOpaque(node)).map(pathOf);
}

/** The scene of the message box in front. */
export function frontBox(): Sprite | undefined {
  const orders = [EStageOrder.MessageBox, EStageOrder.SystemMessageBox];
  return stage.children.findLast(
    ({ name, zOrder }) => name.startsWith("messagebox_") && orders.includes(zOrder),
  );
}

export function shownBox(): ShownBox | undefined {
  const box = frontBox();
  if (!box) return undefined;
  const nodes = shownNodes(box);
  const text = (name: string) => nodes.flatMap((it) => (it.name === name ? textOf(it) : [])).join();
  return {
    system: box.zOrder === EStageOrder.SystemMessageBox,
    title: text("rlb_title"),
    content: text("rlb_content"),
    buttons: nodes.filter((node) => node instanceof Button).map(textOf),
  };
}

/** The labels of the tips that are floating up, oldest first. */
export function floatingTips(): Label[] {
  const layer = stage.getChildByName(TIP_LAYER);
  return layer ? labels(layer) : [];
}

/**
 * Whether anything but the node itself listens to taps on it. Something around it may do so in its
 * place, such as a row with a button.
 */
function isHeard(node: Sprite): boolean {
  const listeners: Map<string, { owner: unknown }[]> = Reflect.get(node, "listeners") ?? new Map();
  const taps = ["click", "press", "change"].flatMap((type) => listeners.get(type) ?? []);
  const { parent } = node;
  return taps.some(({ owner }) => owner !== node) || (parent !== undefined && isHeard(parent));
}

/** Whether a tap on the button does nothing. A drop-down opens by itself. */
function isDead(node: Sprite): boolean {
  const isButton = node instanceof Button && !(node instanceof ComboBox);
  return isButton && !node.disabled && !isHeard(node);
}

/**
 * Texts with a hole in them, pictures that a rich text names but the content lacks, and buttons that
 * do nothing.
 */
export function shownFaults(): string[] {
  const shown = labels();
  const broken = shown.filter(({ text }) => BROKEN_TEXT.test(text));
  const missing = shown.flatMap(inlined).filter((image) => !loader.isBundled(image));
  return [
    ...broken.map((label) => `Broken text at ${pathOf(label)}: ${label.text}`),
    ...missing.map((image) => `Missing image: ${image}`),
    ...shownNodes()
      .filter(isDead)
      .map((button) => `Dead button: ${pathOf(button)}`),
  ];
}

/** The labels whose text passes their bounds even after shrinking. */
export function overflowingTexts(root?: Sprite): string[] {
  return labels(root)
    .filter((label) => label.overflows)
    .map((label) => `${pathOf(label)}: ${read(label)}`);
}
