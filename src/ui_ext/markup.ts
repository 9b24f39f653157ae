import type { TextSpan } from "../engine";
import { LITERAL_MARK } from "../utils/literal";

type Style = Omit<TextSpan, "text" | "image">;

/** Tags never contain the mark that `literal` inserts, so a text marked by it cannot form one. */
const TAG = new RegExp(`\\[([^\\]\\n${LITERAL_MARK}]+)\\]|#p([^\\n${LITERAL_MARK}]*?)p#`, "g");
const LINE_BREAK = /\r\n|(\\r)?\\n/g;

const STYLE_TAGS = new Map<string, Style>([
  ["b", { bold: true }],
  ["/b", { bold: false }],
  ["u", { underline: true }],
  ["/u", { underline: false }],
  ["i", { italic: true }],
  ["/i", { italic: false }],
  ["-", { color: undefined }],
  // Texts may hold these tags. They change nothing, but must not be read as colors.
  ["s", {}],
  ["/s", {}],
  ["c", {}],
  ["/c", {}],
]);

/**
 * Reads "[b]", "[u]" and "[i]" with their closing tags, "[RRGGBB]" or "[RRGGBBAA]" up to "[-]",
 * and "#p" image name "p#". Italic text is bold too, and stays bold until "[/b]".
 */
export function parseMarkup(markup: string): TextSpan[] {
  const source = markup.replace(LINE_BREAK, "\n");
  const spans: TextSpan[] = [];
  const style: Style = {};
  let position = 0;
  const takeText = (end: number) => {
    const text = source.slice(position, end).replaceAll(LITERAL_MARK, "");
    if (text === "") return;
    if (style.italic) style.bold = true;
    spans.push({ ...style, text });
  };

  for (const { 0: whole, 1: tag, 2: image, index } of source.matchAll(TAG)) {
    takeText(index);
    position = index + whole.length;
    if (tag) Object.assign(style, STYLE_TAGS.get(tag.toLowerCase()) ?? colorOf(tag));
    else if (image) spans.push({ text: "", image });
  }
  takeText(source.length);
  return spans;
}

/**
 * Reads a color tag. Unless it has six characters, it is read as one hexadecimal number. A word
 * such as "Vip" then gives 0, which makes the text transparent.
 */
function colorOf(tag: string): Style {
  if (tag.length === 6) return /^[\da-f]+$/i.test(tag) ? { color: `#${tag}` } : {};
  const rgba = Number.parseInt(tag, 16) >>> 0;
  return { color: `#${rgba.toString(16).toUpperCase().padStart(8, "0")}` };
}
