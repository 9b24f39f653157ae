import { art, icon, type Picture, picture } from "../define";
import { color } from "../kit";

const SIZE = 160;
const FRAMES = 18;
const BALL = 64;
const FLOOR = 130;
const BOUNCE = 44;

/**
 * One frame of a bounce, `phase` of the way through. In a bounce the ball makes half a turn, after
 * which its seams look as before.
 */
function bouncingBall(phase: number): Picture {
  const lift = 4 * phase * (1 - phase);
  const y = FLOOR - BALL / 2 - BOUNCE * lift + 4;
  return picture(
    SIZE,
    SIZE,
    `<rect width="${SIZE}" height="${SIZE}" rx="32" fill="${color.bar}" opacity=".85"/>
     <ellipse cx="${SIZE / 2}" cy="${FLOOR}" rx="${28 - 12 * lift}" ry="5" fill="#FFF" opacity="${0.3 - 0.18 * lift}"/>
     <g transform="translate(${SIZE / 2} ${y}) rotate(${phase * 180})">
       <circle r="${BALL * 0.41}" fill="#5A2408"/>
       ${icon("basketball", { x: -BALL / 2, y: -BALL / 2, size: BALL, color: color.accent })}
     </g>`,
    { density: 1 },
  );
}

export default art(
  Object.fromEntries(
    Array.from({ length: FRAMES }, (_, frame) => [
      `ui/load/${frame + 1}.png`,
      bouncingBall(frame / FRAMES),
    ]),
  ),
);
