/*
 * Draws the settings icons: four glyphs that each fill a 44-pixel square in one theme colour, and
 * a gift centred on a pale 128-pixel disc.
 */
import { art, icon, picture } from "../define";
import { color } from "../kit/theme";

const symbol = (name: string) => picture(44, 44, icon(name, { size: 44, color: color.head }));

export default art({
  "ui/setting/music.png": symbol("music-notes"),
  "ui/setting/sound.png": symbol("speaker-high"),
  "ui/setting/full_screen.png": symbol("corners-out"),
  "ui/setting/language.png": symbol("globe-hemisphere-west"),
  "ui/setting/gift.png": picture(
    128,
    128,
    `<circle cx="64" cy="64" r="64" fill="#FDEBDD"/>
     ${icon("gift", { x: 24, y: 24, size: 80, color: color.accent })}`,
  ),
});
