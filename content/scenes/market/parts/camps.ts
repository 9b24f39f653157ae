import { caption, color, radius, row, stars } from "../../../kit";

/** The potential that the next draw is sure to have. */
export const promise = row(
  {
    name: "box_potential",
    height: 36,
    padding: [0, 8],
    gap: 8,
    fill: color.card,
    radius: radius.badge,
  },
  [
    caption("campus_promise", { role: "small", bold: true, tone: "accent", width: 104 }),
    stars("lst_promised", { size: 18, width: 192 }),
  ],
);
