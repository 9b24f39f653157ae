import type { Sprite } from "../../../engine";
import { RefreshPlayerAvatar } from "../../tools/avatars";

/** The templates of a ranking, whose first row stands out. */
export enum ERankTemplate {
  First,
  Other,
}

export function rankTemplate(index: number): ERankTemplate {
  return index === 0 ? ERankTemplate.First : ERankTemplate.Other;
}

/** Draws a face as large as its place. Without one the place is left empty. */
export function drawFace(head: Sprite, face: readonly number[] = []): void {
  head.visible = face.length > 0;
  RefreshPlayerAvatar(face, head, head.width, head.height);
}
