/*
 * Puts the shared tactics page into a roster tab that starts right under the tab bar.
 */
import { TAB_HEIGHT } from "../../kit";
import { rosterTab } from "./parts/rosterWindow";
import { tacticsPage } from "./parts/tacticsPage";

export default rosterTab({ above: TAB_HEIGHT }, [tacticsPage()]);
