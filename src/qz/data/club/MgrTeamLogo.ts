import { g_game } from "../../../game/globals";

export enum ELogoType {
  Head = 0,
  Frame = 1,
}

export enum EUnlockType {
  Free = 0,
  Supporter = 1,
}

/** A logo's mark or frame, with the names of its outline and of the two layers that take colors. */
export interface LogoPart {
  id: number;
  path1: string;
  path2: string;
  path3: string;
}

interface ClubLogoPart extends LogoPart {
  unlock_type: EUnlockType;
}

/** A design that is missing, or has an unlock type that this client doesn't know, is locked. */
export function isDesignUnlocked(design: { unlock_type: EUnlockType } | undefined): boolean {
  if (design?.unlock_type === EUnlockType.Supporter) return g_game.mgr_supporter.IsSupporter();
  return design?.unlock_type === EUnlockType.Free;
}

/** The marks and frames that a club's logo can be made of. */
export class MgrTeamLogo {
  private readonly _parts = new Map<ELogoType, Map<number, ClubLogoPart>>();

  InitTeamLogoInfo(): void {
    if (this._parts.size > 0) return;
    const { logoNew, logoFrame } = g_game.zdb;
    const marks = logoNew.rows.map((row) => part(row, row.MarkPath, row.MarkPart1, row.MarkPart2));
    const frames = logoFrame.rows.map((row) =>
      part(row, row.FramePath, row.FramePart1, row.FramePart2),
    );
    this._parts.set(ELogoType.Head, new Map(marks.map((it) => [it.id, it])));
    this._parts.set(ELogoType.Frame, new Map(frames.map((it) => [it.id, it])));
  }

  GetArrayLogoByType(type: ELogoType): LogoPart[] {
    return [...(this._parts.get(type)?.values() ?? [])].sort((a, b) => a.id - b.id);
  }

  IsLogoUnlockByTypeAndId(id: number, type: ELogoType): boolean {
    return isDesignUnlocked(this._parts.get(type)?.get(id));
  }
}

function part(
  row: { Id: number; UnlockType: number },
  path1: string,
  path2: string,
  path3: string,
): ClubLogoPart {
  return { id: row.Id, unlock_type: row.UnlockType, path1, path2, path3 };
}
