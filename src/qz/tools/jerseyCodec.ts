import { packHalves, unpackHalves } from "./colouredHalves";

/**
 * A pattern and two colours for the home jersey, and the same for the away jersey. A court is
 * stored in the same form, but uses only the home parts. Colours are numbered from 1.
 */
export interface JerseyParam {
  home_pattern: number;
  home_pcolor: number;
  home_scolor: number;
  away_pattern: number;
  away_pcolor: number;
  away_scolor: number;
}

/** What a jersey value of 0 stands for. */
export const DEFAULT_JERSEY = 0x0e014001;
/** The court value for neutral ground, and for a club that has not styled its court. */
export const NEUTRAL_COURT = 0x39040001;

export function BuildSupporterValue(parts: JerseyParam): number {
  return packHalves(
    [parts.home_pattern, parts.home_pcolor, parts.home_scolor],
    [parts.away_pattern, parts.away_pcolor, parts.away_scolor],
  );
}

export function GetAnalysisSupporterValue(value: number | string): JerseyParam {
  const [home, away] = unpackHalves(value);
  const [home_pattern, home_pcolor, home_scolor] = home;
  const [away_pattern, away_pcolor, away_scolor] = away;
  return { home_pattern, home_pcolor, home_scolor, away_pattern, away_pcolor, away_scolor };
}

export function GetAnalysisJersey(value: number | string): JerseyParam {
  return GetAnalysisSupporterValue(Number(value) || DEFAULT_JERSEY);
}
