/*
 * Supplies the names of countries, built from COUNTRIES, and of six continents.
 */
import { texts } from "../define";
import { COUNTRIES } from "../facts/countries";

/**
 * A country's key is "countryname_" plus its id, so 7 gives countryname_7. The table is tagged
 * "country" through the second argument.
 */
export default texts(
  {
    ...Object.fromEntries(COUNTRIES.map(({ id, name }) => [`countryname_${id}`, name])),
    common_continent_Asia: ["Asia", "亚洲"],
    common_continent_Europe: ["Europe", "欧洲"],
    common_continent_NorthAmerica: ["North America", "北美洲"],
    common_continent_SouthAmerica: ["South America", "南美洲"],
    common_continent_Africa: ["Africa", "非洲"],
    common_continent_Oceania: ["Oceania", "大洋洲"],
  },
  "country",
);
