/*
 * Lays out the tab with the table of the user's own players, right under the tab bar.
 */
import { radius, TAB_HEIGHT } from "../../kit";
import { OWN_COLUMNS, playersTable } from "./parts/playersTable";
import { rosterTab } from "./parts/rosterWindow";

export default rosterTab({ above: TAB_HEIGHT, padding: [0, 0, radius.card, 0] }, [
  playersTable(OWN_COLUMNS),
]);
