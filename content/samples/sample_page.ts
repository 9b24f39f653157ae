/*
 * Shows a striped list with one sample row, in which an icon, a name over a progress bar, and a
 * button stand side by side.
 */
import {
  button,
  column,
  currencyIcon,
  label,
  listPanel,
  listRow,
  progressBar,
  tabPage,
} from "../kit";

export default tabPage({}, [
  listPanel("lst_rewards", { striped: true }, [
    listRow({ height: 112 }, [
      currencyIcon("gold", { size: 64 }),
      column({ gap: 8 }, [label("rlb_mission_name", { role: "strong" }), progressBar("pgb_done")]),
      button("btn_claim", { kind: "claim", size: "medium", key: "common_claim" }),
    ]),
  ]),
]);
