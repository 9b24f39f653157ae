import {
  avatar,
  box,
  COVER,
  color,
  column,
  glyph,
  label,
  list,
  radius,
  row,
  tabPage,
  UNSHOWN,
} from "../../kit";
import { playerAndClub } from "./parts/lists";

const leader = (name: string, place: number) =>
  row({ name, height: 72, gap: 12 }, [
    label(undefined, {
      text: `${place}`,
      role: "heading",
      tone: place === 1 ? "accent" : "muted",
      width: 20,
    }),
    playerAndClub(),
    label("lb_point", { role: "title", fontSize: 34, align: "right", width: 80 }),
  ]);

const category = row(
  { height: 296, gap: 0, items: "stretch", fill: color.card, radius: radius.card },
  [
    column(
      {
        width: 224,
        justify: "end",
        items: "center",
        fill: color.highlight,
        radius: [radius.card, 0, 0, radius.card],
      },
      [
        avatar("box_first_head", 216),
        row(
          {
            self: "stretch",
            height: 56,
            padding: [0, 8],
            fill: color.head,
            radius: [0, 0, 0, radius.card],
          },
          [
            label("lb_first_name", {
              role: "heading",
              fontSize: 26,
              tone: "light",
              align: "center",
              overflow: "hidden",
            }),
          ],
        ),
        box("box_first_click", { at: COVER }),
      ],
    ),
    column({ grow: 1, padding: [8, 20] }, [
      row({ height: 60 }, [
        label("lb_title", { role: "title", fontSize: 34, color: color.head, caps: true }),
        glyph("caret-right", { name: "img_more", size: 28, tint: color.action }),
      ]),
      leader("box_first", 1),
      leader("box_second", 2),
      leader("box_third", 3),
      box("box_rank", { at: COVER }),
      label("lb_type", UNSHOWN),
    ]),
  ],
);

export default tabPage({ fill: color.stripe, padding: [16, 16, 0, 16] }, [
  list("lst_rank", { gap: 16 }, category),
]);
