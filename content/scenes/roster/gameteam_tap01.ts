/*
 * Puts the shared lineup page into a roster tab with default options.
 */
import { lineupPage } from "./parts/lineupPage";
import { rosterTab } from "./parts/rosterWindow";

export default rosterTab({}, [lineupPage()]);
