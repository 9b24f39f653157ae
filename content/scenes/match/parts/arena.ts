import { box, CENTER, color, image, label, type Piece, sprite, stageSize } from "../../../kit";
import { COURT_HEIGHT, COURT_TOP, court } from "../../../kit/court";

/** How far the painted surround reaches beyond the sidelines. */
export const APRON = 20;

const RING = 58;
const NAME_HEIGHT = 28;
const at = { left: 0, top: 0 };

/**
 * All parts are direct children of the layer. Pivots centre the labels on the positions that the
 * code sets.
 */
function marker(suffix: string): Piece[] {
  const centred = { align: "center", at } as const;
  return [
    sprite(
      `spt_stamina_${suffix}`,
      {
        skin: "ui/live/stamina_ring.png",
        size: RING,
        fill: color.bar,
        radius: RING / 2,
        at,
      },
      [image(undefined, { skin: "ui/live/marker_edge.png", at: CENTER })],
    ),
    sprite(`spt_uniforms_1_${suffix}`, { size: RING - 2, at }),
    sprite(`spt_uniforms_2_${suffix}`, { size: RING - 2, at }),
    label(`lb_num_${suffix}`, {
      ...centred,
      role: "heading",
      fontSize: 26,
      width: 40,
      height: 30,
      pivotX: 10,
      pivotY: 6,
    }),
    label(`lb_name_${suffix}`, {
      ...centred,
      role: "small",
      bold: true,
      width: 120,
      height: NAME_HEIGHT,
      fill: "#FFFFFFE0",
      radius: NAME_HEIGHT / 2,
      stroke: 1,
      strokeColor: color.white,
    }),
    image(`img_medal_${suffix}`, { size: RING - 4, fill: color.head, radius: RING / 2, at }),
  ];
}

const markers = ["b", "r"].flatMap((side) => [1, 2, 3, 4, 5].map((slot) => marker(side + slot)));
const { width } = stageSize;

/** The court and all that moves on it. The ball's own z-order counts only in here. */
export const arena = box("box_court", { width, height: COURT_TOP + COURT_HEIGHT + APRON, at }, [
  court(APRON),
  box("box_player", { width, height: COURT_HEIGHT, at: { left: 0, top: COURT_TOP } }, markers),
  sprite("sp_ball", { skin: "ui/live/ball.png", size: 28, at }),
  sprite("sp_court_net1", { skin: "ui/live/ball_net.png", size: 28, zOrder: 4, at }),
]);
