/*
 * Lays out the window for founding a union: a logo to tap over a picture of the hall, two name
 * inputs, three rule cards, a level stepper and a button with the cost. The cards come from
 * `rule`, and nothing here handles taps or remembers a choice.
 */
import {
  actions,
  box,
  caption,
  clubLogo,
  color,
  costButton,
  dialog,
  glyph,
  iconButton,
  image,
  input,
  LARGE_WINDOW,
  label,
  message,
  type Piece,
  radius,
  row,
  section,
  smallWindow,
  space,
  stack,
  tapArea,
  well,
} from "../../kit";

/**
 * The number ties the pieces together: 2 gives `toggle2`, `rule2.png` and `lb2`. As `map` calls
 * this and also passes an index, a second parameter would receive that index.
 */
function rule(id: number): Piece {
  const card = {
    height: 160,
    fill: color.action,
    radius: radius.card,
    padding: space.tight,
    gap: 4,
  };
  return tapArea(`toggle${id}`, { ...card, direction: "column", justify: "center" }, [
    image(undefined, { skin: `ui/union_hall/rule${id}.png`, self: "center" }),
    message(`lb${id}`, {
      margin: [0, space.tight],
      role: "small",
      bold: true,
      tone: "light",
      lines: 2,
    }),
  ]);
}

/**
 * The radius is half the side, which makes the square a circle. The negative `right` lets it stick
 * out past the logo's edge.
 */
const editMark = stack(
  { width: 52, height: 52, radius: 26, fill: color.white, at: { right: -20, bottom: 0 } },
  [glyph("pencil-simple", { tint: color.head })],
);

export default dialog(
  smallWindow({ title: "rlb_title", width: LARGE_WINDOW.width, padding: 0, gap: 0 }, [
    row(
      { skin: "ui/union_hall/hall.png", height: 248, justify: "center", padding: [40, 0, 0, 0] },
      [
        tapArea("btn_logo", { width: 184, height: 184, direction: "stack" }, [
          clubLogo("spr_logo", 184),
          editMark,
        ]),
      ],
    ),
    section({}, [
      row({}, [
        input("elb_name1", { promptKey: "union_create_name" }),
        box("img_input2", { width: 200 }, [
          input("elb_name2", { promptKey: "union_create_nickname" }),
        ]),
        iconButton("btn_tip", "question"),
      ]),
      label("rlb_tip", { role: "small", tone: "warning" }),
      label("rlb_desc1", { key: "union_create_requirement", role: "heading", caps: true }),
      row({}, [1, 2, 3].map(rule)),
      well({ direction: "row", items: "center", gap: space.margin }, [
        caption("union_create_level"),
        iconButton("btn_minus", "minus"),
        label("lb_level", { role: "title", align: "center", width: 80 }),
        iconButton("btn_add", "plus"),
      ]),
      actions([costButton("btn_ok", { icon: "img_cost", caption: "lb_cost", width: 280 })]),
    ]),
  ]),
);
