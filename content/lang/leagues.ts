/*
 * Generates numbered league texts from the shared lists of league names, honours and record lists,
 * and adds three qualifying conditions written out here. Names are thus kept in the facts modules
 * and only their framing is decided here.
 */
import { texts } from "../define";
import { HONOURS, RECORD_LISTS } from "../facts/honours";
import { LEAGUE_NAMES } from "../facts/leagues";
import { numberedTexts } from "../tables/lib/tables";

/**
 * Only blanks separate a season's honours. So each starts with a bullet, and never breaks in two.
 */
const bulleted = (name: string) => `• ${name}`.replaceAll(" ", "\u00A0");

/**
 * HONOURS feeds two families in the same order, so an honour has the same place in both. The
 * moment form gets its bullet before the blanks are replaced, which ties the bullet to the name as
 * well; the count form keeps ordinary blanks, and 3 gives "3× " before the English name.
 * Reordering a source list moves its names to other keys.
 */
export default texts({
  ...numberedTexts("LeagueName_", LEAGUE_NAMES),
  ...numberedTexts(
    "league_honour_moment",
    HONOURS.map(({ name: [english, chinese] }) => [bulleted(english), bulleted(chinese)]),
  ),
  ...numberedTexts(
    "league_honour_count",
    HONOURS.map(({ name: [english, chinese] }) => [`{0}× ${english}`, `{0}次${chinese}`]),
  ),
  ...numberedTexts(
    "league_record",
    RECORD_LISTS.map(({ name }) => name),
  ),
  ...numberedTexts("league_history_tip", [
    ["at least {0} games played", "至少出场{0}次"],
    ["at least {0} field goals made", "至少命中{0}球"],
    ["at least {0} three-pointers made", "至少命中{0}个三分球"],
  ]),
});
