/*
 * Draws the art of the training screens: stretchable progress bars, round buttons, carets, two
 * wide banners and a header for each speciality. The helpers fix a size and an atlas, and the
 * export maps their results to paths. Banners and headers are built as constants first, since
 * their markup is long or comes from a list.
 */
import { art, icon, type Picture, picture } from "../define";
import { color, radius } from "../kit/theme";
import { verticalGradient } from "./lib/gradient";
import { dot, faded, fill, line, repeat, starPath } from "./lib/shapes";
import { SPECIALITIES } from "./lib/specialities";

/**
 * Given by name to pictures whose path lies under `ui/basic`, which would otherwise join that
 * folder's atlas. Pictures under `ui/training` need no option.
 */
const ATLAS = { atlas: "ui/training" };
const WIDTH = 688;

/**
 * The fixed borders equal the corner radius of 6, so stretching leaves the round ends intact. Only
 * the middle, 12 by 2 pixels, grows.
 */
const bar = (paint: string) =>
  picture(24, 14, `<rect width="24" height="14" rx="6" fill="${paint}"/>`, {
    ...ATLAS,
    sizeGrid: [6, 6, 6, 6],
  });

function disc(size: number, ground: string, symbol: string, paint: string): Picture {
  // A quarter on each side centres a mark of half the size: for 56 the mark is 28 wide and starts
  // at 14.
  const inset = size / 4;
  const mark = icon(symbol, { x: inset, y: inset, size: size / 2, color: paint, weight: "bold" });
  return picture(size, size, dot(size / 2, size / 2, size / 2, ground) + mark, ATLAS);
}

const caret = (name: string) =>
  picture(32, 32, icon(name, { size: 32, color: color.muted, weight: "bold" }), ATLAS);

/**
 * `body` comes last and so paints over the gradient. It has to fit a width of 688, and its markup
 * must not reuse the id "ground", which the background refers to.
 */
function band(height: number, colors: string[], body: string): Picture {
  const ground = `<rect width="${WIDTH}" height="${height}" fill="url(#ground)"/>`;
  return picture(WIDTH, height, verticalGradient("ground", ...colors) + ground + body);
}

/** A screen on which a play is drawn, with two players watching it. */
const videoRoom = band(
  168,
  ["#3B2A7A", color.head],
  `${faded(0.08, fill("M440 20H664L688 168H380Z"))}
   <rect x="432" y="14" width="232" height="124" rx="10" fill="${color.bar}"/>
   <rect x="440" y="22" width="216" height="108" rx="4" fill="#E3B36F"/>
   <rect x="596" y="58" width="60" height="36" fill="${color.accent}"/>
   ${line("M654 30H606a46 46 0 0 0 0 92H654M596 58a18 18 0 0 0 0 36M460 24V128", 2.5)}
   ${line("M492 104Q520 100 536 66T584 42m-11-6l11 6l-9 9", 4, color.head)}
   ${dot(486, 104, 8, color.action)}${dot(500, 46, 8, color.action)}
   ${line("M556 92l14 14m0-14l-14 14", 4, color.loss)}
   ${repeat(2, (n) => dot(456 + 168 * n, 134, 17, "#3D66AA") + dot(456 + 168 * n, 184, 36, "#3D66AA"))}`,
);

/** Rising steps, from the ball and the weights up to a star. */
const result = band(
  152,
  [color.backdropBottom, color.action],
  `${repeat(7, (n) => faded(0.16 + 0.1 * n, `<rect x="${216 + 48 * n}" y="${128 - 14 * n}" width="38" height="160" rx="8" fill="#FFF"/>`))}
   ${line("M206 102L310 70L360 74L488 24m-20-4l20 4l-11 17", 7, color.gold)}
   ${dot(112, 80, 44)}${icon("basketball", { x: 56, y: 24, size: 112, color: color.accent })}
   ${fill(starPath(604, 76, 44), color.gold)}${faded(0.7, fill(starPath(652, 30, 12)))}`,
);

/**
 * The position in `SPECIALITIES`, counted from 1, numbers the file, so reordering that list moves
 * the pictures to other paths.
 */
const posts = SPECIALITIES.map(([emblem, paint], index) => {
  // The rectangle is 100 high in a picture of 68, which pushes its lower rounded corners out of
  // view and lets the header meet what is below it with a straight edge.
  const ground = `<rect width="320" height="100" rx="${radius.card}" fill="${paint}"/>`;
  const body = `${ground}${faded(0.14, fill("M236 68L256 0H304q16 0 16 16V68Z"))}${icon(emblem, { x: 264, y: 12, size: 44 })}`;
  return [`ui/training/post_${index + 1}.png`, picture(320, 68, body)];
});

export default art({
  "ui/basic/jindutiao01_b01progress.png": bar(color.white),
  "ui/basic/jindutiao01_b02progress.png": bar(color.action),
  "ui/basic/jindutiao01_b03progress.png": bar(color.track),
  "ui/basic/jindutiao01_r02progress.png": bar(color.accent),
  "ui/basic/icon_select6_add.png": disc(56, color.action, "plus", color.white),
  "ui/basic/icon_select6_close.png": disc(56, color.track, "x", color.muted),
  "ui/basic/icon_training01.png": caret("caret-down"),
  "ui/basic/icon_training02.png": caret("caret-up"),
  "ui/basic/icon_info.png": picture(
    40,
    40,
    dot(20, 20, 18) + icon("info", { size: 40, color: color.accent }),
    ATLAS,
  ),
  "ui/training/member.png": picture(56, 56, icon("crown", { size: 56, color: "#E9A400" })),
  "ui/training/video_room.png": videoRoom,
  "ui/training/result.png": result,
  ...Object.fromEntries(posts),
});
