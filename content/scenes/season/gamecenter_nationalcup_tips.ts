import {
  CENTER,
  closeButton,
  color,
  dialog,
  divider,
  flag,
  label,
  listPanel,
  row,
  tipCard,
} from "../../kit";

const FLAGS_IN_A_ROW = [0, 1, 2, 3];

export default dialog(
  tipCard({ at: CENTER, mouseEnabled: true, gap: 16 }, [
    row({}, [
      flag("spt_nation", 80),
      label("lb_desc", {
        key: "Nationalcup_country_tips1",
        tone: "light",
        lines: 3,
        valign: "middle",
      }),
      closeButton("btn_close", { self: "start" }),
    ]),
    divider({ fill: color.plate }),
    listPanel("plst_nation", { height: 680, empty: false }, [
      row({ height: 52 }, [label("lb_name", { role: "heading", tone: "mutedLight" })]),
      row(
        { height: 80, gap: 40 },
        FLAGS_IN_A_ROW.map((place) => flag(`spt_nation${place}`, 88)),
      ),
    ]),
  ]),
);
