import { ZdbData } from "../ZdbData";

/** A preset club logo. Row 1 also replaces a logo that cannot be drawn. */
export class CZdbDefaultLogo extends ZdbData {
  Id = 0;
  Mark = 0;
  Frame = 0;
  MarkColor1 = 0;
  MarkColor2 = 0;
  FrameColor1 = 0;
  FrameColor2 = 0;
  CombineNumber = "";
}

/** The emblem of a club logo. */
export class CZdbLogoNew extends ZdbData {
  Id = 0;
  MarkID = 0;
  MarkPath = "";
  MarkPart1 = "";
  MarkPart2 = "";
  MarkColor1 = 0;
  MarkColor2 = 0;
  UnlockType = 0;
}

/** The frame of a club logo. */
export class CZdbLogoFrame extends ZdbData {
  Id = 0;
  FrameID = 0;
  FramePath = "";
  FramePart1 = "";
  FramePart2 = "";
  FrameColor1 = 0;
  FrameColor2 = 0;
  UnlockType = 0;
}

/** A logo colour, as "r,g,b". */
export class CZdbLogoColor extends ZdbData {
  Id = 0;
  ColorID = 0;
  ColorValue = "";
}

/** A jersey colour, as "r,g,b". */
export class CZdbJerseyColor extends CZdbLogoColor {}

/** A court colour, as "r,g,b"; jerseys take their trim from the same list. */
export class CZdbArenaColor extends ZdbData {
  Id = 0;
  ColorValue = "";
}

/** What one colour number stands for in each of the four coloured parts of a union logo. */
export class CZdbUnionColor extends ZdbData {
  Id = 0;
  ColorID = 0;
  ColorPattern1 = "";
  ColorPattern2 = "";
  ColorFrame1 = "";
  ColorFrame2 = "";
}

/** An emblem and a frame for union logos, each in three layers. A logo may combine two rows. */
export class CZdbUnionLogo extends ZdbData {
  Id = 0;
  UnionFramePart0 = "";
  UnionFramePart1 = "";
  UnionFramePart2 = "";
  UnionLogoPart0 = "";
  UnionLogoPart1 = "";
  UnionLogoPart2 = "";
  UnionFrameColor1 = 0;
  UnionFrameColor2 = 0;
  UnionLogoColor1 = 0;
  UnionLogoColor2 = 0;
}

/** A layer of a face. */
export class CZdbAvatarPart extends ZdbData {
  Id = 0;
  Path = "";
}

/** The clothes under a face. */
export class CZdbAvatarCloth extends CZdbAvatarPart {}

/** A skin or hair tint, as "r,g,b". */
export class CZdbAvatarColor extends ZdbData {
  Id = 0;
  ColorShift = "";
}

/** A club mark and what unlocks it. */
export class CZdbTeammark extends ZdbData {
  Id = 0;
  MarkPath = "";
  UnlockType = 0;
  UnlockTypePara = 0;
}
