/*
 * Builds the client's record of a club's arena and completes an upgrade; both take an `upgradeEnd`
 * of 0 to mean that no upgrade is under way.
 */
import type { Arena } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { ENewsType } from "../../src/qz/QGameEnum";
import { arenaOf } from "../world/identity";
import { mailOf, sendMail } from "../world/mail";
import type { ClubMoment } from "../world/state";

export function arenaRecord(at: ClubMoment): MessageInit<Arena> {
  const { level, upgradeEnd, renames } = arenaOf(at);
  return {
    Name: at.club.arenaName,
    Level: level,
    IsUpgrade: Number(upgradeEnd > 0),
    UpgradeFinishTime: upgradeEnd,
    ChangeNameCount: renames,
  };
}

export function finishUpgrade(at: ClubMoment): void {
  const arena = arenaOf(at);
  // Taken before the level rises, so an arena at level 3 reports 3 and 4.
  const numbers = [arena.level, arena.level + 1];
  arena.level++;
  arena.upgradeEnd = 0;
  sendMail(at, mailOf(ENewsType.Financial_Arena_Upgrade_Complete, { numbers }));
}
