/*
 * Explains training effects, announces players who gained half a star and picks a subject's icon.
 * For an explanation, the effect level decides whether advantages or handicaps are looked for;
 * these return text keys, which are then translated and joined into one line. The limits come from
 * the game's parameter table and the league's cap from the league table, so both must be loaded
 * before a call.
 */
import type { Image } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { EParameter } from "../../parameter_def";
import { HUNDREDTHS } from "../data/players/attributes";

/**
 * Levels above this are explained by advantages, and levels below it by handicaps.
 */
const AVERAGE_EFFECT = 3;
const DEFAULT_TRAINING_ICON = "training_1";

interface Build {
  Age: number;
  /** Times 100. */
  BMI: number;
  Height: number;
}

/**
 * How strongly each trait of the player affects the training. Higher is better; the limits in the
 * parameter table say what counts as good or poor.
 */
interface TrainingFactors {
  height: number;
  bmi: number;
  age: number;
  league: number;
  potential: number;
}

/** Why a subject suits a player well or badly, as a line to append to its description. */
export function GetTrainingProjectEffectDesc(
  player: Build,
  effectLevel: number,
  height: number,
  bmi: number,
  age: number,
  league: number,
  potential: number,
  leagueLevel: number,
): string {
  if (effectLevel === AVERAGE_EFFECT) return "";
  const factors = { height, bmi, age, league, potential };
  const keys = effectLevel > AVERAGE_EFFECT ? advantages(player, factors) : handicaps(factors);
  // Passed to every note, whichever it is. Without a row for the league it is 0.
  const leagueCap = g_game.zdb.league_list.GetData(leagueLevel)?.TrainingMax ?? 0;
  const notes = keys.map((key) => TR(key, leagueCap)).join(TR("Training_factor_comma"));
  // Starts a new line and capitalises the first letter. With no notes the pattern finds nothing,
  // so the text stays empty and no blank line is appended.
  return notes.replace(/^\s*(\S)/, (_, first: string) => `\n${first.toUpperCase()}`);
}

/**
 * Lists the keys in the order they are read: height, build, league, then potential or age. The
 * league is named in any case, so the list is never empty.
 */
function advantages(player: Build, factors: TrainingFactors): string[] {
  const heightHelps = factors.height > g_game.GetParamVal(EParameter.GoodHeightFactor);
  const weightHelps = factors.bmi >= g_game.GetParamVal(EParameter.HeavyBuildFactor);
  const lightnessHelps = factors.bmi >= g_game.GetParamVal(EParameter.LightBuildFactor);
  // The factor says that the build helps, and the index says which way. A stored 2700 becomes 27,
  // which is heavy if the limit is 26.
  const bmi = player.BMI / HUNDREDTHS;
  const keys: string[] = [];

  if (heightHelps) {
    const isTall = player.Height > g_game.GetParamVal(EParameter.TallHeight);
    keys.push(isTall ? "Training_factor_height_max" : "Training_factor_height_min");
  }
  if (weightHelps && bmi > g_game.GetParamVal(EParameter.HeavyBmi)) {
    keys.push("Training_factor_bmi_max");
  } else if (lightnessHelps && bmi < g_game.GetParamVal(EParameter.LightBmi)) {
    keys.push("Training_factor_bmi_min");
  }
  keys.push("Training_factor_league_min");
  // Potential or age is a reason of second rank, named when neither height nor build reaches its
  // limit. A tie goes to potential.
  if (!heightHelps && !lightnessHelps) {
    const byPotential = factors.potential >= factors.age;
    keys.push(byPotential ? "Training_factor_potential_min" : "Training_factor_age_min");
  }
  return keys;
}

/**
 * A factor equal to its limit isn't poor yet. If none is below, the list is empty and the
 * description gets no extra line.
 */
function handicaps({ potential, league, age }: TrainingFactors): string[] {
  const limits = [
    [potential, EParameter.PoorPotentialFactor, "Training_factor_potential_max"],
    [league, EParameter.PoorLeagueFactor, "Training_factor_league_max"],
    [age, EParameter.PoorAgeFactor, "Training_factor_age_max"],
  ] as const;
  return limits
    .filter(([factor, limit]) => factor < g_game.GetParamVal(limit))
    .map(([, , key]) => key);
}

/** Announces every player whose star rating rose by half a star or more in the latest gains. */
export function CheckLevelUpInLastTrainig(): void {
  const { mgr_training, mgr_roster, mgr_player_tip } = g_game;
  const halfStar = g_game.GetParamVal(EParameter.StarWidth) / 2;
  // Counts completed half stars, so crossing a boundary matters and not the size of the gain. With
  // a star width of 10, going from 54.99 to 55 lifts the count from 10 to 11, while 55 to 59.99
  // leaves it at 11.
  const halfStars = (rating: number) => Math.floor(rating / halfStar);

  for (const report of mgr_training.GetTblUsuallyTrainingPlayerReport()) {
    const rose = halfStars(report.GetNewKeyAttr()) > halfStars(report.GetOldKeyAttr());
    const player = mgr_roster.FindPlayerData(report.GetPlayerId());
    // A report can name a player who isn't on the roster; he is skipped.
    if (player && rose) mgr_player_tip.SendPlayerInfo(player, false);
  }
}

/** Shows a subject's picture. If it has none of its own, the image stays as it is. */
export function RefreshIconTraining(
  subjectId: number | undefined,
  image: Image,
  subjects: { GetData(id: number): { TrainingIcon: string } | undefined },
): void {
  // No subject, or id 0, gives the default icon. An id without a row in the table gives undefined,
  // which leaves the image alone.
  const icon = subjectId ? subjects.GetData(subjectId)?.TrainingIcon : DEFAULT_TRAINING_ICON;
  // An entry of a single character counts as no picture.
  if (icon && icon.length > 1) image.skin = `ui/training/icons/${icon}.png`;
}
