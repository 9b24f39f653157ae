import fc from "fast-check";
import { describe, expect, it } from "vitest";
import {
  BuildSupporterValue,
  GetAnalysisJersey,
  GetAnalysisSupporterValue,
  type JerseyParam,
} from "./jerseyCodec";
import { GetUnionLogoIdByParam, GetUnionLogoParamById, packLogo, unpackLogo } from "./logoCodec";

type Side = [pattern: number, primary: number, secondary: number];

const jersey = (home: Side, away: Side): JerseyParam => ({
  home_pattern: home[0],
  home_pcolor: home[1],
  home_scolor: home[2],
  away_pattern: away[0],
  away_pcolor: away[1],
  away_scolor: away[2],
});

describe("appearance codecs", () => {
  it.each([
    [234962945, jersey([1, 1, 15], [1, 5, 1])],
    [956563457, jersey([4, 4, 10], [1, 1, 1])],
    [-16252927, jersey([8, 16, 16], [1, 1, 1])],
    [0, jersey([0, 1, 1], [0, 1, 1])],
  ])("packs and reads the style value %i", (value, parts) => {
    expect(BuildSupporterValue(parts)).toBe(value);
    expect(GetAnalysisSupporterValue(value)).toEqual(parts);
  });

  it("reads a jersey of 0 as the default one", () => {
    expect(GetAnalysisJersey("0")).toEqual(jersey([1, 1, 15], [1, 5, 1]));
  });

  it("packs a club's logo in a different order from a union's", () => {
    const parts = {
      head_logo_id: 0x12,
      head_logo_color1: 4,
      head_logo_color2: 5,
      frame_logo_id: 0x96,
      frame_logo_color1: 11,
      frame_logo_color2: 8,
    };
    expect(packLogo(parts)).toBe(0xa7963412 | 0);
    expect(GetUnionLogoIdByParam(parts)).toBe(0x95a71134 | 0);
  });

  it("keeps every signed 32-bit value, also when it comes as text", () => {
    fc.assert(
      fc.property(fc.integer(), (value) => {
        expect(packLogo(unpackLogo(`${value}`))).toBe(value);
        expect(GetUnionLogoIdByParam(GetUnionLogoParamById(`${value}`))).toBe(value);
        expect(BuildSupporterValue(GetAnalysisSupporterValue(`${value}`))).toBe(value);
      }),
    );
  });
});
