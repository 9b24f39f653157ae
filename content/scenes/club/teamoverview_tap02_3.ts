/*
 * Fills a comparison page with the shared statistics list and nothing else.
 */
import { comparisonPage, statisticsList } from "./parts/comparison";

export default comparisonPage({}, [statisticsList()]);
