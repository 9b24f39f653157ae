/*
 * Describes the row for the players' bid list and hands it to bidListWindow. No sort heads are
 * given, so the age has a caption beside it, and the price stands above the time in one column.
 */
import { caption, column, label } from "../../kit";
import { bidListWindow } from "./parts/listPage";
import * as lot from "./parts/lots";

export default bidListWindow(
  lot.lotRow(148, [
    lot.positions,
    column({}, [
      lot.name,
      lot.quality,
      lot.line([
        caption("common_player_age", { role: "small", tone: "muted", width: 48 }),
        label("lb_age", { width: 36 }),
        lot.medals,
      ]),
    ]),
    column({ width: lot.COLUMNS.time }, [lot.price, lot.timeLeft]),
    lot.bidButton,
  ]),
);
