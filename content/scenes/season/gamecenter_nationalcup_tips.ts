import { color, dialog, divider, flag, label, listPanel, row, smallWindow } from "../../kit";

const FLAGS_IN_A_ROW = [0, 1, 2, 3];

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
    listPanel("plst_nation", { height: 600, empty: false }, [
      row({ height: 52 }, [label("lb_name", { role: "heading", color: color.head, caps: true })]),
      row(
        { height: 88, gap: 56 },
        FLAGS_IN_A_ROW.map((place) => flag(`spt_nation${place}`, 96)),
      ),
    ]),
  ]),
);
