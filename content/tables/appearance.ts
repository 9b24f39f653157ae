/*
 * Builds the tables of colours, logos and avatar parts from the shared lists of facts. Many ids
 * are positions in those lists, so inserting or reordering an entry renumbers the rows after it.
 * `swatches` feeds four colour tables, and the union's colour columns are matched to it by index.
 * Each `avatar_cloth` row pairs a face's id with the image of a body, which `BUILD_OF_FACE` picks.
 */
import { packLogo } from "../../src/qz/tools/logoCodec";
import {
  AVATAR_PARTS,
  type AvatarLayer,
  avatarImageName,
  avatarPartId,
  BUILD_OF_FACE,
  COLOURS,
  type Colour,
  FRAMES,
  FREE_FRAMES,
  FREE_MARKS,
  HAIR_COLOURS,
  idOf,
  layerNames,
  MARKS,
  PALETTE,
  SKIN_TONES,
  UNION_PARTS,
} from "../facts/appearance";
import { PRESET_LOGOS } from "../facts/looks";
import { numbered, tables } from "./lib/tables";

const FREE = 0;
const SUPPORTERS_ONLY = 1;
const colourId = (colour: Colour) => idOf(COLOURS, colour);
/**
 * `ColorID` comes from the colour's place in `COLOURS`, so a row and its id follow the same order.
 */
const swatches = COLOURS.map((colour) => ({
  ColorID: colourId(colour),
  ColorValue: PALETTE[colour],
}));

/** A new union's logo has colour 1 in all four places, so each column starts on another colour. */
const startingWith = (first: Colour) =>
  [first, ...COLOURS.filter((colour) => colour !== first)].map((colour) => PALETTE[colour]);
/**
 * Moving a colour to the front leaves the others in order: a, b, c starting with c becomes c, a,
 * b. The length stays the same, so each swatch finds a partner at its index.
 */
const unionAccents = startingWith("cream");
const unionFields = startingWith("blue");
const unionRims = startingWith("gold");

export default tables({
  defaultLogo: numbered(
    PRESET_LOGOS.map((parts) => ({
      Mark: parts.head_logo_id,
      Frame: parts.frame_logo_id,
      MarkColor1: parts.head_logo_color1,
      MarkColor2: parts.head_logo_color2,
      FrameColor1: parts.frame_logo_color1,
      FrameColor2: parts.frame_logo_color2,
      CombineNumber: String(packLogo(parts)),
    })),
  ),
  logoNew: MARKS.map((mark, index) => {
    // The variable names become the column names in the returned row, so renaming one renames a
    // column.
    const [MarkPath, MarkPart1, MarkPart2] = layerNames(mark);
    // The first `FREE_MARKS` entries are free and the rest are not, so a mark's place in the list
    // decides its access as well as its id.
    const UnlockType = index < FREE_MARKS ? FREE : SUPPORTERS_ONLY;
    return { Id: index + 1, MarkID: index + 1, MarkPath, MarkPart1, MarkPart2, UnlockType };
  }),
  logoFrame: FRAMES.map((frame, index) => {
    const [FramePath, FramePart1, FramePart2] = layerNames(frame);
    // Frames follow the same rule with a limit of their own.
    const UnlockType = index < FREE_FRAMES ? FREE : SUPPORTERS_ONLY;
    return { Id: index + 1, FrameID: index + 1, FramePath, FramePart1, FramePart2, UnlockType };
  }),
  logoColor: numbered(swatches),
  jerseyColor: numbered(swatches),
  arenaColor: numbered(swatches.map(({ ColorValue }) => ({ ColorValue }))),
  unionColor: numbered(
    swatches.map(({ ColorID, ColorValue }, index) => ({
      ColorID,
      ColorPattern1: ColorValue,
      ColorPattern2: unionAccents[index],
      ColorFrame1: unionFields[index],
      ColorFrame2: unionRims[index],
    })),
  ),
  unionLogo: UNION_PARTS.map(([mark, frame], index) => {
    // Each entry joins one mark with one frame, so a union picks both with a single id.
    const [UnionLogoPart0, UnionLogoPart1, UnionLogoPart2] = layerNames(mark);
    const [UnionFramePart0, UnionFramePart1, UnionFramePart2] = layerNames(frame);
    return {
      Id: index + 1,
      UnionLogoPart0,
      UnionLogoPart1,
      UnionLogoPart2,
      UnionFramePart0,
      UnionFramePart1,
      UnionFramePart2,
    };
  }),
  avatar_part: (Object.keys(AVATAR_PARTS) as AvatarLayer[]).flatMap((layer) =>
    AVATAR_PARTS[layer].styles.map((style) => ({
      Id: avatarPartId(layer, style),
      Path: avatarImageName(layer, style),
    })),
  ),
  avatar_cloth: AVATAR_PARTS.face.styles.map((face) => ({
    Id: avatarPartId("face", face),
    Path: avatarImageName("body", BUILD_OF_FACE[face]),
  })),
  avatar_color: numbered(
    Object.values({ ...SKIN_TONES, ...HAIR_COLOURS }).map((ColorShift) => ({ ColorShift })),
  ),
});
