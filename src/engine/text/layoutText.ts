import { cssFont, measureText } from "./fonts";

/** A stretch of text in one style, or an inline image. Unset styles are those of the label. */
export interface TextSpan {
  text: string;
  color?: string;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  image?: string;
}

export interface TextStyle {
  font: string;
  fontSize: number;
  color: string;
  bold: boolean;
  italic: boolean;
  underline: boolean;
}

/** A span, or the part of it that fell on one line, measured and placed in that line. */
export interface TextRun {
  text: string;
  font: string;
  color: string;
  underline: boolean;
  image?: string;
  x: number;
  width: number;
}

export interface TextLine {
  runs: TextRun[];
  width: number;
}

/** The width of an inline image and the small gap after it, as a multiple of the font size. */
const IMAGE_ADVANCE = 1.2;

/** A run of up to this many characters is measured as a whole, to include kerning. */
const LONG_RUN = 200;

const WIDE = "\\u2E80-\\u9FFF\\uF900-\\uFAFF\\uFF00-\\uFFEF";
const CLOSING = "，。、；：！？）】》」』”’…%,.;:!?)";
const OPENING = "（【《「『“‘";
const LETTER = `[^ \\n${WIDE}-]`;
/**
 * The pieces between which a line may break. Punctuation stays with the character beside it, and a
 * hyphen with the digit after it, as in a date.
 */
const WORD = new RegExp(
  `\\n| +|[${OPENING}]*(?:[${WIDE}]|${LETTER}+(?:-\\d${LETTER}*)*-?|-${LETTER}*)[${CLOSING}]*`,
  "gu",
);

/** A number right after an inline image. It stays on the image's line. */
const AMOUNT = new RegExp(`^\\d[\\w${CLOSING}]*`);

/** A number between two inline images. `breakLines` adds a space between it and the second. */
const AMOUNT_BETWEEN = /^ *\d[\w.]* $/;

/** What a reader takes for one character: a flag, a joined emoji, a letter with its accents. */
const CHARACTER = /\p{RI}{2}|.(?:\p{M}|\p{EMod}|\u200D.)*/gsu;

function charactersOf(text: string): string[] {
  return text.match(CHARACTER) ?? [];
}

/** Splits spans into lines: at line breaks, and wherever the next word would pass `maxWidth`. */
export function breakLines(
  spans: readonly TextSpan[],
  style: TextStyle,
  maxWidth: number,
): TextLine[] {
  const breaker = new LineBreaker(maxWidth);
  const pieces = Number.isFinite(maxWidth) ? WORD : /\n|[^\n]+/g;
  for (const [index, span] of spans.entries()) {
    const run: TextRun = {
      text: "",
      font: cssFont(
        style.font,
        style.fontSize,
        span.bold ?? style.bold,
        span.italic ?? style.italic,
      ),
      color: span.color ?? style.color,
      underline: span.underline ?? style.underline,
      x: 0,
      width: 0,
    };
    if (span.image) {
      const image = { ...run, image: span.image, width: style.fontSize * IMAGE_ADVANCE };
      const amount = spans[index + 1]?.text.match(AMOUNT)?.[0];
      breaker.addImage(image, amount ? measureText(run.font, amount) : 0);
      continue;
    }
    const isBetweenIcons = spans[index - 1]?.image && spans[index + 1]?.image;
    const text = isBetweenIcons ? span.text.replace(AMOUNT_BETWEEN, "$& ") : span.text;
    for (const word of text.replaceAll("\r", "").match(pieces) ?? []) breaker.add(word, run);
  }
  return breaker.lines;
}

/** Shortens a line so that it ends in an ellipsis within the width. */
export function ellipsize(line: TextLine, maxWidth: number): TextLine {
  const runs = [...line.runs];
  for (let run = runs.pop(); run; run = runs.pop()) {
    const cut = run.image || run.x > maxWidth ? undefined : cutToFit(run, maxWidth - run.x);
    if (cut) return { runs: [...runs, cut], width: cut.x + cut.width };
  }
  return { runs: [], width: 0 };
}

/** The longest beginning of the run that fits with its ellipsis, found by binary search. */
function cutToFit(run: TextRun, room: number): TextRun | undefined {
  const characters = charactersOf(run.text);
  let longest: TextRun | undefined;
  for (let least = 1, most = characters.length; least <= most; ) {
    const count = (least + most) >> 1;
    const text = `${characters.slice(0, count).join("").trimEnd()}…`;
    const width = measureText(run.font, text);
    if (width > room) {
      most = count - 1;
    } else {
      longest = { ...run, text, width };
      least = count + 1;
    }
  }
  return longest;
}

class LineBreaker {
  private line: TextLine = { runs: [], width: 0 };
  readonly lines = [this.line];
  /** Spaces wait here until a word follows on the line, so that no wrapped line ends with some. */
  private gap: { text: string; style: TextRun } | undefined;
  private lastStyle: TextRun | undefined;

  constructor(private readonly maxWidth: number) {}

  add(word: string, style: TextRun): void {
    if (word === "\n") {
      this.newLine();
    } else if (word.trim() === "" && Number.isFinite(this.maxWidth)) {
      this.gap = { text: (this.gap?.text ?? "") + word, style };
    } else {
      this.addWord(word, style);
    }
  }

  addImage(run: TextRun, roomAfter: number): void {
    this.makeRoom(run.width + roomAfter);
    this.line.runs.push({ ...run, x: this.line.width });
    this.line.width += run.width;
    this.lastStyle = undefined;
  }

  private addWord(word: string, style: TextRun): void {
    const width = measureText(style.font, word);
    const letters = width > this.maxWidth ? charactersOf(word) : [];
    if (letters.length > 1) {
      for (const letter of letters) this.addWord(letter, style);
      return;
    }
    this.makeRoom(width);
    this.append(word, style);
  }

  private makeRoom(width: number): void {
    const gapWidth = this.gap ? measureText(this.gap.style.font, this.gap.text) : 0;
    if (this.line.width > 0 && this.line.width + gapWidth + width > this.maxWidth) this.newLine();
    if (this.gap) this.append(this.gap.text, this.gap.style);
    this.gap = undefined;
  }

  private append(text: string, style: TextRun): void {
    let run = this.line.runs.at(-1);
    if (!run || style !== this.lastStyle) {
      run = { ...style, x: this.line.width };
      this.line.runs.push(run);
      this.lastStyle = style;
    }
    run.text += text;
    run.width =
      run.text.length > LONG_RUN
        ? run.width + measureText(run.font, text)
        : measureText(run.font, run.text);
    this.line.width = run.x + run.width;
  }

  private newLine(): void {
    this.line = { runs: [], width: 0 };
    this.lines.push(this.line);
    this.gap = undefined;
  }
}
