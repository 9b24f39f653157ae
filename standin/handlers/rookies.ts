/*
 * Connects the client's rookie commands to the draft, the camps and the waiting list, which do the
 * actual work. Each handler unpacks a message, passes the club's moment `at` on and shapes the
 * reply. Rookies found by the draft or a raffle are later signed or released by id through one
 * shared command.
 */
import { valuesOf } from "../../src/proto/message";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import type { Feature } from "../feature";
import { currency } from "../messages/clubs";
import { campCounters, draw } from "../rookies/camps";
import {
  announceClass,
  dueDraft,
  lastPicks,
  scout,
  setTargets,
  tellOfNewClass,
} from "../rookies/draft";
import { dueDepartures, freeRookie, release, rookieForSign, sign } from "../rookies/waiting";
import { ownedClubs } from "../world/state";

/** The draft, the camps, and the rookies whom either brings. */
export const rookies: Feature = {
  login: campCounters,
  seedSeason: announceClass,
  onNewDay: tellOfNewClass,
  // Draft events come from the world as a whole, departures from each owned club, and both join
  // one list.
  due: (at) => [...dueDraft(at), ...ownedClubs(at).flatMap(dueDepartures)],
  commands: {
    [Command.ProbeRookie]: ({ Id }, at) => ({ ...scout(at, Id), ...currency(at.club) }),

    [Command.LockRookies]: ({ LockList }, at) => ({
      LockList: { ObjN64Array: setTargets(at, valuesOf(LockList.ObjN64Array)) },
    }),

    [Command.OpenDraftResult]: (_, at) => ({ DraftResultArray: lastPicks(at) }),

    [Command.RookieSignOrFire]: ({ ObjN64Array, SignRookie }, at) => {
      // The Set drops repeated ids, so one rookie is not handled twice. All ids are resolved
      // before the first signing or release.
      const players = [...new Set(valuesOf(ObjN64Array))].map((id) => freeRookie(at, id));
      if (SignRookie === 1) sign(at, players);
      else release(at, players);
      return {
        ObjN64Array,
        SignRookie,
        Number: players[0]?.number,
        SkillMoney: at.club.skillMoney,
      };
    },

    [Command.Raffle]: ({ Type, Times }, at) => ({
      RookieForSignArray: draw(at, Type, Times).map((rookie) => rookieForSign(at, rookie)),
      Type,
      Diamond: at.club.diamonds,
      ...campCounters(at),
    }),
  },
};
