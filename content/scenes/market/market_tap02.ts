/*
 * Describes the market's coach page to listPage, in the same way as a page for players but with a
 * speciality in place of positions and an extra question button.
 */
import { column, iconButton, label, sortHead, spacer, underSortHead } from "../../kit";
import { coachFilter } from "./parts/filters";
import { listPage } from "./parts/listPage";
import * as lot from "./parts/lots";

const { level } = lot.COLUMNS;

/**
 * The leading spacer pushes the level head to the right. Its width is also used for lb_lv, so both
 * have to change together.
 */
export default listPage({
  ownKey: "trainer_mytrainer",
  filterKey: "trainer_type",
  heads: [spacer(), sortHead("box_title_lv", { width: level })],
  filter: coachFilter,
  tools: [iconButton("btn_tips", "question")],
  cell: lot.lotRow(108, [
    lot.speciality,
    column({}, [
      lot.line([lot.name, lot.sign]),
      lot.line([
        label("lb_pos", { tone: "muted" }),
        label("lb_lv", { align: "center", ...underSortHead(level) }),
        lot.price,
        lot.timeLeft,
      ]),
    ]),
  ]),
});
