/*
 * Holds the chooser's list, as wide as the `btn_tabs` button in teamoverview_tap02.
 */
import { chooserList } from "./parts/chooser";
import { comparisonPage } from "./parts/comparison";

export default comparisonPage({}, [chooserList(2, { width: 360, at: { top: -8, centerX: 0 } })]);
