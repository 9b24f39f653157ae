/*
 * Lays out a window that explains the cup's countries: a flag with a text on top, and below it a
 * panel with two layouts, a heading line and a line of four flags.
 */
import {
  color,
  column,
  dialog,
  divider,
  flag,
  label,
  listPanel,
  row,
  smallWindow,
} from "../../kit";

const FLAGS_IN_A_ROW = [0, 1, 2, 3];

/**
 * The place is part of the names, "spt_nation0" to "spt_nation3", which also keeps them apart from
 * the plain "spt_nation" above the panel. Four columns without gaps take 4 * 144 = 576.
 */
const country = (place: number) =>
  column({ width: 144 }, [
    flag(`spt_nation${place}`, 88, { self: "center" }),
    label(`lb_nation${place}`, { role: "heading", fontSize: 22, align: "center" }),
  ]);

export default dialog(
  smallWindow({ titleKey: "Nationalcup_countries", fill: color.stripe }, [
    row({}, [
      flag("spt_nation", 80),
      label("lb_desc", {
        key: "Nationalcup_country_tips1",
        lines: 3,
        valign: "middle",
      }),
    ]),
    divider({ fill: color.track }),
    listPanel("plst_nation", { height: 688, empty: false }, [
      row({ height: 52 }, [label("lb_name", { role: "heading", color: color.head, caps: true })]),
      row({ height: 112, gap: 0 }, FLAGS_IN_A_ROW.map(country)),
    ]),
  ]),
);
