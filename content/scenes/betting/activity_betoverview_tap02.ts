/*
 * Lists the two clubs' statistics on a page under the comparison's header.
 */
import { statisticsList } from "../club/parts/comparison";
import { comparePage } from "./parts/comparePage";

export default comparePage([statisticsList()]);
