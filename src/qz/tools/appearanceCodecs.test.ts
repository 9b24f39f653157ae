/*
 * Checks the packing of jerseys, club logos and union logos into signed 32-bit numbers, first with
 * known values and then with random ones. Each format must survive unpacking and packing without
 * losing a bit, also when the value arrives as text.
 */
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

describe("storing a club's appearance in numbers", () => {
  // In the third row, home pattern 8 with colours 16 and 16 gives the upper half 0xff08. Its top
  // bit is the sign, so the value is negative.
  it.each([
    [234962945, jersey([1, 1, 15], [1, 5, 1])],
    [956563457, jersey([4, 4, 10], [1, 1, 1])],
    [-16252927, jersey([8, 16, 16], [1, 1, 1])],
    [0, jersey([0, 1, 1], [0, 1, 1])],
  ])("packs a jersey's patterns and colours into %i, and unpacks them again", (value, parts) => {
    expect(BuildSupporterValue(parts)).toBe(value);
    expect(GetAnalysisSupporterValue(value)).toEqual(parts);
  });

  it("reads a stored jersey of 0 as the default jersey", () => {
    expect(GetAnalysisJersey("0")).toEqual(jersey([1, 1, 15], [1, 5, 1]));
  });

  it("packs the parts of a club's logo in a different order from those of a union's logo", () => {
    const parts = {
      head_logo_id: 0x12,
      head_logo_color1: 4,
      head_logo_color2: 5,
      frame_logo_id: 0x96,
      frame_logo_color1: 11,
      frame_logo_color2: 8,
    };
    // Frame colours 11 and 8 are stored as a and 7, ahead of shape 96; the union format stores 95
    // first, then a7. `| 0` makes the literal signed.
    expect(packLogo(parts)).toBe(0xa7963412 | 0);
    expect(GetUnionLogoIdByParam(parts)).toBe(0x95a71134 | 0);
  });

  it("unpacks any signed 32-bit value, and packs it into the same value again", () => {
    fc.assert(
      fc.property(fc.integer(), (value) => {
        // Uses the plain codec, because ids 1 to 9 would turn into their presets' parts and pack
        // differently.
        expect(packLogo(unpackLogo(`${value}`))).toBe(value);
        expect(GetUnionLogoIdByParam(GetUnionLogoParamById(`${value}`))).toBe(value);
        expect(BuildSupporterValue(GetAnalysisSupporterValue(`${value}`))).toBe(value);
      }),
    );
  });
});
