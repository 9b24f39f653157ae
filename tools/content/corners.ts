import type { Corners } from "../../src/engine/scene/sceneData";
import type { Placed } from "./flexLayout";

const SQUARE: Corners = [0, 0, 0, 0];

function cornersOf(radius: number | Corners): Corners {
  return typeof radius === "number" ? [radius, radius, radius, radius] : radius;
}

/** The parent's corners, as far as the child reaches into them. */
function touched(child: Placed, parent: Placed, corners: Corners): Corners {
  const top = child.y === 0;
  const left = child.x === 0;
  const right = child.x + child.width === parent.width;
  const bottom = child.y + child.height === parent.height;
  return [
    top && left ? corners[0] : 0,
    top && right ? corners[1] : 0,
    bottom && right ? corners[2] : 0,
    bottom && left ? corners[3] : 0,
  ];
}

/** Rounds whatever would poke out of a card's corner: a filled strip, or a list that scrolls. */
export function roundCorners(placed: Placed, inherited: Corners = SQUARE): Placed {
  const { props } = placed.piece;
  const corners = props.radius === undefined ? inherited : cornersOf(props.radius);
  const pokesOut =
    props.radius === undefined && (props.fill || props.scroll) && corners.some(Boolean);
  return {
    ...placed,
    piece: pokesOut ? { ...placed.piece, props: { ...props, radius: corners } } : placed.piece,
    children: placed.children.map((child) => roundCorners(child, touched(child, placed, corners))),
  };
}
