/*
 * Shows the roster's shared players table with the set of columns meant for a club.
 */
import { tabPage } from "../../kit";
import { CLUB_COLUMNS, playersTable } from "../roster/parts/playersTable";

export default tabPage({}, [playersTable(CLUB_COLUMNS)]);
