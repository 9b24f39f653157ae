/*
 * Draws the pictures shown while the game loads and at sign-in: two arena backgrounds, a spinner,
 * the title, an age rating and round sign-in buttons. The backgrounds come from one scene and
 * differ only in the paint of the floor and the colours of the crowd's shirts.
 */
import { art, icon, picture } from "../define";
import { color, font, stageSize } from "../kit/theme";
import { arena } from "./login/arena";

const { width, height } = stageSize;
/**
 * `text-anchor="middle"` makes each `x` the middle of its text, so the title uses 280 in a width
 * of 560 and the rating 48 in a width of 96.
 */
const DISPLAY_TYPE = `font-family="${font.display}" font-weight="700" text-anchor="middle"`;
const CHINESE_RED = "#C8302E";

/**
 * The large word is written twice, first in the dark colour 7 units lower and then in white, which
 * leaves a solid edge beneath the letters. The dark copy must come first.
 */
const TITLE = `
  <path d="M280 6l82 24v70c0 50-36 78-82 96-46-18-82-46-82-96V30z" fill="${color.accent}"
    stroke="${color.white}" stroke-width="9" stroke-linejoin="round"/>
  ${icon("basketball", { x: 220, y: 36, size: 120 })}
  <g ${DISPLAY_TYPE}>
    <text x="280" y="313" font-size="128" fill="${color.bar}">HARDWOOD</text>
    <text x="280" y="306" font-size="128" fill="${color.white}">HARDWOOD</text>
    <text x="280" y="372" font-size="60" letter-spacing="20" fill="${color.accent}">CLUB</text>
  </g>
  <path d="M44 351h120M396 351h120" stroke="${color.accent}" stroke-width="5" stroke-linecap="round"/>`;

/** The scene writes the Chinese line at its foot. */
const AGE_RATING = `
  <rect width="96" height="120" rx="12" fill="${color.white}"/>
  <rect x="6" y="6" width="84" height="80" rx="8" fill="${color.action}"/>
  <g ${DISPLAY_TYPE} fill="${color.white}">
    <text x="48" y="54" font-size="50">16+</text><text x="48" y="78" font-size="21">CADPA</text>
  </g>`;

/**
 * The disc fills the square of 144, and the symbol of 88 sits in its middle with 28 on each side.
 */
function signInButton(fill: string, symbol: string) {
  const disc = `<circle cx="72" cy="72" r="72" fill="${fill}"/>`;
  return picture(144, 144, disc + icon(symbol, { x: 28, y: 28, size: 88 }));
}

export default art({
  "ui/bg_loading.png": picture(
    width,
    height,
    arena(color.accent, [color.accent, color.action, color.white]),
  ),
  "ui/bg_loading_cn.png": picture(
    width,
    height,
    arena(CHINESE_RED, [CHINESE_RED, color.gold, color.white]),
  ),
  "ui/u_v01_gametuankuan_zhuangt_1.png.png": picture(26, 26, icon("circle-notch", { size: 26 })),
  "ui/login/title.png": picture(560, 384, TITLE),
  "ui/login/age_rating.png": picture(96, 120, AGE_RATING),
  "shell/login/qq.png": signInButton(color.action, "linux-logo"),
  "shell/login/wechat.png": signInButton(color.gain, "wechat-logo"),
});
