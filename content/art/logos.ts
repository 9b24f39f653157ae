import { art, picture } from "../define";
import { COMMON_UNION_PARTS, layerNames } from "../facts/appearance";
import { CLUB_FRAMES, frameLayers, UNION_FRAMES } from "./identity/frames";
import {
  CLUB_EMBLEMS,
  emblemLayers,
  type Layers,
  LOGO_SIZE,
  UNION_EMBLEMS,
} from "./identity/marks";

/** The highest density at which all club logos fit on one atlas page. */
const DENSITY = 1.4;

/** The designs after the first `common` ones have an atlas of their own. */
function layered<Design>(
  folder: string,
  designs: Record<string, Design>,
  draw: (design: Design) => Layers,
  common = Number.POSITIVE_INFINITY,
) {
  const pictures = Object.entries(designs).flatMap(([name, design], index) =>
    draw(design).map((body, layer) => {
      const path = `ui/${folder}/${layerNames(name)[layer]}.png`;
      const atlas = index < common ? undefined : `ui/${folder}/more`;
      return [path, picture(LOGO_SIZE, LOGO_SIZE, body, { density: DENSITY, atlas })] as const;
    }),
  );
  return Object.fromEntries(pictures);
}

export default art({
  // The empty picture that the client shows for a frame without an outline.
  "ui/basic/1hslider$bar.png": picture(4, 4, ""),
  ...layered("logo", CLUB_EMBLEMS, (emblem) => emblemLayers(emblem, 68, 62)),
  ...layered("logo", CLUB_FRAMES, (frame) => frameLayers(frame, 7)),
  ...layered("union", UNION_EMBLEMS, (emblem) => emblemLayers(emblem, 62, 55), COMMON_UNION_PARTS),
  ...layered("union", UNION_FRAMES, (frame) => frameLayers(frame, 5), COMMON_UNION_PARTS),
});
