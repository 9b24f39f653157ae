/*
 * Upgrades the skills and fundamentals of the club's own players. Each command hands change a
 * function for the actual step; change finds the player, runs the step and builds the reply from
 * the result. The checks and costs belong to the medal functions, and the commands only choose
 * between them and adapt the reply's shape.
 */
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EMPTY_SLOT } from "../../src/qz/data/players/attributes";
import type { Feature } from "../feature";
import { raiseAllFundamentals, raiseBasic, raiseSix, unlockBasic } from "../medals/fundamentals";
import { forgetSkill, raiseSkill, unlockSlot } from "../medals/skills";
import { currency } from "../messages/clubs";
import { protoPlayer } from "../messages/players";
import { ownPlayer } from "../world/lookups";
import { materialList } from "../world/materials";
import type { ClubMoment } from "../world/state";
import type { Player } from "../world/types";

/** Changes one of the club's players. Returns him and the club's remaining balances. */
function change(at: ClubMoment, playerId: string, act: (player: Player) => void) {
  const { club } = at;
  const player = ownPlayer(club, playerId);
  // This must come before the reply is built, because the player, balances and materials below are
  // read as they stand after the change. If the step throws, no reply is made.
  act(player);
  return {
    ProtoPlayer: protoPlayer(at, player),
    ...currency(club),
    SkillMoney: club.skillMoney,
    HaveMaterialList: materialList(at),
  };
}

/** Two of the replies carry all three balances as 64-bit amounts. */
function widened(reply: ReturnType<typeof change>) {
  return { ...reply, Diamond: String(reply.Diamond), SkillMoney: String(reply.SkillMoney) };
}

export const medals: Feature = {
  commands: {
    [Command.UnlockSlot]: ({ PlayerId, Slot }, at) =>
      change(at, PlayerId, (player) => unlockSlot(at, player, Slot)),

    // One command covers both actions: the id EMPTY_SLOT means that the slot is to be emptied, and
    // any other id is the skill to raise.
    [Command.SkillUpgradeOrForget]: ({ PlayerId, Slot, SkillId }, at) =>
      change(at, PlayerId, (player) =>
        SkillId === EMPTY_SLOT
          ? forgetSkill(at, player, Slot)
          : raiseSkill(at, player, Slot, SkillId),
      ),

    [Command.BasicMedalUnlock]: ({ PlayerId }, at) => {
      // The price is not returned by unlockBasic, so it is worked out from the balance. With 5000
      // gold before and 4200 after, CostMoney is "800".
      const before = at.club.gold;
      const { ProtoPlayer, Money } = change(at, PlayerId, (player) => unlockBasic(at, player));
      return { ProtoPlayer, Money, CostMoney: String(before - at.club.gold) };
    },

    [Command.FundamentalSubLevelUp]: ({ PlayerId, FundamentalSubId }, at) =>
      widened(change(at, PlayerId, (player) => raiseSix(at, player, FundamentalSubId))),

    // Id 0 stands for all fundamentals at once, and any other id raises just that one. The single
    // raise is not given the club's moment, unlike the other steps.
    [Command.FundamentalLevelUp]: ({ PlayerId, FundamentalId }, at) =>
      widened(
        change(at, PlayerId, (player) =>
          FundamentalId === 0
            ? raiseAllFundamentals(at, player)
            : raiseBasic(player, FundamentalId),
        ),
      ),
  },
};
