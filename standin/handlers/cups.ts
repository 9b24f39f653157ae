/*
 * Draws the rounds of the cup and the national cup. The first draw is made when the season is
 * seeded, and later ones follow from the end of a match: the tie is paid first, then the match's
 * type decides which competition moves on. At login, a club in the national cup learns which
 * countries take part.
 */
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EMatchType, ENationalCupType } from "../../src/qz/QGameEnum";
import type { Feature } from "../feature";
import { drawCupRound, drawNationalRound, nationalEntrants, openNationalCup } from "../season/cups";
import { payCupTie, tellQualifiers } from "../season/mails";
import { finished, matchesOfType, winnersOfRound } from "../season/results";
import { teamRanks } from "../season/tables";
import { clubOf, leagueClubs } from "../world/state";

/** The cup and, where the scenario has it, the national cup. */
export const cups: Feature = {
  seedSeason(at) {
    const { world } = at;
    // The club that the first user gets. If he founds one, it will take the place of the last club.
    const first = world.scenario.club === "new" ? leagueClubs(world).at(-1) : world.clubs[0];
    if (first) drawCupRound(world, 1, [first.id]);
    if (world.scenario.nationalCup) openNationalCup(at);
  },

  onMatchEnd(at, match) {
    const { CUP, COUNTRY_CUP_GROUP, COUNTRY_CUP_KNOCKOUT } = EMatchType;
    if (![CUP, COUNTRY_CUP_GROUP, COUNTRY_CUP_KNOCKOUT].includes(match.type)) return;
    payCupTie(at, match);
    if (match.type === CUP) {
      // Without winners to pass on, nothing is drawn. With them, a match of round 2 leads to the
      // draw of round 3.
      const through = winnersOfRound(at, match);
      if (through) drawCupRound(at.world, match.round + 1, through);
      return;
    }
    const drawn = drawNationalRound(at, match);
    if (match.type === COUNTRY_CUP_GROUP) tellQualifiers(at, drawn);
  },

  login({ world, club }) {
    const entrants = nationalEntrants(world);
    if (!entrants.includes(club.id)) return {};
    // The set names a country once, however many of its clubs have entered.
    const countries = new Set(entrants.map((id) => clubOf(world, id).country));
    return {
      CupInfo: {
        IsInNationalCup: 1,
        NationalCupType: ENationalCupType.Global,
        NationalCupId: world.season.id,
        ObjN32Array: [...countries],
      },
    };
  },

  commands: {
    [Command.GetNationalCupRank]: ({ CupId }, at) => {
      const { world } = at;
      // The table counts group matches alone, so knockout results don't change it.
      const matches = finished(at, matchesOfType(world, EMatchType.COUNTRY_CUP_GROUP));
      return { CupId, TeamRankArray: teamRanks(world, nationalEntrants(world), matches) };
    },
  },
};
