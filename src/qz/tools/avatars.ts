import type { Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import { numbered } from "../../utils/numbered";
import { AddColorFilterToItem, tableColor } from "./tint";

export enum EAvatarPartKind {
  FACE = 1,
  HAIR = 2,
  MOUTH = 3,
  NOSE = 4,
  BROW = 5,
}

export type FaceBox = Sprite & Record<`spt_head${1 | 2 | 3 | 4 | 5 | 6 | 7}`, Sprite>;

const IDS_PER_KIND = 10000;
export const FACE_NUMBERS = 9;
const PART_LAYERS = 6;
const DEFAULT_SIZE = 200;

/**
 * Draws a face into the box's seven layers. The nine numbers of `face` are the skin colour, the
 * hair colour, six parts and one that is not drawn. The first part also picks the body.
 */
export function RefreshPlayerAvatar(
  face: readonly number[],
  container: FaceBox | undefined,
  width = DEFAULT_SIZE,
  height = DEFAULT_SIZE,
): void {
  if (face.length !== FACE_NUMBERS || !container) return;
  const { avatar_part, avatar_cloth, avatar_color } = g_game.zdb;
  const [skinColor, hairColor, ...parts] = face;
  const [skin, hair] = [skinColor, hairColor].map((id) =>
    tableColor(id === 0 ? undefined : avatar_color.GetData(id)?.ColorShift),
  );
  const tints = new Map([
    [EAvatarPartKind.FACE, skin],
    [EAvatarPartKind.NOSE, skin],
    [EAvatarPartKind.MOUTH, skin],
    [EAvatarPartKind.HAIR, hair],
    [EAvatarPartKind.BROW, hair],
  ]);

  for (const [index, layer] of numbered(container, "spt_head").entries()) {
    const id = parts[index % PART_LAYERS];
    const table = index < PART_LAYERS ? avatar_part : avatar_cloth;
    const row = id === 0 ? undefined : table.GetData(id);
    layer.size(width, height);
    layer.visible = row !== undefined;
    if (row) layer.skin = `ui/avatar/${row.Path}.png`;
    const tint = tints.get(Math.floor(id / IDS_PER_KIND));
    if (tint) AddColorFilterToItem(tint, layer);
  }
}

/** Draws a face at the size of its box. Hides the box if there is no face. */
export function drawFace(head: FaceBox, face: readonly number[] = []): void {
  head.visible = face.length > 0;
  RefreshPlayerAvatar(face, head, head.width, head.height);
}
