import { g_game, TR, TRArray } from "../../../game/globals";
import { literal } from "../../../utils/literal";
import { SecToTime } from "../../../utils/numbers";
import type { CZdbLiveText } from "../../../zdb/rows";
import { EParamKind, shotTypeText } from "../MatchEventMap";
import type { FrameEvent } from "../record/Frame";
import { ETeam } from "../record/format";
import type { MatchState } from "./MatchState";

const GOLDEN_RATIO = (Math.sqrt(5) - 1) / 2;

export interface CommentLine {
  /** The id of the line's row in the `live_text` table. */
  id: number;
  /** The period clock. */
  time: string;
  /** Markup for a rich label. */
  str: string;
  /** The away score comes first. */
  score: string;
  team: ETeam;
}

/** Writes the commentary line for an event. Throws if the commentary table lacks the event. */
export function commentOn(event: FrameEvent, state: MatchState, frameNumber: number): CommentLine {
  const row = rowOf(event);
  const texts = event.paramList.flatMap((param, place) => textOf(kindAt(row, place), param, state));
  return {
    id: row.Id,
    time: SecToTime(state.time.remainTime),
    str: TRArray(wordingAt(frameNumber, row, state), texts),
    score: `${state.score.awayScore}-${state.score.homeScore}`,
    team: teamOf(event, row, state),
  };
}

/** The id of the player whom the event reports as injured, if it does. */
export function injuredIn(event: FrameEvent): string | undefined {
  const row = rowOf(event);
  const namesInjury = event.paramList.some(
    (param, place) =>
      kindAt(row, place) === EParamKind.InjuryType && g_game.zdb.injury.HasId(param),
  );
  return namesInjury ? event.paramList[0] : undefined;
}

/** Picks one of the row's texts. A line that is shown again, as after a seek, keeps its text. */
function wordingAt(frameNumber: number, { Text }: CZdbLiveText, { head }: MatchState): string {
  const keys = Text.split(",");
  // Multiples of the golden ratio spread the choice evenly over the texts, even for frames or
  // matches at regular intervals.
  const share = ((Number(head?.MatchStartTime ?? 0) + frameNumber) * GOLDEN_RATIO) % 1;
  return keys[Math.floor(share * keys.length)];
}

function rowOf({ idList: [id] }: FrameEvent): CZdbLiveText {
  const row = g_game.zdb.live_text.GetData(id);
  if (!row) throw new RangeError(`There is no commentary for event ${id}`);
  return row;
}

function kindAt(row: CZdbLiveText, place: number): EParamKind {
  return [row.Location0, row.Location1, row.Location2, row.Location3][place] ?? EParamKind.None;
}

/** An unknown injury gives no argument at all, so the arguments after it move up one place. */
function textOf(kind: EParamKind, param: string, { head, lineups }: MatchState): string | [] {
  switch (kind) {
    case EParamKind.Player: {
      const { name, id } = lineups.WithId(param);
      return literal(g_game.tools.GetPlayerDisplayName(name, id));
    }
    case EParamKind.Team:
      return literal((Number(param) === ETeam.Home ? head?.HomeInfo : head?.AwayInfo)?.Name ?? "");
    case EParamKind.ShotType:
      return TR(shotTypeText[Number(param) - 1] ?? "");
    case EParamKind.InjuryType: {
      const injury = g_game.zdb.injury.GetData(param);
      return injury ? TR(injury.Name) : [];
    }
    default:
      return param;
  }
}

/**
 * The club of the last player named. Without a player, the club that the first parameter names, or
 * else the home club.
 */
function teamOf({ paramList }: FrameEvent, row: CZdbLiveText, { lineups }: MatchState): ETeam {
  const player = paramList.findLast((_, place) => kindAt(row, place) === EParamKind.Player);
  if (player !== undefined) return lineups.WithId(player).team;
  const namesAway = row.Location0 === EParamKind.Team && Number(paramList[0]) === ETeam.Away;
  return namesAway ? ETeam.Away : ETeam.Home;
}
