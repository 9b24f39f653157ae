/*
 * Draws the basic controls of the interface: buttons, glyphs, switches, ticks, tabs and the
 * backdrop. Colours, radii, glyph names and several output paths come from the kit, so a change
 * there reaches the pictures without an edit here. Small helpers cover the shapes that vary only
 * in colour or position, and the default export maps each output path to its picture. Some
 * pictures are registered under two paths, so both show the same skin.
 */
import { art, icon, type Picture, picture } from "../define";
import { BUTTON_LIP, BUTTON_SKINS, color, GLYPHS, glyphPath, radius, stageSize } from "../kit";
import { verticalGradient } from "./lib/gradient";

/**
 * A plate in the lip's colour fills the whole square and a shorter one in the face's colour lies
 * on top, so the lip shows as a strip `BUTTON_LIP` high at the foot. Swapping the two would hide
 * the face.
 */
function buttonSkin(face: string, lip: string): Picture {
  const size = 48;
  const plate = (height: number, fill: string) =>
    `<rect width="${size}" height="${height}" rx="${radius.button}" fill="${fill}"/>`;
  // The third margin is larger, 20 against 16, to keep the lip out of the stretched middle. That
  // leaves a middle 16 wide and 12 high, and `radius.button` must stay within 16 or the corners
  // would stretch.
  return picture(size, size, plate(size, lip) + plate(size - BUTTON_LIP, face), {
    sizeGrid: [16, 16, 20, 16],
  });
}

/** These are bare strokes, which the filled set would put on a plate. */
const STROKED = /^(arrow|check|magnifying|minus|plus|x)/;

const glyphs = GLYPHS.map((name) => {
  // The pattern is tied only to the start of the name, so each name that begins with one of these
  // words is drawn bold: `arrow-left` would be bold, `basketball` filled.
  const weight = STROKED.test(name) ? "bold" : "fill";
  return [glyphPath(name), picture(48, 48, icon(name, { weight }))];
});

/**
 * With a knob radius of 19, `knobX` 24 leaves 5 units on the left and 64 leaves 5 on the right of
 * the 88. The shadow is the same circle 1.5 lower, painted first so that only its lower rim shows.
 */
function switchSkin(track: string, knobX: number): Picture {
  return picture(
    88,
    48,
    `<rect width="88" height="48" rx="24" fill="${track}"/>
     <circle cx="${knobX}" cy="25.5" r="19" fill="#000" opacity=".15"/>
     <circle cx="${knobX}" cy="24" r="19" fill="#FFF"/>`,
  );
}

/**
 * Half of the stroke lies outside the shape. The empty box therefore spans 1.5 to 38.5, just like
 * the ticked one, and the empty radio reaches radius 18.5, like the chosen one, so a control keeps
 * its size when it changes state.
 */
const OUTLINE = `fill="#FFF" stroke="${color.mutedOnNavy}" stroke-width="3"`;

/**
 * These three have names because each is registered twice below, under a kit path and under a list
 * cell path.
 */
const blueButton = buttonSkin(color.action, "#1A66AE");
const greenButton = buttonSkin(color.gain, "#2E7823");
const redButton = buttonSkin(color.loss, "#A82C2C");

const unticked = picture(40, 40, `<rect x="3" y="3" width="34" height="34" rx="8" ${OUTLINE}/>`);
const ticked = picture(
  40,
  40,
  `<rect x="1.5" y="1.5" width="37" height="37" rx="9" fill="${color.action}"/>
   ${icon("check", { x: 6, y: 6, size: 28, weight: "bold" })}`,
);

/**
 * Only the canvas and the gradient follow `stageSize`. The court lines and beams have fixed
 * coordinates for a stage 720 wide and 1280 high, so another size needs them redrawn.
 */
