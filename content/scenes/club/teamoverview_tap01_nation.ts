/*
 * Builds the window in which a country is picked: the current choice on a lit stage, a scrolling
 * list of countries by continent, and a confirm button. Each list item carries both a continent
 * bar and a row of four countries.
 */
import {
  actions,
  button,
  COVER,
  caption,
  color,
  column,
  dialog,
  flag,
  image,
  label,
  largeWindow,
  listPanel,
  listRow,
  radius,
  row,
  stack,
} from "../../kit";
import { showcase } from "./parts/showcase";

const chosen = showcase({ height: 176, gap: 32, padding: [0, 48] }, [
  image("img_country_icon", { skin: "ui/basic/pos_bg1.png", width: 160, height: 124 }, [
    flag("spt_country_icon", 144),
  ]),
  column({ grow: 1 }, [
    caption("Change_nation_next_season", { tone: "mutedLight" }),
    label("lb_country_name", { role: "title", tone: "light" }),
  ]),
]);

/**
 * The two arrows lie on the same 32 by 32 spot, so only one of them should be visible at a time.
 */
const continent = column({ padding: [8, 16, 0, 16] }, [
  listRow({ height: 72, fill: color.stripe, radius: radius.button }, [
    label("lb_continent", { role: "heading" }),
    stack({ width: 32, height: 32 }, [
      image("img_continent_up", { skin: "ui/basic/icon_training02.png" }),
      image("img_continent_down", { skin: "ui/basic/icon_training01.png" }),
    ]),
  ]),
]);

/**
 * Four boxes of 158 with three gaps of 8 take 656, and the row's side padding of 16 brings that to
 * 688. `spt_country_icon` is also a name on the stage above, so look it up through its own box.
 */
const country = (place: number) =>
  column({ name: `box_country${place}`, width: 158, padding: [12, 8, 4, 8], gap: 0 }, [
    image("img_country", { at: COVER }),
    flag("spt_country_icon", 88, { self: "center" }),
    label("lb_name", { role: "small", align: "center", lines: 2, valign: "middle" }),
  ]);

export default dialog(
  largeWindow({ title: "rlb_title", titleKey: "Change_nation_title" }, [
    chosen,
    listPanel("lst_national", { empty: false }, [
      continent,
      row({ padding: [8, 16, 0, 16], gap: 8 }, [1, 2, 3, 4].map(country)),
    ]),
    actions([button("btn_ok", { key: "common_button_confirm", width: 360 })]),
  ]),
);
