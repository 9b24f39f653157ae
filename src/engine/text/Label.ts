/*
 * Turns a label's text and style into placed runs, and keeps the result until something changes.
 * Setting a watched property or resizing only drops the layout; the next read of `layout` builds
 * it again. That takes the spans, breaks them into lines at smaller and smaller sizes until they
 * fit the width, cuts what is left over if `overflow` is "hidden", and aligns the lines within the
 * padding. Subclasses change what is shown by overriding `spans`.
 */
import type { Point } from "../display/geometry";
import { Sprite } from "../display/Sprite";
import { watch } from "../display/watch";
import type { Align, VerticalAlign } from "../scene/sceneData";
import { loader } from "../services";
import type { Insets } from "../Texture";
import { DEFAULT_FONT, fonts } from "./fonts";
import { breakLines, ellipsize, type TextLine, type TextRun, type TextSpan } from "./layoutText";

export interface TextLayout {
  /** The pieces to draw, each with its top left corner in the label. */
  runs: (TextRun & { y: number })[];
  /** The size that the text is drawn at, after shrinking. */
  fontSize: number;
  /**
   * The widest line after any cutting, without the padding.
   */
  width: number;
  height: number;
  lineCount: number;
}

const SHRINK_STEP = 2;
/** Allowed excess in pixels, since a word alone measures slightly differently than in its line. */
const SLACK = 1;
/**
 * The share of the free room that goes before the text. If the text is larger than the label, that
 * room is negative, so centred text sticks out equally on both sides.
 */
const ALIGNMENT = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 };

/** Text that shrinks to fit its width. The properties are described with `LabelProps`. */
export class Label extends Sprite {
  /**
   * These declarations only give types. The default values come from the `watch` calls below.
   */
  declare text: string;
  declare font: string;
  declare fontSize: number;
  /** A text wider than the label shrinks until it fits, but never below this size. */
  declare minFontSize: number;
  declare bold: boolean;
  declare italic: boolean;
  declare underline: boolean;
  declare caps: boolean;
  declare color: string;
  declare align: Align;
  declare valign: VerticalAlign;
  declare wordWrap: boolean;
  declare leading: number;
  declare lineGap: number;
  declare padding: Insets;
  declare stroke: number;
  declare strokeColor: string;
  declare overflow: "visible" | "hidden";

  static {
    const face = { font: DEFAULT_FONT, fontSize: 24, minFontSize: 14, bold: false, italic: false };
    const ink = { color: "#000000", underline: false, stroke: 0, strokeColor: "#000000" };
    watch(Label, { text: "", wordWrap: false, leading: 8, lineGap: 0, ...face, ...ink }, (it) =>
      it.retypeset(),
    );
    watch(
      Label,
      { align: "left", valign: "top", padding: [0, 0, 0, 0], overflow: "visible", caps: false },
      (it) => it.retypeset(),
    );
  }

  private typeset: TextLayout | undefined;
  /**
   * The value of `fonts.revision` when `typeset` was made. A newly arrived font changes widths
   * without changing a property of the label, so the getter must compare the two.
   */
  private typesetFor = 0;

  get layout(): TextLayout {
    if (!this.typeset || this.typesetFor !== fonts.revision) {
      this.typeset = this.layOut();
      this.typesetFor = fonts.revision;
    }
    return this.typeset;
  }

  get textWidth(): number {
    return this.layout.width;
  }

  get textHeight(): number {
    return this.layout.height;
  }

  /** The text without any markup. */
  get plainText(): string {
    return this.spans()
      .map((span) => (span.image ? "" : span.text))
      .join("");
  }

  /** Whether the text, even after shrinking, is too wide or has too many lines for the label. */
  get overflows(): boolean {
    const { width, height, lineCount } = this.layout;
    const room = this.room();
    // A single line does not count as too tall, whatever its height.
    return width > room.x + SLACK || (lineCount > 1 && height > room.y + SLACK);
  }

  /** The styled pieces of the text. */
  protected spans(): readonly TextSpan[] {
    return [{ text: this.text }];
  }

  protected retypeset(): void {
    this.typeset = undefined;
    this.invalidate({ isDetail: true });
  }

  protected override hasInk(): boolean {
    return true;
  }

