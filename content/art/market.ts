import { art, icon, type Picture, picture } from "../define";
import { color } from "../kit/theme";
import { SPECIALITIES } from "./lib/specialities";

function roundel(name: string, fill: string, size: number): Picture {
  const middle = size / 2;
  const inset = size * 0.2;
  return picture(
    size,
    size,
    `<circle cx="${middle}" cy="${middle}" r="${middle}" fill="${fill}"/>
     ${icon(name, { x: inset, y: inset, size: size - 2 * inset })}`,
  );
}

export default art({
  ...Object.fromEntries(
    SPECIALITIES.map(([name, fill], index) => [
      `ui/market/coach_${index + 1}.png`,
      roundel(name, fill, 64),
    ]),
  ),
  "ui/market/sell.png": roundel("gavel", color.action, 112),
  "ui/market/sign.png": roundel("signature", color.gain, 112),
  "ui/market/dismiss.png": roundel("door-open", color.loss, 112),
  "ui/market/release.png": roundel("hand-waving", color.accent, 112),
  "ui/market/report.png": roundel("flag", color.loss, 112),
});
