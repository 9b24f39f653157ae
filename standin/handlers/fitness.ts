/*
 * Changes the form of every player once a day and ends injuries when their time is up. An injury's
 * own end time serves as its event, so there is no separate schedule to keep in step.
 */
import { ENewsType } from "../../src/qz/QGameEnum";
import type { Feature } from "../feature";
import { randomFor } from "../random";
import { mailOf, sendMail } from "../world/mail";
import { driftForm } from "../world/players";
import { type ClubMoment, isOwned, type Moment } from "../world/state";
import type { Player } from "../world/types";

/** The players' form, which changes every day, and the end of their injuries. */
export const fitness: Feature = {
  onNewDay({ world }, day) {
    // One generator runs through all players in order, so the order of clubs and squads affects
    // the result.
    const random = randomFor(world.seed, `form on day ${day}`);
    for (const player of world.clubs.flatMap((it) => it.players)) driftForm(player, random);
  },

  due: ({ world }) =>
    world.clubs.flatMap((club) =>
      club.players.flatMap((player) =>
        player.injury
          ? { time: player.injury.until, happen: (at: Moment) => heal({ ...at, club }, player) }
          : [],
      ),
    ),
};

function heal(at: ClubMoment, player: Player): void {
  delete player.injury;
  // The injury is gone by now for any club; only a user's club gets mail.
  if (!isOwned(at.world, at.club.id)) return;
  const about = { ids: [player.id], texts: [player.name, at.club.name] };
  sendMail(at, mailOf(ENewsType.Injure_End, about));
}
