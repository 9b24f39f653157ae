/*
 * Puts the shared tactics page into a roster tab with default options.
 */
import { rosterTab } from "./parts/rosterWindow";
import { tacticsPage } from "./parts/tacticsPage";

export default rosterTab({}, [tacticsPage()]);
