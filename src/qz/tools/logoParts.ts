import { g_game } from "../../game/globals";
import { GetUnionLogoParamById, type LogoParam, packLogo, unpackLogo } from "./logoCodec";

/**
 * The six images of a logo: "fore" is the emblem and "back" the frame, each an outline and two
 * parts.
 */
export interface LogoPaths {
  fore: string;
  fore1: string;
  fore2: string;
  back: string;
  back1: string;
  back2: string;
}

const LAST_PRESET = 9;
/** The row to use in place of one that the tables lack. */
const FALLBACK_ROW = 1;

const BLANK_IMAGE = "ui/basic/1hslider$bar.png";
const _skip_logo = ["t_logo_b1_0", "t_logo_b9_0", "t_logo_b10_0"];

function preset(id: number): LogoParam | undefined {
  const row = id >= 1 && id <= LAST_PRESET ? g_game.zdb.defaultLogo.GetData(id) : undefined;
  return (
    row && {
      head_logo_id: row.Mark,
      head_logo_color1: row.MarkColor1,
      head_logo_color2: row.MarkColor2,
      frame_logo_id: row.Frame,
      frame_logo_color1: row.FrameColor1,
      frame_logo_color2: row.FrameColor2,
    }
  );
}

/**
 * Packs the parts into a logo's id. Ids from 1 to 9 stand for the preset logos: if the result is
 * one of these, changes `parts` to the preset's and packs them again.
 */
export function GetLogoIdByParam(parts: LogoParam): number {
  return packLogo(Object.assign(parts, preset(packLogo(parts))));
}

export function GetLogoParamById(id: number | string): LogoParam {
  return preset(Number(id)) ?? unpackLogo(id);
}

/** The logo's parts, or those of the first preset when its emblem or its frame is unknown. */
export function drawableLogo(id: number | string): LogoParam {
  const { logoNew, logoFrame } = g_game.zdb;
  const parts = GetLogoParamById(id);
  const isKnown = logoNew.HasId(parts.head_logo_id) && logoFrame.HasId(parts.frame_logo_id);
  return isKnown ? parts : GetLogoParamById(FALLBACK_ROW);
}

export function GetLogoPng(name: string): string {
  return _skip_logo.includes(name) ? BLANK_IMAGE : `ui/logo/${name}.png`;
}

export function GetUnionPng(name: string): string {
  return `ui/union/${name}.png`;
}

/** Turns the images' names into paths, which are empty until the tables have loaded. */
function logoPaths(toPath: (name: string) => string, names: (string | undefined)[]): LogoPaths {
  const [fore, fore1, fore2, back, back1, back2] = names.map((name) => (name ? toPath(name) : ""));
  return { fore, fore1, fore2, back, back1, back2 };
}

export function GetLogoFullPath(id: number | string): LogoPaths {
  const parts = drawableLogo(id);
  const mark = g_game.zdb.logoNew.GetData(parts.head_logo_id);
  const frame = g_game.zdb.logoFrame.GetData(parts.frame_logo_id);
  return logoPaths(GetLogoPng, [
    ...[mark?.MarkPath, mark?.MarkPart1, mark?.MarkPart2],
    ...[frame?.FramePath, frame?.FramePart1, frame?.FramePart2],
  ]);
}

/** The images of a union's logo. An unknown emblem or frame is replaced by the first one. */
export function GetUnionLogoFullPath(id: number | string): LogoPaths {
  const { unionLogo } = g_game.zdb;
  const parts = GetUnionLogoParamById(id);
  const mark = unionLogo.GetData(parts.head_logo_id) ?? unionLogo.GetData(FALLBACK_ROW);
  const frame = unionLogo.GetData(parts.frame_logo_id) ?? unionLogo.GetData(FALLBACK_ROW);
  return logoPaths(GetUnionPng, [
    ...[mark?.UnionLogoPart0, mark?.UnionLogoPart1, mark?.UnionLogoPart2],
    ...[frame?.UnionFramePart0, frame?.UnionFramePart1, frame?.UnionFramePart2],
  ]);
}
