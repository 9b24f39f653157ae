import { loader } from "../../engine";
import { g_game } from "../../game/globals";
import { ZParameterIndex } from "../../parameter_def";
import type { Layout } from "../../ui";
import type { ColorRGB } from "../../utils/QColorRGBA";
import { EMatchType } from "../QGameEnum";
import { GetAnalysisSupporterValue, NEUTRAL_COURT } from "./jerseyCodec";
import { _GetJerseyColor } from "./jerseys";
import { RefreshLogo } from "./logos";
import { AddColorFilterToItem } from "./tint";

/** The part of a match record's head that tells where the match is played. */
export interface MatchVenue {
  /** The home club's court value: its court's pattern and colours in one number, or 0 for none. */
  readonly Groud: number;
  readonly MatchType: EMatchType;
  readonly Round: number;
  readonly HomeInfo: { readonly Head: number | string };
}

export type CourtBox = Layout<"scene/game_match">["box_bg"];
type PaintedAreas = Pick<CourtBox, keyof CourtBox & `pattern_color${number}`>;

const PRIMARY_AREAS = [11, 12, 13, 14, 15] as const;
const SECONDARY_AREAS = [21, 22] as const;
const NEUTRAL_PATTERN = GetAnalysisSupporterValue(NEUTRAL_COURT).home_pattern;

function isAtHomeCourt({ MatchType, Round }: MatchVenue): boolean {
  if (MatchType === EMatchType.CUP) {
    return Round < g_game.GetParamVal(ZParameterIndex.TLP_CANCEL_CUP_HOME_ADVANTAGE);
  }
  return [EMatchType.LEAGUE, EMatchType.PLAY_OFFS, EMatchType.KNOCKOUT].includes(MatchType);
}

/** The home club's court value where the match is played on its own court, and otherwise 0. */
function ownStyle(head: MatchVenue): number {
  return isAtHomeCourt(head) ? head.Groud : 0;
}

/**
 * Loads the picture of the court's floor. Calls `done` even if that fails, as the court keeps its
 * previous floor until the new one has loaded.
 */
export function loadFloor(head: MatchVenue, done: () => void): void {
  loader.load(floorOf(ownStyle(head) || NEUTRAL_COURT), "image", done);
}

/** Draws a court: the floor, the painted areas and the logo in the centre circle. */
export function SetStadium(box: CourtBox, head: MatchVenue): void {
  const style = ownStyle(head);
  paintFloor(box, style || NEUTRAL_COURT);

  const { spt_logo: clubLogo, sp_nologo: plainLogo } = box;
  clubLogo.visible = style !== 0;
  plainLogo.visible = style === 0;
  if (style !== 0) RefreshLogo(head.HomeInfo.Head, clubLogo);
  else if (isAtHomeCourt(head) || g_game.is_cn_strict) plainLogo.skin = "ui/live/court_logo.png";
  else plainLogo.skin = "ui/live/court_orvlogo.png";
}

function paintFloor(box: CourtBox, court: number): void {
  const floor = box.img_bg;
  const { texture } = floor;
  floor.skin = floorOf(court);
  // Keeps the previous floor until the new one has loaded.
  floor.texture ??= texture;

  const { pcolor, scolor } = _GetJerseyColor(true, court);
  paintCourtAreas(box, pcolor, scolor);
}

/** A court value may have colours but no pattern. Such a court gets the neutral pattern. */
function floorOf(court: number): string {
  return floorPicture(GetAnalysisSupporterValue(court).home_pattern || NEUTRAL_PATTERN);
}

export function floorPicture(pattern: number): string {
  return `ui/live/court_01_${pattern}.png`;
}

export function paintCourtAreas(box: PaintedAreas, pcolor: ColorRGB, scolor: ColorRGB): void {
  for (const area of PRIMARY_AREAS) AddColorFilterToItem(pcolor, box[`pattern_color${area}`]);
  for (const area of SECONDARY_AREAS) AddColorFilterToItem(scolor, box[`pattern_color${area}`]);
}
