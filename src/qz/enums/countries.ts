export enum EContinent {
  /** In the country table, marks a row that is only another id for a real country. */
  Special = 0,
  Asia = 1,
  Europe = 2,
  NorthAmerica = 3,
  SouthAmerica = 4,
  Africa = 5,
  Oceania = 6,
}
