export const DEFAULT_FONT = "Barlow";

const FALLBACKS = '"PingFang SC", "Noto Sans CJK SC", "Microsoft YaHei", sans-serif';
const FIGURE = /\d/;

/** The width of a text in a CSS font. */
export type MeasureText = (font: string, text: string) => number;

let measure: MeasureText = () => {
  throw new Error("The display has not been started");
};
let preferredFamily: string | undefined;
/** Measured widths. Fewer are kept for texts with digits, as countdowns keep making new ones. */
const words = { widths: new Map<string, number>(), limit: 10_000 };
const figures = { widths: new Map<string, number>(), limit: 1000 };

/** Rises whenever texts would measure differently, so that labels lay themselves out again. */
export const fonts = { revision: 0 };

export function setTextMeasurer(measurer: MeasureText): void {
  measure = measurer;
  setApplicationFont(undefined);
}

/** Puts a font family before every label's own. */
export function setApplicationFont(family: string | undefined): void {
  preferredFamily = family;
  forgetMeasurements();
}

/** To be called when a font has arrived. */
export function forgetMeasurements(): void {
  for (const { widths } of [words, figures]) widths.clear();
  fonts.revision++;
}

export function cssFont(family: string, size: number, bold: boolean, italic: boolean): string {
  const families = `${preferredFamily ? `"${preferredFamily}", ` : ""}"${family}", ${FALLBACKS}`;
  return `${italic ? "italic " : ""}${bold ? 700 : 500} ${size}px ${families}`;
}

export function measureText(font: string, text: string): number {
  const { widths, limit } = FIGURE.test(text) ? figures : words;
  const key = `${font}\n${text}`;
  let width = widths.get(key);
  if (width === undefined) {
    const [oldest] = widths.size < limit ? [] : widths.keys();
    if (oldest) widths.delete(oldest);
    width = measure(font, text);
    widths.set(key, width);
  }
  return width;
}
