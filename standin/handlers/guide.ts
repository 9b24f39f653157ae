/*
 * Remembers for each club which guides are done, as flags packed into number words. Login sends
 * the words to the client, and a command stores the client's new set in their place.
 */
import { valuesOf } from "../../src/proto/message";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EGuideIndex } from "../../src/qz/data/guide/EGuideIndex";
import { withFlags } from "../../src/qz/data/guide/guideWords";
import type { Feature } from "../feature";
import { clubState } from "../world/state";

/** An established club has seen every guide that starts by itself. */
const SEEN_BY_ESTABLISHED = [
  EGuideIndex.WelcomeRename,
  EGuideIndex.WelcomeTransferMarket,
  EGuideIndex.WelcomeTraining,
  EGuideIndex.WelcomeChallenge,
  EGuideIndex.WelcomeAchievement,
  EGuideIndex.WelcomeLeague,
  EGuideIndex.Finance,
  EGuideIndex.TeamRoster,
  EGuideIndex.TrainingPeriodization,
  EGuideIndex.TrainingCamp,
  EGuideIndex.PickPlayer,
  EGuideIndex.GoKoLp,
];

export const finishedGuides = clubState("guide", ({ club, world }) => {
  // Unless the club is established or the scenario turns guides off, no flag is set at first.
  const seen = club.established || world.scenario.noGuides ? SEEN_BY_ESTABLISHED : [];
  return { words: withFlags([], new Map(seen.map((id) => [id, true]))) };
});

export const guide: Feature = {
  login: (at) => ({ Guide: { ObjN32Array: finishedGuides(at).words } }),
  commands: {
    [Command.SetGuide]: ({ Guide }, at) => {
      // Replaces the words as a whole: a flag that the client leaves out is lost.
      finishedGuides(at).words = valuesOf(Guide.ObjN32Array);
      return { Guide };
    },
  },
};