function arena(): Picture {
  const { width, height } = stageSize;
  // `x` is the middle of the lamp and `lean` shifts the foot sideways. `beam(110, 20)` runs from
  // 74 to 146 at the top to -20 to 280 at y = 620; `beam(610, -20)` is its mirror image about x =
  // 360.
  const beam = (x: number, lean: number) =>
    `<path d="M${x - 36} 0h72L${x + lean + 150} 620h-300z" fill="url(#beam)"/>`;
  return picture(
    width,
    height,
    `${verticalGradient("night", color.backdropTop, color.backdropBottom)}
     ${verticalGradient("beam", "#FFFFFF30", "#FFFFFF0C", "#FFFFFF00")}
     <rect width="${width}" height="${height}" fill="url(#night)"/>
     ${beam(110, 20)}${beam(610, -20)}
     <g fill="none" stroke="#FFF" stroke-opacity=".06" stroke-width="5">
       <path d="M0 330h720"/><circle cx="360" cy="330" r="170"/>
       <path d="M-20 1280v-120a380 380 0 0 1 760 0v120M240 1280V980h240v300"/>
       <path d="M240 980a120 120 0 0 1 240 0"/>
     </g>`,
    { density: 1 },
  );
}

export default art({
  [BUTTON_SKINS.primary]: blueButton,
  [BUTTON_SKINS.claim]: greenButton,
  [BUTTON_SKINS.cost]: buttonSkin(color.accent, "#B65720"),
  [BUTTON_SKINS.danger]: redButton,
  [BUTTON_SKINS.neutral]: buttonSkin(color.muted, "#4F5A6C"),
  // For the buttons in list cells, whose colour the code chooses
  "ui/basic/itembg_4_b.png": blueButton,
  "ui/basic/itembg_4_g.png": greenButton,
  "ui/basic/itembg_4_r.png": redButton,
  "ui/basic/itembg_4_y.png": buttonSkin("#DB8A00", "#A66800"),
  ...Object.fromEntries(glyphs),
  "ui/kit/backdrop.png": arena(),
  "ui/kit/hero.png": picture(
    8,
    128,
    `${verticalGradient("sky", "#DDE7F8", "#F7F9FD")}<rect width="8" height="128" fill="url(#sky)"/>`,
  ),
  "ui/kit/red_dot.png": picture(
    24,
    24,
    `<circle cx="12" cy="12" r="12" fill="#FFF"/><circle cx="12" cy="12" r="9.5" fill="${color.redDot}"/>`,
  ),
  "ui/kit/tab_on.png": picture(
    16,
    24,
    `<rect width="16" height="24" fill="#FFF"/><rect y="18" width="16" height="6" fill="${color.accent}"/>`,
    { sizeGrid: [4, 4, 10, 4] },
  ),
  "ui/kit/segment_on.png": picture(
    40,
    40,
    `<rect width="40" height="40" rx="${radius.button}" fill="${color.head}"/>`,
    { sizeGrid: [16, 16, 16, 16] },
  ),
  "ui/kit/check_off.png": unticked,
  "ui/kit/check_on.png": ticked,
  "ui/basic/icon_select5b.png": unticked,
  "ui/basic/icon_select5.png": ticked,
  "ui/kit/radio_off.png": picture(40, 40, `<circle cx="20" cy="20" r="17" ${OUTLINE}/>`),
  "ui/kit/radio_on.png": picture(
    40,
    40,
    `<circle cx="20" cy="20" r="18.5" fill="${color.action}"/><circle cx="20" cy="20" r="8" fill="#FFF"/>`,
  ),
  "ui/kit/switch_off.png": switchSkin("#C3CCDB", 24),
  "ui/kit/switch_on.png": switchSkin(color.gain, 64),
  "ui/kit/thumb.png": picture(
    48,
    48,
    `<circle cx="24" cy="26" r="20" fill="#000" opacity=".18"/>
     <circle cx="24" cy="24" r="19" fill="#FFF" stroke="${color.track}" stroke-width="2"/>`,
  ),
});
