import {
  box,
  COVER,
  caption,
  color,
  column,
  divider,
  field,
  glyph,
  image,
  label,
  list,
  listRow,
  message,
  type Piece,
  radius,
  row,
  stack,
  well,
} from "../../kit";
import { playerTab } from "./parts/playerWindow";

const OPERATION_HEIGHT = 144;

function salary(key: string, name: string): Piece {
  return well({ padding: [16, 24] }, [
    caption(key, { tone: "muted" }),
    row({ gap: 12 }, [
      image(undefined, { skin: "ui/main/icon_jinbi.png", size: 44 }),
      label(name, { role: "title" }),
    ]),
  ]);
}

const term = (key: string, name: string) => field(key, name, { height: 72 });

const operation = listRow(
  { height: OPERATION_HEIGHT, fill: color.stripe, radius: radius.card, gap: 20 },
  [
    stack({ width: 56, height: 56, radius: 28, fill: color.white }, [
      glyph("check", { name: "img_allowed", tint: color.gain }),
      glyph("lock", { name: "img_refused", tint: color.muted }),
    ]),
    column({}, [
      label("lb_operate", { role: "heading", color: color.head }),
      label("lb_desc", { tone: "muted", fontSize: 22, lines: 2 }),
    ]),
  ],
);

export default playerTab({ padding: 24, justify: "between" }, [
  box("box_terms", {}, [
    row({ margin: [0, 0, 16, 0] }, [
      salary("common_player_salary", "lb_salary"),
      salary("contract_next_salary", "lb_next_salary"),
    ]),
    term("common_player_team", "lb_club"),
    divider(),
    term("contract_joined", "lb_joined"),
    divider(),
    term("contract_trade", "lb_trade"),
  ]),
  box("box_btn_list", {}, [
    list("lst_operate", { height: 2 * OPERATION_HEIGHT + 16, gap: 16, empty: false }, operation),
  ]),
  box("box_retired", { at: COVER, items: "center", justify: "center", visible: false }, [
    image(undefined, { skin: "ui/player/retired.png" }),
    message("lb_total_desc", { role: "heading", lines: 2, width: 560 }),
  ]),
]);
