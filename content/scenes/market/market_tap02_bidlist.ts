/*
 * Describes the row for the coaches' bid list: speciality, name with position and level, price
 * over time, and the bid button.
 */
import { column, label } from "../../kit";
import { bidListWindow } from "./parts/listPage";
import * as lot from "./parts/lots";

export default bidListWindow(
  lot.lotRow(132, [
    lot.speciality,
    column({}, [lot.name, label("lb_pos", { tone: "muted" }), label("lb_lv", { tone: "action" })]),
    column({ width: lot.COLUMNS.time }, [lot.price, lot.timeLeft]),
    lot.bidButton,
  ]),
);
