import type { Build, Style } from "../../facts/appearance";
import { clipped, dot, faded, fill, line, mirrored } from "../lib/shapes";

/**
 * Faces lie on a square of 200. All share one skull, 56 to 144 wide with its top at 28, and one
 * eye line, so that any hair and any features fit any face; they differ from the cheeks down.
 */
export const AVATAR_SIZE = 200;
export const both = (body: string) => mirrored(AVATAR_SIZE / 2, body);

const SHADE = "#dcd2ce";
const DEEP_SHADE = "#a8928a";
const LIP = "#dba6a2";
const LIP_LINE = "#6e4442";

function head(jaw: string, neck: number): string {
  const outline = `M56 92V74C56 44 74 28 100 28S144 44 144 74V92${jaw}Z`;
  const throat = `M${100 - neck} 120V148Q${98 - neck} 158 62 163V200H138V163Q${102 + neck} 158 ${100 + neck} 148V120Z`;
  const chinShadow = `<path d="${outline}" transform="translate(0 10)" fill="#cfc2bd"/>`;
  return [
    fill(throat, "#f0ebe8"),
    clipped("throat", throat, chinShadow),
    both(
      fill("M58 82C46 76 45 90 48 98S54 110 60 107Z", "#f0e6e2") +
        line("M55 88Q50 88 54 99", 2, "#c4b0a8"),
    ),
    fill(outline),
    clipped("head", outline, fill("M126 20C142 60 142 118 108 156H160V20Z", "#f2eeec")),
  ].join("");
}

export const FACES: Record<Style<"face">, string> = {
  oval: head("C144 126 124 148 100 148S56 126 56 92", 21),
  square: head("L142 118C140 134 124 147 110 147H90C76 147 60 134 58 118L56 92", 25),
  long: head("C143 126 124 153 100 153S57 126 56 92", 19),
  round: head("C148 128 126 146 100 146S52 128 56 92", 22),
  chiselled: head("L139 119Q128 139 112 149H88Q72 139 61 119L56 92", 20),
  heavy: head("C150 134 130 151 100 151S50 134 56 92", 27),
};

/** The body is drawn over every other layer, so it is only the arms beside the vest. */
const arms = (reach: number) =>
  both(
    fill(`M59 163C${reach + 16} 165 ${reach + 2} 176 ${reach} 200H48Q60 188 59 163Z`, "#f6f2f0") +
      fill("M59 163Q60 188 48 200H41Q55 188 59 163Z", SHADE),
  );

export const BODIES: Record<Build, string> = {
  slim: arms(26),
  athletic: arms(19),
  broad: arms(11),
};

const VEST_SHAPE = "M56 163L75 157Q80 180 100 180T125 157L144 163L156 200H44Z";
/** Grey, as a face is drawn without knowing its club. */
const VEST =
  fill(VEST_SHAPE, "#8793a8") +
  clipped(
    "vest",
    VEST_SHAPE,
    line("M75 157Q80 180 100 180T125 157", 8) + both(line("M59 163Q60 188 48 200", 7)),
  );

const SUIT = "#263a63";
const LAPEL = "#35508a";

/** A coach's clothes. They lie over everything, so they begin under the longest beard. */
export const JACKET = [
  fill("M72 147Q82 165 100 167Q118 165 128 147L132 200H68Z", "#dfe6f1"),
  fill("M94 167H106L104 176L109 200H91L96 176Z", "#e8702a"),
  both(fill("M73 144Q82 163 100 166L87 179L68 154Z")),
  both(fill("M71 148Q66 157 54 160C24 164 10 176 8 200H93Z", SUIT)),
  both(fill("M71 148L93 200H78L61 178L68 173L57 166Z", LAPEL)),
].join("");

/**
 * Only the eyes and the vest keep their own colours, so they share the one layer without a tint.
 */
function eyes(top: number, bottom: number, iris: string): string {
  const lid = `M71 91C74 ${91 - top} 87 ${91 - top} 90 92`;
  const white = `${lid}C86 ${91 + bottom} 75 ${91 + bottom} 71 91Z`;
  const pupil = dot(81, 90.4, 4.9, iris) + dot(81, 90.4, 2.5, "#15100f");
  const eye = fill(white) + clipped("eye", white, pupil) + line(lid, 1.9, "#2a1c18");
  return VEST + both(eye) + dot(82.6, 89, 1.2) + dot(120.6, 89, 1.2);
}

export const EYES: Record<Style<"eyes">, string> = {
  round: eyes(9.5, 7.5, "#4a2c1a"),
  almond: eyes(8, 5.5, "#33211a"),
  narrow: eyes(6, 4.2, "#2a1c18"),
  relaxed: eyes(6, 7, "#6b4220"),
  blue: eyes(8.5, 6.5, "#3f7fb8"),
  green: eyes(7.5, 6, "#55804a"),
};

export const NOSES: Record<Style<"nose">, string> = {
  button: line("M93 109Q100 115 107 109", 2.6, DEEP_SHADE),
  broad:
    fill("M89 110Q100 118 111 110Q100 113 89 110Z", SHADE) +
    line("M90 105Q85 111 92 112Q100 117 108 112Q115 111 110 105", 2.3, DEEP_SHADE),
  straight:
    fill("M102 90L108 110L100 113Z", SHADE) + line("M92 110Q100 116 108 110", 2.3, DEEP_SHADE),
  pointed: line("M102 94L108 110Q104 114 97 113", 2.4, DEEP_SHADE),
  round:
    faded(0.7, line("M104 94Q104 101 107 105", 2.4, SHADE)) +
    line("M92 106Q89 112 95 112Q100 116 105 112Q111 112 108 106", 2.3, DEEP_SHADE),
};

export const MOUTHS: Record<Style<"mouth">, string> = {
  smile:
    fill("M88 126Q100 139 112 126Q100 130 88 126Z", LIP) +
    line("M85 124Q100 134 115 124", 2.4, LIP_LINE),
  calm: fill("M88 127Q100 136 112 127Z", LIP) + line("M87 126Q100 130 113 126", 2.4, LIP_LINE),
  smirk: line("M88 127Q103 132 114 123", 2.6, LIP_LINE) + line("M96 135Q101 136 106 134", 2, SHADE),
  full:
    fill("M85 125Q94 120 100 123Q106 120 115 125Q110 136 100 136T85 125Z", LIP) +
    line("M85 125Q100 132 115 125", 2, LIP_LINE),
  laugh:
    fill("M85 123Q100 127 115 123Q112 137 100 137T85 123Z", "#582e30") +
    fill("M88 125Q100 128 112 125L110 129Q100 131 90 129Z") +
    fill("M93 135Q100 130 107 135Q100 138 93 135Z", "#e88c94"),
  wide:
    line("M83 123Q100 136 117 123", 2.6, LIP_LINE) + both(line("M81 125L84 121", 1.8, DEEP_SHADE)),
};
