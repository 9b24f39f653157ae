import { CONTINENTS, COUNTRIES } from "../facts/countries";
import { GIFT_SURNAMES } from "../facts/giftPlayers";
import { NAME_POOLS } from "../facts/names";
import { numbered, tables } from "./lib/tables";

const ENGLISH = 1;
const CHINESE = 2;
const pools = Object.values(NAME_POOLS);

export default tables({
  setting_language: [
    { Id: ENGLISH, Language: "English", Text: "EN" },
    { Id: CHINESE, Language: "简体中文", Text: "CN" },
  ],
  country: [
    ...COUNTRIES.map(({ id, code, name: [english], continent, names }) => ({
      Id: id,
      // The platform centre reports a user's country under this name.
      Name: english,
      EnglishName: english,
      ShortName: code.toUpperCase(),
      PlayerFirstName: names,
      PlayerLastName: names,
      NationalFlag: `${code}.png`,
      DefaultLanguage: code === "cn" ? CHINESE : ENGLISH,
      Continent: CONTINENTS.indexOf(continent) + 1,
      Continent_name: `common_continent_${continent}`,
      Nation_rank: 100,
      World_rank: 1000,
    })),
    // A row without a continent is another name of the country in `Real_name`.
    { Id: 201, Name: "Turkey", NationalFlag: "tr.png", DefaultLanguage: ENGLISH, Real_name: 35 },
  ],
  // The client puts the two spellings together with nothing between them.
  cn_firstname: numbered(
    pools.flatMap(({ first, joiner }) =>
      first.map(({ English, Chinese }) => ({ English, Chinese: Chinese + joiner })),
    ),
  ),
  cn_lastname: numbered([...pools.flatMap(({ last }) => last), ...GIFT_SURNAMES]),
});
