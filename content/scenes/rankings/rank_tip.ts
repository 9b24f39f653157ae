/*
 * Lays out the list that opens from the button in a ranking tab.
 */
import { tabPage } from "../../kit";
import { chooserList } from "../club/parts/chooser";
import { PODIUM_HEIGHT, TOOLS_HEIGHT } from "./parts/ranking";

/**
 * The top is 240 + 80 - 4 = 316, which is 4 above the lower edge of the tools row.
 */
const at = { top: PODIUM_HEIGHT + TOOLS_HEIGHT - 4, right: 24 };

export default tabPage({}, [chooserList(1, { width: 256, at })]);
