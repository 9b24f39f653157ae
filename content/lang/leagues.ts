import { texts } from "../define";
import { HONOURS, RECORD_LISTS } from "../facts/honours";
import { numberedTexts } from "../tables/lib/tables";

/** A season's honours have only blanks between them, so each brings a bullet and wraps whole. */
const bulleted = (name: string) => `• ${name}`.replaceAll(" ", "\u00A0");

export default texts({
  ...numberedTexts("LeagueName_", [
    ["Amateur League", "业余联赛"],
    ["District League", "地区联赛"],
    ["City League", "城市联赛"],
    ["Regional League", "大区联赛"],
    ["National League", "全国联赛"],
    ["Elite League", "精英联赛"],
    ["Continental League", "洲际联赛"],
    ["World League", "世界联赛"],
    ["Legends League", "传奇联赛"],
  ]),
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
    ["at least {0} matches played", "至少出场{0}次"],
    ["at least {0} field goals made", "至少命中{0}球"],
    ["at least {0} three-pointers made", "至少命中{0}个三分球"],
  ]),
});
