import { DeserializationInt, SerializationInt } from "../../utils/numbers";
import { packHalves, unpackHalves } from "./colouredHalves";

/** The parts of a club's or a union's logo; "head" is the emblem. Colours are numbered from 1. */
export interface LogoParam {
  head_logo_id: number;
  head_logo_color1: number;
  head_logo_color2: number;
  frame_logo_id: number;
  frame_logo_color1: number;
  frame_logo_color2: number;
}

/** Packs the parts into a logo's id. `GetLogoIdByParam` also handles ids that belong to presets. */
export function packLogo(parts: LogoParam): number {
  return packHalves(
    [parts.frame_logo_id, parts.frame_logo_color1, parts.frame_logo_color2],
    [parts.head_logo_id, parts.head_logo_color1, parts.head_logo_color2],
  );
}

/** Reads the parts out of a logo's id. `GetLogoParamById` also handles the ids of presets. */
export function unpackLogo(id: number | string): LogoParam {
  return logoParam(...unpackHalves(id));
}

const SHAPE_BITS = 8;
const COLOR_BITS = 4;

/**
 * Packs a union's logo. Unlike in a club's logo, all numbers are stored minus 1, not only the
 * colours. The emblem and the frame each come before their colours, not after them.
 */
export function GetUnionLogoIdByParam(parts: LogoParam): number {
  return SerializationInt(
    ...[parts.frame_logo_id, SHAPE_BITS],
    ...[parts.frame_logo_color1, COLOR_BITS],
    ...[parts.frame_logo_color2, COLOR_BITS],
    ...[parts.head_logo_id, SHAPE_BITS],
    ...[parts.head_logo_color1, COLOR_BITS],
    ...[parts.head_logo_color2, COLOR_BITS],
  );
}

export function GetUnionLogoParamById(id: number | string): LogoParam {
  const half = [SHAPE_BITS, COLOR_BITS, COLOR_BITS];
  const values = DeserializationInt(Number(id), ...half, ...half);
  return logoParam(values.slice(0, half.length), values.slice(half.length));
}

function logoParam(frame: readonly number[], mark: readonly number[]): LogoParam {
  const [frame_logo_id, frame_logo_color1, frame_logo_color2] = frame;
  const [head_logo_id, head_logo_color1, head_logo_color2] = mark;
  return {
    head_logo_id,
    head_logo_color1,
    head_logo_color2,
    frame_logo_id,
    frame_logo_color1,
    frame_logo_color2,
  };
}
