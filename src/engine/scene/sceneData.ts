import type { Insets } from "../Texture";

/**
 * The scene file format. The members of the interfaces named `…Props` below are also properties of
 * the built node, which code can read and write. Colors are "#RRGGBB" or "#RRGGBBAA".
 */
export interface SceneData extends NodeData {
  type: "Scene" | "View" | "Dialog";
  /** Images to load before the scene is built. */
  images: string[];
}

export interface NodeData {
  /** A name in the class registry. */
  type: string;
  props?: object;
  /** Makes the node a member of its scene or its list cell, under its name. */
  member?: boolean;
  /** Language keys of the properties that hold fixed texts, such as `{ text: "common_ok" }`. */
  texts?: Record<string, string>;
  children?: NodeData[];
  /** A list's cell layouts, assigned to its `itemRender` one after another. */
  templates?: NodeData[];
  /** Plain records attached to the node, each under a name such as "UAnimation". */
  components?: Record<string, object>;
}

/** Top left, top right, bottom right and bottom left. */
export type Corners = readonly [number, number, number, number];

/** `Sprite`, `Box`, `Image` and the roots of scenes. */
export interface SpriteProps {
  name?: string;
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  /**
   * Distances from the parent's edges or center. They are kept when the node or its parent is
   * resized.
   */
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  centerX?: number;
  centerY?: number;
  scaleX?: number;
  scaleY?: number;
  pivotX?: number;
  pivotY?: number;
  /** Degrees, clockwise. */
  rotation?: number;
  alpha?: number;
  visible?: boolean;
  zOrder?: number;
  /** An image path. It is stretched to the node's size, as nine slices if the art has a grid. */
  skin?: string;
  /** Multiplies all that the node itself draws, and leaves its children alone. */
  tint?: string;
  /** A flat background, beneath the skin. */
  fill?: string;
  radius?: number | Corners;
  borderColor?: string;
  borderWidth?: number;
  /** Cuts children off at the node's bounds. */
  clip?: boolean;
  gray?: boolean;
  /** Gray and deaf to taps. */
  disabled?: boolean;
  /**
   * True takes all taps, false lets them pass through the whole subtree. If unset, the node takes
   * taps when it listens for them.
   */
  mouseEnabled?: boolean;
  /** Only the children take taps. */
  mouseThrough?: boolean;
}

export type Align = "left" | "center" | "right";
export type VerticalAlign = "top" | "middle" | "bottom";

/** `Label` and the rich label. */
export interface LabelProps extends SpriteProps {
  text?: string;
  /** "Barlow" (the default) or "Barlow Condensed". */
  font?: string;
  fontSize?: number;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  /** Draws the text in capitals. */
  caps?: boolean;
  color?: string;
  align?: Align;
  valign?: VerticalAlign;
  wordWrap?: boolean;
  leading?: number;
  /** More space between the lines, added to `leading`. */
  lineGap?: number;
  padding?: Insets;
  stroke?: number;
  strokeColor?: string;
  /** "hidden" cuts a text that does not fit, and ends it with an ellipsis. */
  overflow?: "visible" | "hidden";
}

export interface TextInputProps extends LabelProps {
  prompt?: string;
  promptColor?: string;
  maxChars?: number;
  type?: "text" | "password" | "number";
  /** The characters allowed, as the inside of a regular-expression class, such as "0-9X". */
  restrict?: string;
  multiline?: boolean;
  editable?: boolean;
  /** The name of the scene's button that Enter taps: "btn_ok" unless given, none when empty. */
  confirmButton?: string;
  /** Keeps blanks at the end of the text, as in a message. Other fields cut them off. */
  keepsBlanks?: boolean;
}

/**
 * A child named "selected" shows only while the button is selected, and one named "idle" only
 * while it is not.
 */
export interface ButtonProps extends SpriteProps {
  label?: string;
  labelFont?: string;
  labelSize?: number;
  labelBold?: boolean;
  labelColor?: string;
  labelAlign?: Align;
  labelPadding?: Insets;
  selectedSkin?: string;
  selectedLabelColor?: string;
  /** A tap flips `selected`, which makes the button a check box or a switch. */
  toggle?: boolean;
  selected?: boolean;
}

/** `HSlider`. The child "bar" is resized to the value and the child "thumb" centered on it. */
export interface SliderProps extends SpriteProps {
  min?: number;
  max?: number;
  tick?: number;
  value?: number;
  /** When false, a tap does nothing and a drag moves the thumb on from where it is. */
  jumpsToTap?: boolean;
}

/** A button that shows the chosen label and drops down a list of all labels. */
export interface ComboBoxProps extends ButtonProps {
  labels?: string[];
  selectedIndex?: number;
  visibleNum?: number;
  itemHeight?: number;
  itemColor?: string;
  itemFill?: string;
  selectedItemFill?: string;
}

/** `Panel`, `UListPanel` and `UGridPanel`: children scroll inside the bounds. */
export interface PanelProps extends SpriteProps {
  scroll?: "vertical" | "horizontal" | "none";
}

/** `List` and `UList`: cells of one size, of which only those in view exist. */
export interface ListProps extends PanelProps {
  /** The columns of a list that doesn't scroll sideways; as many as fit if unset. */
  repeatX?: number;
  /** The rows of a list that scrolls sideways; as many as fit if unset. */
  repeatY?: number;
  spaceX?: number;
  spaceY?: number;
  selectEnable?: boolean;
  /** Shown in the middle while the list has no items. */
  emptyText?: string;
  emptyColor?: string;
  /** A picture above `emptyText`. */
  emptySkin?: string;
  /** A picture of 640 by 344 at the foot, shown while the items leave room for it. */
  footSkin?: string;
  /** The fill of every other line. */
  stripe?: string;
}
