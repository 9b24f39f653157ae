/*
 * Walks a scene's tree and gives sample content to controls that are still empty, keeping most
 * values that the scene sets itself. Lists are the exception to the walk: they get items and a
 * render handler, which calls back into the walk for each cell, so lists within cells are filled
 * the same way.
 */
import {
  Button,
  ButtonGroup,
  HSlider,
  Label,
  List,
  ProgressBar,
  type Sprite,
  TextInput,
} from "../../src/engine";
import { UList, UListPanel } from "../../src/ui_ext";

const ITEMS = 16;
const STARS = 4;
const PICTURE_FILL = "#8896B055";

/** How many templates each list has, by its name. */
export type TemplateCounts = ReadonlyMap<string, number>;

/** "lb_team_name" shows as "team name". */
function wording(name: string): string {
  // Only the first lowercase prefix goes, so a name without an underscore stays whole.
  return name.replace(/^[a-z]+_/, "").replaceAll("_", " ");
}

function fillList(list: List | UListPanel, counts: TemplateCounts): void {
  const templates = counts.get(list.name) ?? 1;
  list.renderHandler = (cell) => {
    for (const child of cell.children) showPlaceholders(child, counts);
  };
  // A list that ignores the mouse is taken for a row of stars and gets 4 items instead of 16.
  const holdsStars = list.mouseEnabled === false;
  for (let index = 0; index < (holdsStars ? STARS : ITEMS); index++) {
    // The items take the templates in turn: with 3 templates they use 0, 1, 2, 0 and so on, so
    // that each is seen.
    if (list instanceof UList || list instanceof UListPanel) list.addItem({}, index % templates);
    else list.addItem({});
  }
}

/** Puts something into every control that the game's code would fill. */
export function showPlaceholders(node: Sprite, counts: TemplateCounts): void {
  if (node instanceof List || node instanceof UListPanel) {
    // A list that has a handler is left alone, which also keeps a second visit from adding the
    // items again.
    if (!node.renderHandler) fillList(node, counts);
    return;
  }
  const isBare = node.children.length === 0;
  if (node instanceof Label) {
    if (!(node instanceof TextInput)) node.text ||= wording(node.name);
  } else if (node instanceof Button) {
    // A button with a label among its children gets its caption when the walk reaches that label,
    // so setting both would show two.
    const hasCaption = node.children.some((child) => child instanceof Label);
    if (node.labelBold && !hasCaption) node.label ||= wording(node.name);
  } else if (node instanceof ButtonGroup) {
    // No selection, -1, becomes the first button. A selection that is already there stays.
    node.selectedIndex = Math.max(0, node.selectedIndex);
  } else if (node instanceof ProgressBar) {
    // A value of 0 counts as empty here.
    node.value ||= 0.6;
  } else if (node instanceof HSlider) {
    node.value = (node.min + node.max) / 2;
  } else if (isBare && node.name && !node.skin && !node.fill) {
    markPicture(node);
  }
  for (const child of [...node.children]) showPlaceholders(child, counts);
}

/** Of the layers of a logo or a face, only the first is marked. */
function markPicture(node: Sprite): void {
  // Siblings are visited in order, so the first layer is already filled when a second one at the
  // same x and y is checked, and the second stays unmarked.
  const isLayer = node.parent?.children.some(
    (other) => other.fill === PICTURE_FILL && other.x === node.x && other.y === node.y,
  );
  if (!isLayer) Object.assign(node, { fill: PICTURE_FILL, radius: 8 });
}