  protected override naturalSize(): Point {
    const [top, right, bottom, left] = this.padding;
    // Adds the padding that `room` takes off. The layout must go by the given size alone, or the
    // two would depend on each other.
    return { x: this.textWidth + left + right, y: this.textHeight + top + bottom };
  }

  protected override resized(): void {
    // Wrapping, shrinking and alignment all depend on the size, so the old layout must be gone
    // before `super` can read it.
    this.typeset = undefined;
    super.resized();
  }

  private room(): Point {
    const [top, right, bottom, left] = this.padding;
    // A size of 0 counts as not given. Infinite room means that nothing wraps, shrinks or is cut
    // in that direction.
    return {
      x: this.givenWidth ? this.givenWidth - left - right : Number.POSITIVE_INFINITY,
      y: this.givenHeight ? this.givenHeight - top - bottom : Number.POSITIVE_INFINITY,
    };
  }

  private layOut(): TextLayout {
    const room = this.room();
    const { fontSize, lines: allLines } = this.shrinkToFit(room.x);
    const gap = this.lineGap + this.leading;
    const step = fontSize + gap;
    // The last line has no gap below it, so n lines need n * step - gap. At size 20 with a gap of
    // 8, a height of 60 gives 68 / 28, hence two lines.
    const lines =
      this.overflow === "hidden" ? cut(allLines, room.x, (room.y + gap) / step) : allLines;
    const width = widest(lines);
    const height = lines.length * step - gap;

    const [top, , , left] = this.padding;
    // Without a given width, shorter lines are aligned against the widest one.
    const boxWidth = Number.isFinite(room.x) ? room.x : width;
    const firstY = top + (Number.isFinite(room.y) ? (room.y - height) * ALIGNMENT[this.valign] : 0);
    const runs = lines.flatMap((line, index) => {
      const x = left + (boxWidth - line.width) * ALIGNMENT[this.align];
      return line.runs.map((run) => ({ ...run, x: x + run.x, y: firstY + index * step }));
    });
    // Goes through the runs left after cutting, so an image that was cut away is not fetched.
    for (const { image } of runs) if (image) this.fetchImage(image);
    return { runs, fontSize, width, height, lineCount: lines.length };
  }

  private shrinkToFit(width: number): { fontSize: number; lines: TextLine[] } {
    const { font, color, bold, italic, underline, minFontSize } = this;
    // Capitals must be in place before measuring, since their widths differ. `text` and
    // `plainText` keep the original letters.
    const spans = this.caps
      ? this.spans().map((span) => ({ ...span, text: span.text.toUpperCase() }))
      : this.spans();
    const wrapAt = this.wordWrap ? width : Number.POSITIVE_INFINITY;
    let { fontSize } = this;
    // Lines are broken anew at each size, as widths change with it. From 24 the sizes go 22, 20
    // and so on to 14, where the loop ends even if the text is still too wide. Height plays no
    // part, so wrapped text with too many lines does not shrink.
    for (;;) {
      const lines = breakLines(spans, { font, fontSize, color, bold, italic, underline }, wrapAt);
      if (widest(lines) <= width + SLACK || fontSize <= minFontSize) return { fontSize, lines };
      fontSize = Math.max(minFontSize, fontSize - SHRINK_STEP);
    }
  }

  private fetchImage(path: string): void {
    if (loader.getTexture(path)) return;
    const { text } = this;
    const isWanted = () => !this.destroyed && this.text === text;
    // The layout can stay, because the room for an image depends on the font size and not on the
    // picture. Once the text has changed, the image is no longer wanted.
    loader.loadWhile(path, "image", isWanted, () => this.invalidate());
  }
}

function widest(lines: readonly TextLine[]): number {
  return lines.reduce((width, line) => Math.max(width, line.width), 0);
}

function cut(lines: TextLine[], width: number, lineRoom: number): TextLine[] {
  // At least one line stays, even in a label lower than its text.
  const kept = lines.slice(0, Math.max(1, Math.floor(lineRoom)));
  // Set only if lines were dropped. That line then gets an ellipsis even though it fits, to show
  // that text is missing.
  const last = kept.length < lines.length ? kept.at(-1) : undefined;
  return kept.map((line) =>
    line === last || line.width > width + SLACK ? ellipsize(line, width) : line,
  );
}
