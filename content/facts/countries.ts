/*
 * Lists the countries with their flag code, their name in two languages, their continent and the
 * pool their players' names come from. The facts are kept as compact tuples, which COUNTRIES turns
 * into objects once at load, in the same order. CONTINENTS serves both as the numbered list of
 * continents and as the source of the type that restricts a country's continent.
 */
import type { Translations } from "../define";
import type { NamePool } from "./names";

/** In the order of their numbers, from 1. */
export const CONTINENTS = [
  "Asia",
  "Europe",
  "NorthAmerica",
  "SouthAmerica",
  "Africa",
  "Oceania",
] as const;

export interface Country {
  /**
   * Not a position in COUNTRIES: ids run from 1 to 39 and then jump to 170, which sits at index
   * 39. Find a country by comparing ids, not by indexing.
   */
  id: number;
  /** ISO 3166 alpha-2, which also names the flag. */
  code: string;
  name: Translations;
  /**
   * Holds the name, not the number. The number is the index in CONTINENTS plus one, so "Africa" at
   * index 4 is 5.
   */
  continent: (typeof CONTINENTS)[number];
  names: NamePool;
}

/**
 * The two strings after the code are English, then Chinese; both are plain strings, so the
 * compiler would not catch a swap. Several countries share one name pool.
 */
const countries: [number, string, string, string, Country["continent"], NamePool][] = [
  [1, "ar", "Argentina", "阿根廷", "SouthAmerica", "hispanic"],
  [2, "au", "Australia", "澳大利亚", "Oceania", "english"],
  [3, "ao", "Angola", "安哥拉", "Africa", "african"],
  [4, "br", "Brazil", "巴西", "SouthAmerica", "hispanic"],
  [5, "cm", "Cameroon", "喀麦隆", "Africa", "african"],
  [6, "ca", "Canada", "加拿大", "NorthAmerica", "english"],
  [7, "cl", "Chile", "智利", "SouthAmerica", "hispanic"],
  [8, "co", "Colombia", "哥伦比亚", "SouthAmerica", "hispanic"],
  [9, "hr", "Croatia", "克罗地亚", "Europe", "slavic"],
  [10, "do", "Dominican Republic", "多米尼加", "NorthAmerica", "hispanic"],
  [11, "eg", "Egypt", "埃及", "Africa", "levantine"],
  [12, "fi", "Finland", "芬兰", "Europe", "continental"],
  [13, "fr", "France", "法国", "Europe", "continental"],
  [14, "de", "Germany", "德国", "Europe", "continental"],
  [15, "gr", "Greece", "希腊", "Europe", "continental"],
  [16, "it", "Italy", "意大利", "Europe", "continental"],
  [17, "jm", "Jamaica", "牙买加", "NorthAmerica", "english"],
  [18, "jp", "Japan", "日本", "Asia", "japanese"],
  [19, "jo", "Jordan", "约旦", "Asia", "levantine"],
  [20, "lv", "Latvia", "拉脱维亚", "Europe", "slavic"],
  [21, "lb", "Lebanon", "黎巴嫩", "Asia", "levantine"],
  [22, "us", "United States", "美国", "NorthAmerica", "english"],
  [23, "lt", "Lithuania", "立陶宛", "Europe", "slavic"],
  [24, "mx", "Mexico", "墨西哥", "NorthAmerica", "hispanic"],
  [25, "nz", "New Zealand", "新西兰", "Oceania", "english"],
  [26, "ng", "Nigeria", "尼日利亚", "Africa", "african"],
  [27, "ph", "Philippines", "菲律宾", "Asia", "hispanic"],
  [28, "pl", "Poland", "波兰", "Europe", "slavic"],
  [29, "sn", "Senegal", "塞内加尔", "Africa", "african"],
  [30, "rs", "Serbia", "塞尔维亚", "Europe", "slavic"],
  [31, "si", "Slovenia", "斯洛文尼亚", "Europe", "slavic"],
  [32, "za", "South Africa", "南非", "Africa", "african"],
  [33, "es", "Spain", "西班牙", "Europe", "hispanic"],
  [34, "tn", "Tunisia", "突尼斯", "Africa", "levantine"],
  [35, "tr", "Türkiye", "土耳其", "Europe", "levantine"],
  [36, "gb", "United Kingdom", "英国", "Europe", "english"],
  [37, "uy", "Uruguay", "乌拉圭", "SouthAmerica", "hispanic"],
  [38, "fj", "Fiji", "斐济", "Oceania", "english"],
  [39, "sg", "Singapore", "新加坡", "Asia", "chinese"],
  [170, "cn", "China", "中国", "Asia", "chinese"],
];

/** The client knows two ids: 22 stands in for an unknown country, and 170 has real-name rules. */
export const COUNTRIES: Country[] = countries.map(
  ([id, code, english, chinese, continent, names]) => ({
    id,
    code,
    name: [english, chinese],
    continent,
    names,
  }),
);
