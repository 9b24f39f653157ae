import { color, glyph, image, label, type Piece, radius, row, space, tapArea } from "../../../kit";

/** Three tiles, each with a resource, "owned/needed" and a plus that says it leads to more. */
export function costItems(iconName: string): Piece {
  const tile = { width: 176, padding: [16, 8, 12, 8], gap: 4, radius: radius.card } as const;
  const plus = { top: space.tight + 2, right: space.tight + 2 };
  return row(
    { name: "box_items", justify: "center" },
    [0, 1, 2].map((index) =>
      tapArea(`box_item${index}`, { ...tile, fill: color.stripe }, [
        image(iconName, { size: 72, self: "center" }),
        label("lb_num", { role: "strong", align: "center" }),
        glyph("plus", { size: 22, tint: color.action, at: plus }),
      ]),
    ),
  );
}
