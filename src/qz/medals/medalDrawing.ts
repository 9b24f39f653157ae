/*
 * Draws medals by giving a frame sprite and an icon sprite their pictures and then tinting the
 * icon with the colour of the medal's level. A slot value is sorted into medal, empty or locked,
 * and the tables in `g_game.zdb` supply the pictures and colours of medals. Both drawing functions
 * set skins through `showMedalPicture`, which leaves a sprite as it is when there is no picture
 * name, so a reused sprite then keeps its former skin.
 */
import type { Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import { EColorType } from "../../utils/EColorType";
import type { ColorRGB } from "../../utils/QColorRGBA";
import { BASIC_ICON, basicFrameName } from "../data/medals/CBaiscMedal";
import { EMPTY_SLOT, isMedal } from "../data/players/attributes";
import type { CPlayerData } from "../data/players/CPlayerData";
import { EMedalType, ESkillItemStatus } from "../QGameEnum";
import { AddColorFilterToItem, tableColor } from "../tools/tint";

/** A slot and its medal, if any. `zdb_id` is the medal's id, or `EMPTY_SLOT` or `LOCKED_SLOT`. */
export interface CMedalBasicItem {
  type: EMedalType;
  status: ESkillItemStatus;
  zdb_id: number;
}

const LOCKED_PICTURE = "honorskill_0_1";
const EMPTY_PICTURE = "honorskill_0_2";
const UNLEARNED_COLOR: ColorRGB = { r: 186, g: 186, b: 186 };

export function showMedalPicture(sprite: Sprite, picture: string | undefined): void {
  if (picture) sprite.skin = `ui/honorskill/${picture}.png`;
}

/** Draws what a skill-medal slot holds. */
export function RefreshSkillMedal(frame: Sprite, icon: Sprite, slotValue: number): void {
  const { honorskill, honorskilllevelup } = g_game.zdb;
  // An id without a row in the table also counts as no medal. As it differs from `EMPTY_SLOT`, it
  // is drawn as locked.
  const medal = isMedal(slotValue) ? honorskill.GetData(slotValue) : undefined;
  frame.visible = medal !== undefined;
  if (!medal) {
    showMedalPicture(icon, slotValue === EMPTY_SLOT ? EMPTY_PICTURE : LOCKED_PICTURE);
    // The icon may still carry the level colour of a medal that was drawn on it before.
    AddColorFilterToItem(EColorType.White, icon);
    return;
  }
  icon.visible = true;
  showMedalPicture(frame, medal.SkillFrameType);
  showMedalPicture(icon, medal.SkillIcon);
  const level = honorskilllevelup.GetData(medal.SkillLV);
  if (level) AddColorFilterToItem(tableColor(level.SkillLevelColor), icon);
}

/** Draws a cell of the medal tab. The caller must draw the frame of a six-attribute medal. */
export function RefreshMedal(
  player: CPlayerData,
  entry: CMedalBasicItem,
  fundamental: boolean,
  frame: Sprite,
  icon: Sprite,
): void {
  const level = player.GetMedalLevel(entry.zdb_id, fundamental);
  showMedalPicture(frame, framePicture(entry, level));
  // A fundamental medal that is not learned keeps the icon its sprite already has.
  // `drawSixAttributeCell` sets the icon itself afterwards.
  if (!fundamental || entry.status === ESkillItemStatus.HasBeenLearning)
    showMedalPicture(icon, iconPicture(entry));
  AddColorFilterToItem(levelColor(entry.type, level), icon);
}

function framePicture({ type, zdb_id }: CMedalBasicItem, level: number): string | undefined {
  if (type === EMedalType.SAMedal) return undefined;
  if (type === EMedalType.BasicMedal) return basicFrameName(level);
  if (isMedal(zdb_id)) return g_game.zdb.honorskill.GetData(zdb_id)?.SkillFrameType;
  return zdb_id === EMPTY_SLOT ? LOCKED_PICTURE : EMPTY_PICTURE;
}

function iconPicture({ type, status, zdb_id }: CMedalBasicItem): string | undefined {
  // The order of these checks matters: a locked entry gets the locked picture whatever its type,
  // and a basic medal gets its fixed icon even while it is merely unlocked.
  if (status === ESkillItemStatus.locking) return LOCKED_PICTURE;
  if (type === EMedalType.BasicMedal) return BASIC_ICON;
  if (status === ESkillItemStatus.HasBeenUnlocked) return EMPTY_PICTURE;
  const { honorskill, honorskill_fundamental } = g_game.zdb;
  const medals = type === EMedalType.SAMedal ? honorskill_fundamental : honorskill;
  return medals.GetData(zdb_id)?.SkillIcon;
}

function levelColor(type: EMedalType, level: number): ColorRGB {
  const { honorskilllevelup, honorskill_fundamentallevelup } = g_game.zdb;
  // Level 0 borrows the colour of row 1 here, while the other types turn grey at 0 or below.
  if (type === EMedalType.MainMedal)
    return tableColor(honorskilllevelup.GetData(level || 1)?.SkillLevelColor);
  if (level <= 0) return UNLEARNED_COLOR;
  const row = honorskill_fundamentallevelup.rows.find((it) => it.Level === level);
  return tableColor(row?.SkillLevelColor);
}
