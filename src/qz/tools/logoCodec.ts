import { packHalves, unpackHalves } from "./colouredHalves";

/** The parts of a club's or a union's logo; "head" is the mark. Colours count from 1. */
export interface LogoParam {
  head_logo_id: number;
  head_logo_color1: number;
  head_logo_color2: number;
  frame_logo_id: number;
  frame_logo_color1: number;
  frame_logo_color2: number;
}

/** Knows nothing of presets; `GetLogoIdByParam` does. */
export function packLogo(parts: LogoParam): number {
  return packHalves(
    [parts.frame_logo_id, parts.frame_logo_color1, parts.frame_logo_color2],
    [parts.head_logo_id, parts.head_logo_color1, parts.head_logo_color2],
  );
}

/** Knows nothing of presets; `GetLogoParamById` does. */
export function unpackLogo(id: number | string): LogoParam {
  const [frame, mark] = unpackHalves(id);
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
