/*
 * Draws the main screen's buttons, tiles, labels and empty states. A few functions turn symbols or
 * words and colours into pictures of a set layout, and the exported table calls them with the
 * values for each path. A look that several buttons share is thus changed in its function, and a
 * single button in the table.
 */
import { art, icon, picture } from "../define";
import { color, radius } from "../kit/theme";
import { verticalGradient } from "./lib/gradient";
import { lettering } from "./lib/lettering";
import { plate } from "./lib/plates";

/**
 * Buttons with and without a name share this size, so they line up in one row.
 */
const ENTRY = { width: 128, height: 112 };
const WHITE = "#FFFFFF";

/** A button of the bottom bar or the fold list. Its name goes beneath the symbol. */
function entry(symbol: string, tint = WHITE) {
  // The symbol is centred across the picture and ends at 70, which leaves the lower 42 units for
  // the name.
  return picture(ENTRY.width, ENTRY.height, icon(symbol, { x: 36, y: 14, size: 56, color: tint }));
}

/** A button of the bottom bar that has no name. */
function disc(symbol: string, fill: string, weight?: "bold") {
  // Circle and symbol share the picture's middle, 64 56, as no name needs room below.
  return picture(
    ENTRY.width,
    ENTRY.height,
    `<circle cx="64" cy="56" r="42" fill="${fill}"/>
     ${icon(symbol, { x: 40, y: 32, size: 48, color: WHITE, weight })}`,
  );
}

/**
 * The ball's centre at 206 14 is close to the top right corner and its radius is 92, so much of it
 * lies beyond the card; the clip path trims it to the rounded edge. The symbol stands outside the
 * clipped group and covers the pattern. The width is fixed, and the caller sets the height.
 */
function tile(height: number, from: string, to: string, symbol: string) {
  const width = 216;
  return picture(
    width,
    height,
    `<defs>
       <linearGradient id="face" x2="1" y2="1">
         <stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/>
       </linearGradient>
       <clipPath id="card"><rect width="${width}" height="${height}" rx="${radius.card}"/></clipPath>
     </defs>
     <g clip-path="url(#card)">
       <rect width="${width}" height="${height}" fill="url(#face)"/>
       <g fill="none" stroke="${WHITE}" stroke-opacity=".14" stroke-width="4">
         <circle cx="206" cy="14" r="92"/>
         <path d="M114 14h184M206-78v184M141 79a130 130 0 0 0 38-130"/>
       </g>
     </g>
     ${icon(symbol, { x: 16, y: 16, size: 96, color: WHITE })}`,
  );
}

function versus(word: string, size: number, baseline: number) {
  // The baseline comes with the size, as the two words need different ones: 116 on 98 for the
  // Latin letters, 68 on 84 for the Chinese characters. The picture's size stays the same, so
  // either word fits the same place.
  return picture(
    160,
    112,
    `${verticalGradient("gold", "#FFDD7A", color.gold, "#F59B1E")}
     ${lettering(word, { x: 80, y: baseline, size, fill: "url(#gold)" })}`,
  );
}

/**
 * Painted from back to front: board, net, rim. The strands start at 122 and the rim covers 112 to
 * 124, so it hides their upper ends.
 */
const emptyHoop = picture(
  240,
  200,
  `<rect x="22" y="12" width="196" height="124" rx="14" fill="#FFFFFF14" stroke="${WHITE}" stroke-width="6"/>
   <rect x="86" y="62" width="68" height="52" rx="4" fill="none" stroke="${WHITE}" stroke-width="5"/>
   <path d="M80 122l18 72M160 122l-18 72M100 122l20 72 20-72M80 122l40 48 40-48M92 170l28-48 28 48M98 194l22-24 22 24"
     fill="none" stroke="${color.mutedOnNavy}" stroke-width="3" stroke-linejoin="round"/>
   <rect x="70" y="112" width="100" height="12" rx="6" fill="${color.accent}"/>`,
);

/**
 * The two tiles differ in height, 176 against 208, as well as in colour and symbol; the win and
 * lose plates differ in colour alone.
 */
export default art({
  "ui/main/button_activity.png": entry("gift"),
  "ui/main/button_0_2.png": entry("chart-line-up"),
  "ui/main/button_0_2_cn.png": entry("currency-cny"),
  "ui/main/button_roster.png": entry("users-three"),
  "ui/main/ktplay.png": entry("chats"),
  "ui/main/button_set.png": disc("sliders-horizontal", color.plate),
  "ui/main/button_l_more.png": disc("squares-four", color.plate),
  "ui/main/button_l_fold.png": disc("caret-down", color.accent, "bold"),

  "ui/main/button_0_1.png": entry("calendar-dots", color.diamond),
  "ui/main/button_l_saicheng.png": entry("ranking", color.gold),
  "ui/main/button_l_paihang.png": entry("flag-banner", "#FF8F4D"),
  "ui/main/button_l_news.png": entry("newspaper"),
  "ui/main/button_l_news_cn.png": entry("envelope-simple"),
  "ui/main/button_l_haoyou.png": entry("handshake", "#7ED96F"),

  "ui/main/icon_lock.png": picture(
    32,
    32,
    `<circle cx="16" cy="16" r="16" fill="${WHITE}"/>
     ${icon("lock-simple", { x: 6, y: 5, size: 20, color: color.bar })}`,
  ),
  "ui/main/icon_training.png": picture(36, 36, icon("barbell", { size: 36, color: color.gold })),
  "ui/main/tile_market.png": tile(176, "#33A0F5", "#1C62C6", "gavel"),
  "ui/main/tile_challenge.png": tile(208, "#F5903E", "#D9531C", "trophy"),
  "ui/main/empty_hoop.png": emptyHoop,
  "ui/main/empty_gym.png": picture(
    144,
    144,
    `<circle cx="72" cy="72" r="72" fill="${color.stripe}"/>
     ${icon("barbell", { x: 28, y: 28, size: 88, color: color.mutedOnNavy })}`,
  ),

  "ui/main/bg_vs.png": versus("VS", 116, 98),
  "ui/main/bg_vs_cn.png": versus("对阵", 68, 84),
  "ui/main/ditu_win.png": plate("#BCE8A8", 56, 44, radius.badge),
  "ui/main/ditu_lose.png": plate("#F7C3C0", 56, 44, radius.badge),
  "ui/basic/jindutiao_1progress.png": plate(color.action, 24, 14, 6),
  "ui/basic/jindutiao_2progress.png": plate(color.accent, 24, 14, 6),
});
