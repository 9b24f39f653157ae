/*
 * Describes the market's player page to listPage: text keys, sort heads, filter and row template.
 * The row is put together from the shared pieces in lots.
 */
import { column, label, sortHead, spacer, underSortHead } from "../../kit";
import { playerFilter } from "./parts/filters";
import { listPage } from "./parts/listPage";
import * as lot from "./parts/lots";

/**
 * Head and cell must take the same width, or the ages would not stand under their sort head.
 */
const { age } = lot.COLUMNS;

export default listPage({
  ownKey: "transfer_tab_my_player",
  filterKey: "transfer_screen",
  heads: [sortHead("box_title_star"), sortHead("box_title_age", { width: age })],
  filter: playerFilter,
  cell: lot.lotRow(116, [
    lot.positions,
    column({}, [
      lot.line([
        lot.name,
        label("lb_age", { align: "center", ...underSortHead(age) }),
        lot.price,
        lot.timeLeft,
      ]),
      lot.line([lot.quality, spacer(), lot.medals, spacer(4), lot.sign]),
    ]),
  ]),
});
