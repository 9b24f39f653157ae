/*
 * Shows the shared list of club facts side by side on a comparison page.
 */
import { CLUB_FACTS, comparisonPage, sideBySide } from "./parts/comparison";

export default comparisonPage({}, [sideBySide(CLUB_FACTS)]);
