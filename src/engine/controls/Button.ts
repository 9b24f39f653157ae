/*
 * Shows a skin with an optional text on top, and updates them when a watched property changes.
 * Changes to the text's properties lead to `showLabel`; changes of state lead to `showState`,
 * which refreshes the skin, the text and the children that stand for a state. A click goes through
 * the same path, by setting `selected`.
 */
import { Sprite } from "../display/Sprite";
import { watch } from "../display/watch";
import type { Align } from "../scene/sceneData";
import type { Insets } from "../Texture";
import { DEFAULT_FONT } from "../text/fonts";
import { Label } from "../text/Label";

/** Sends "change" when a tap toggles it. The properties are described with `ButtonProps`. */
export class Button extends Sprite {
  /**
   * `declare` creates no field on the instance; the defaults are those given to `watch` below.
   */
  declare label: string;
  declare labelFont: string;
  declare labelSize: number;
  declare labelBold: boolean;
  declare labelColor: string;
  declare labelAlign: Align;
  declare labelPadding: Insets;
  declare selectedSkin: string;
  declare selectedLabelColor: string;
  declare selected: boolean;

  static {
    const face = { labelFont: DEFAULT_FONT, labelSize: 24, labelBold: false };
    const colors = { labelColor: "#FFFFFF", selectedLabelColor: "" };
    watch(Button, { label: "", ...face, ...colors }, (it) => it.showLabel());
    watch(Button, { labelAlign: "center", labelPadding: [0, 8, 0, 8] }, (it) => it.showLabel());
    watch(Button, { selected: false, selectedSkin: "" }, (it) => it.showState());
  }

  toggle = false;
  /** Must be set before `label`. */
  labelOverflow: Label["overflow"] = "visible";
  /**
   * Stays undefined until there is a text to show.
   */
  private caption: Label | undefined;

  constructor() {
    super();
    this.on("click", this, this.onClick);
  }

  override onBuilt(): void {
    this.showState();
  }

  protected onClick(): void {
    if (!this.toggle) return;
    // Changed before the event is sent, so listeners read the new state.
    this.selected = !this.selected;
    this.emit("change");
  }

  protected override currentSkin(): string {
    // An empty `selectedSkin` falls back to the normal skin.
    return (this.selected && this.selectedSkin) || this.skin;
  }

  private showState(): void {
    this.showSkin();
    this.showLabel();
    for (const child of this.children) {
      // Children with other names keep their visibility.
      if (child.name === "selected") child.visible = this.selected;
      if (child.name === "idle") child.visible = !this.selected;
    }
  }

  private showLabel(): void {
    // A button without text gets no label object. Once there is one, an empty text must still
    // reach it to replace the old text.
    if (!this.caption && this.label === "") return;
    this.caption ??= this.addChild(
      Object.assign(new Label(), { left: 0, right: 0, top: 0, bottom: 0, zOrder: 1 }),
    );
    Object.assign(this.caption, {
      text: this.label,
      font: this.labelFont,
      fontSize: this.labelSize,
      bold: this.labelBold,
      color: (this.selected && this.selectedLabelColor) || this.labelColor,
      align: this.labelAlign,
      valign: "middle",
      padding: this.labelPadding,
      overflow: this.labelOverflow,
    });
  }
}
