/*
 * Draws the union hall's banners and small icons. `hall` layers a night gradient, the bunting and
 * an optional front, in that order, so the front covers the pennants.
 */
import { art, icon, picture } from "../define";
import { color } from "../kit";
import { range } from "../tables/lib/tables";
import { verticalGradient } from "./lib/gradient";

const WIDTH = 688;
const PENNANTS = 14;
const PENNANT_COLOURS = [color.accent, color.gold, color.action, color.white];

/** Two swags of pennants under the roof. */
function bunting(): string {
  const step = WIDTH / PENNANTS;
  // The absolute sine touches zero at 0, 344 and 688, which makes two swags. The string hangs from
  // 2 at those points to 20 midway, at 172 and 516.
  const sag = (x: number) => 2 + 18 * Math.abs(Math.sin((2 * Math.PI * x) / WIDTH));
  return range(0, PENNANTS - 1)
    .map((index) => {
      // A pennant covers 92% of its step of about 49 pixels, leaving a gap of about 4 between
      // neighbours. Its tip hangs 28 below the string.
      const [left, middle, right] = [0.04, 0.5, 0.96].map((share) => (index + share) * step);
      const shape = `M${left} ${sag(left)}L${right} ${sag(right)}L${middle} ${sag(middle) + 28}z`;
      return `<path d="${shape}" fill="${PENNANT_COLOURS[index % PENNANT_COLOURS.length]}" opacity=".85"/>`;
    })
    .join("");
}

const hall = (height: number, front = "") =>
  picture(
    WIDTH,
    height,
    `${verticalGradient("night", color.backdropTop, "#26467C")}
     <rect width="${WIDTH}" height="${height}" fill="url(#night)"/>${bunting()}${front}`,
  );

const symbol = (name: string) => picture(56, 56, icon(name, { size: 56 }));

export default art({
  "ui/union_hall/hall.png": hall(248),
  "ui/union_hall/welcome.png": hall(
    168,
    icon("users-three", { x: 28, y: 54, size: 104, color: color.gold }),
  ),
  "ui/union_hall/rule1.png": symbol("trophy"),
  "ui/union_hall/rule2.png": symbol("door-open"),
  "ui/union_hall/rule3.png": symbol("envelope-simple"),
  "ui/union_hall/announcement.png": picture(
    36,
    36,
    icon("megaphone", { size: 36, color: color.accent }),
  ),
});
