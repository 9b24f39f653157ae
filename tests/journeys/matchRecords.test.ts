/*
 * Plays match records through the game's replay code against a simulated server and checks
 * commentary, clocks, scores, seeking, live starts and failed loads. Each test begins with
 * `arrive`, which starts a game, listens to match events and wraps the server's request handler.
 * The test then calls `play` to open a match and steps the shared `g_game.mgr_match_replay` by
 * hand, while the listeners collect their findings in `heard`. Listeners and wrapper must be in
 * place before the first `play`, or its start frame and download would go uncounted.
 */
import { describe, expect, it, vi } from "vitest";
import { EParameter } from "../../src/parameter_def";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { RECORD_NOT_READY } from "../../src/qz/data/match/MgrStartBattle";
import { EventMap } from "../../src/qz/match/MatchEventMap";
import type { MatchReplay } from "../../src/qz/match/MatchReplay";
import { MatchHeadInfo } from "../../src/qz/match/record/MatchHeadInfo";
import type { CommentLine } from "../../src/qz/match/replay/commentary";
import { EPlayerData } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { literal } from "../../src/utils/literal";
import { playMatch } from "../../standin/match/playMatch";
import { boxScores } from "../../standin/messages/matches";
import { finishedMatchesOf, isFinished, matchesOf } from "../../standin/world/matches";
import { type GameOptions, g_game, seconds, startGame, TR } from "../harness";
import { required } from "../support/required";

vi.setConfig({ testTimeout: 600_000 });

/**
 * Serves both to recognise record requests by their URL and as the key under which a test makes
 * those downloads fail.
 */
const RECORDS = "/records/";

/**
 * Starts a game whose record host can be made to spoil what it sends, and records its match events.
 */
async function arrive(options?: GameOptions) {
  const game = await startGame(options);
  const at = game.standin.at();
  const own = matchesOf(at.world, at.club.id);
  const heard = { lines: [] as CommentLine[], startFrames: [] as number[], closes: 0 };
  const replay = g_game.mgr_match_replay;
  g_game.message.On(EGameEvent.MatchAddEvent, heard, (line) => heard.lines.push(line));
  // Empties the array in place, so `heard.lines` holds only the comments sent since the last
  // clear, not everything ever sent.
  g_game.message.On(EGameEvent.MatchClearEvent, heard, () => heard.lines.splice(0));
  // The frame index is read while the event is being handled, before a test can step or seek, so
  // it is the frame at which the match opened.
  g_game.message.On(EGameEvent.MatchPlay, heard, () =>
    heard.startFrames.push(replay.GetFrameIndex()),
  );
  g_game.message.On(EGameEvent.MatchClose, heard, () => heard.closes++);

  const host = { downloads: 0, spoil: (record: Uint8Array) => record };
  // Taken and bound before the property is replaced: the wrapper then reaches the original handler
  // with its own `this` instead of calling itself.
  const handle = game.standin.handle.bind(game.standin);
  game.standin.handle = (request) => {
    const reply = handle(request);
    if (!request.url.includes(RECORDS) || typeof reply !== "object") return reply;
    host.downloads++;
    // `host.spoil` is looked up on every download, so a test may swap it at any time after
    // `arrive`. A string body is counted but passed on unchanged.
    return typeof reply.body === "string" ? reply : { ...reply, body: host.spoil(reply.body) };
  };

  const play = async (id: string, isLive = false) => {
    g_game.mgr_start_battle.PlayMatch(id, isLive);
    // Waits for the loading mask to go rather than for playback to start, so this also returns
    // when loading fails.
    await game.until(() => !game.masks().includes("PlayMatch"));
  };
  return { game, own, finished: finishedMatchesOf(at, at.club.id), replay, heard, host, play };
}

function playOut(replay: MatchReplay): void {
  replay.SetPlaySpeed(4);
  while (!replay.IsGameOver()) replay.GetFrame();
}

function seek(replay: MatchReplay, frame: number) {
  // The order matters: `GetFrame` must come after the jump so that the returned frame and the
  // comments belong to the new position.
  replay.SetFrameIndex(frame);
  return replay.GetFrame();
}

/** Overwrites the first occurrence of some bytes, from the start of the last section on. */
function replaceInLastSection(record: Uint8Array, from: number[], to: number[]): Uint8Array {
  const start = new MatchHeadInfo(record).SectionList[12].start;
  // `Buffer.from` copies the record for the search only; the write goes into `record` itself. If
  // the bytes aren't found, the offset is -1 and `set` throws, so a case can't pass with an
  // unchanged record. `to` should be as long as `from`, or neighbouring bytes are hit or old ones
  // remain.
  record.set(to, Buffer.from(record).indexOf(Buffer.from(from), start));
  return record;
}

/** The id list of an event with one id. */
const idList = (id: number) => [1, id, 0, 0, 0, 0, 0, 0, 0];

describe("a recorded match", () => {
  it.each(["EN", "CN"] as const)(
    "has complete commentary in %s, and its replay ends with the figures of the server's box score",
    async (language) => {
      const { finished, replay, heard, play } = await arrive({ language });
      const { id, played } = finished[0];
      // Has to be set before the match is opened, so that the commentary is made with this name.
      // The brackets check that a name that looks like markup is shown as plain text.
      played.setup.sides[0].players[0].name = "[b]Ace";
      await play(id);
      expect(heard).toEqual({ lines: [], startFrames: [0], closes: 0 });

      let medals = 0;
      replay.SetPlaySpeed(4);
      while (!replay.IsGameOver()) medals += replay.GetFrame().medalChange.length;
      expect(medals).toBeGreaterThan(10);
      const [home, away] = played.result;
      // The score is written away side first. With home 101 and away 98, the last line must read
      // "98-101" and name team 1.
      expect(heard.lines.at(-1)).toMatchObject({
        id: EventMap.GameOver,
        time: "00:00",
        score: `${away.score}-${home.score}`,
        team: home.score > away.score ? 1 : 2,
      });
      const told = heard.lines.map(({ str }) => str).join("\n");
      // Braces, a `live_` key or "undefined" in the text would betray a template or a value that
      // was never filled in.
      expect(told).not.toMatch(/[{}]|live_|undefined/);
      expect(told).toContain(literal("[b]Ace"));
      expect(replay.GetPlayTime()).toBeGreaterThanOrEqual(replay.GetTotalTime() - 1);

      const live = replay.CreatMatchResult(replay.GetFrame())?.AwayBoxScoreAllInfo.BoxScoreTeam;
      const final = boxScores(played).AwayBoxScoreAllInfo.BoxScoreTeam?.BoxScorePlayer?.ScoresArray;
      const totals = live?.BoxScorePlayer.ScoresArray.map(({ Value }) => Value);
      // Only the entries before index `PGFrame` are compared; that entry and those after it are
      // left out.
      expect(totals?.slice(0, EPlayerData.PGFrame)).toEqual(final?.slice(0, EPlayerData.PGFrame));
    },
  );

  it("shows the same clock and latest comment whether the user jumps to a moment or watches up to it", async () => {
    const { finished, replay, heard, play } = await arrive();
    await play(finished[0].id);
    const target = 3 * replay.GetMatchHead().FrameDiv - 1;
    replay.SetPlaySpeed(2);
    replay.SetFrameIndex(replay.GetFrameIndex() + 1);
    while (replay.GetFrameIndex() < target) replay.GetFrame();
    // The loop stops at the first index at or past `target`, so the frame actually reached is kept
    // for the later jump back.
    const reached = replay.GetFrameIndex();
    // Turned into a string at once, so later changes to the player objects can't alter the picture
    // taken earlier.
    const picture = () =>
      JSON.stringify([replay.GetTime(), replay.playerList.map(({ time }) => time)]);
    const [played, lastLine] = [picture(), heard.lines.at(-1)];

    // Going to the end first makes the next jump a backward one, out of a finished game, so the
    // game-over state must be undone too.
    seek(replay, replay.GetFrameCount());
    expect(replay.IsGameOver()).toBe(true);
    seek(replay, reached);
    expect(replay.GetFrameIndex()).toBe(reached);
    expect(replay.IsGameOver()).toBe(false);
    expect(picture()).toBe(played);
    seek(replay, target - 2);
    expect(heard.lines.length).toBeGreaterThan(20);
    expect(heard.lines.at(-1)).toEqual(lastLine);
    const told = heard.lines.map(({ str }) => str);
    // Repeating the jump from the start must give the same list, with no comment lost or doubled.
    seek(replay, 0);
    seek(replay, target - 2);
    expect(heard.lines.map(({ str }) => str)).toEqual(told);
  });

  it("marks an injured player from his injury on, even after jumps back and forth", async () => {
    const { game, replay, play } = await arrive();
    // Plays each match again from its setup to find its injuries, which relies on the same setup
    // giving the same plays. The victim of a foul is on the other side, hence `1 - it.side`. Only
    // first-period injuries count, so that the second quarter's first frame is sure to come after
    // them.
    const injuries = game.standin.world.matches.flatMap(({ id, played }) =>
      (played ? playMatch(played.setup).plays : []).flatMap((it) =>
        it.kind === "foul" && it.injury && it.period === 1
          ? { id, victim: required(played).setup.sides[1 - it.side].players[it.victim].id }
          : [],
      ),
    );
    const [{ id, victim }] = injuries;
    await play(id);
    const [before, after] = replay.GetMatchHead().QuarterFrame;
    const injuredAt = (frame: number) => seek(replay, frame) && replay.CheckPlayerIsInjury(victim);
    // The end is visited first, so the injury is already known when the replay jumps back before
    // it and must be forgotten there. `seek` returns a frame object, which is truthy, so the
    // result is that of the injury check.
    expect([replay.GetFrameCount(), before, after].map(injuredAt)).toEqual([true, false, true]);
  });

  it("ends at its last frame if the record lacks the event that ends the game", async () => {
    const { finished, replay, host, play } = await arrive();
    host.spoil = (record) => {
      // Swaps the last game-over event for another of equal length, so the rest of the record
      // keeps its place.
      record.set(
        idList(EventMap.TimeOutOver),
        Buffer.from(record).lastIndexOf(Buffer.from(idList(EventMap.GameOver))),
      );
      return record;
    };
    await play(finished[0].id);
    playOut(replay);
    expect(replay.GetFrameIndex()).toBe(replay.GetFrameCount());
    expect(replay.GetQuarterList()).toHaveLength(finished[0].played.result[0].periodScores.length);
  });
});

describe("a live match", () => {
  it("opens at the current moment, or at its first or last frame if it hasn't begun or is over", async () => {
    const { game, own, replay, heard, play } = await arrive({ matchUnderWay: true });
    const match = own.find((it) => it.played && !isFinished(it, game.standin.now));
    if (!match?.played) throw new Error("No match is under way");
    // Offsets count from the match's start: 10 opens at frame 300, thus 30 frames per unit. -20 is
    // held at frame 0, and 9000 at the last frame.
    for (const offset of [10, -20, 9000]) {
      g_game.SetServerTime(match.start + offset);
      await play(match.id, true);
      await game.settle();
      // Closes the match so that the next round opens it anew; `heard.startFrames` keeps growing
      // across the rounds.
      g_game.message.Send(EGameEvent.MatchClose);
    }
    expect(heard.startFrames).toEqual([300, 0, replay.GetFrameCount()]);
    expect(match.start + replay.GetTotalTime()).toBe(match.played.end);
  });
});

describe("loading a match record", () => {
  it("retries until the record is ready, and downloads it again only for a match of another season that has the same id", async () => {
    const { game, finished, heard, host, play } = await arrive();
    game.standin.faults.add(Command.H5GetBattlePath, { code: RECORD_NOT_READY }, 3);
    await play(finished[0].id);
    await game.settle();
    g_game.message.Send(EGameEvent.MatchClose);
    await play(finished[0].id);
    // Three refusals and one success make four requests for the first play. The second play asks
    // for the path once more but reuses the downloaded record.
    expect(game.timesSent(Command.H5GetBattlePath)).toBe(5);
    expect(heard.startFrames).toHaveLength(2);
    expect(host.downloads).toBe(1);

    g_game.message.Send(EGameEvent.MatchClose);
    // Changes the season while the match id stays the same, so a record kept under the id alone
    // would wrongly be reused.
    g_game.mgr_role_info.season_id += "1";
    await play(finished[0].id);
    expect(host.downloads).toBe(2);
  });

  it("gives up with a message after ten failed downloads", async () => {
    const { game, finished, heard, play } = await arrive();
    // Far more failures than attempts, so no try succeeds. Each of the ten tries asks for the path
    // again, which is why path requests are counted below.
    game.standin.faults.add(RECORDS, "unreachable", 100);
    await play(finished[0].id);
    await game.wait(seconds(1));
    expect(game.timesSent(Command.H5GetBattlePath)).toBe(10);
    expect([game.tips(), heard.startFrames]).toEqual([[TR("problem_match_timeout")], []]);
  });

  it("shows an error if the server refuses, and asks for an update if the record is for another version of the game", async () => {
    const { game, finished, host, play } = await arrive();
    game.allowErrors("Code=30502");
    game.standin.faults.add(Command.H5GetBattlePath, { code: 30502 });
    await play(finished[0].id);
    expect(game.box()?.content).toContain(TR("error_code_30502"));
    await game.answer("ok");

    Object.assign(required(g_game.zdb.parameter.GetData(EParameter.MatchRecordVersion)), {
      Value: 2,
    });
    await play(finished[0].id);
    // No download in either play: the refusal and the version check both come before the record is
    // fetched.
    expect([game.box()?.content, host.downloads]).toEqual([TR("match_need_update"), 0]);
  });

  // The second entry is the part that the error names. Losing even the final byte is reported as
  // "head", whereas damage that keeps the length is reported as "file".
  it.each<[string, string, (record: Uint8Array) => Uint8Array]>([
    ["a truncated header", "head", (record) => record.slice(0, 300)],
    ["truncated frames", "head", (record) => record.slice(0, -1)],
    ["garbled frames", "file", (record) => record.fill(0xff, -5000)],
    [
      "an unknown event",
      "file",
      (record) => replaceInLastSection(record, idList(EventMap.GetRebound), idList(250)),
    ],
  ])("reports %s, and downloads the record afresh next time", async (_, part, spoil) => {
    const { game, finished, heard, host, play } = await arrive();
    game.allowErrors(`err match ${part} data`);
    host.spoil = spoil;
    await play(finished[0].id);
    expect(game.errors).toHaveLength(1);
    expect(game.box()).toMatchObject({ title: "", content: TR("match_game_record_mismatch") });
    expect(game.masks()).toEqual([]);
    expect(heard).toMatchObject({ startFrames: [], closes: 1 });
    await game.answer("ok");

    host.spoil = (record) => record;
    await play(finished[0].id);
    // The second download shows that the spoiled record wasn't kept for reuse.
    expect([heard.startFrames, host.downloads]).toEqual([[0], 2]);
  });

  it("closes the match with an error if the record doesn't list the section that the user jumps to", async () => {
    const { game, finished, replay, heard, play } = await arrive();
    game.allowErrors("err match file data");
    await play(finished[0].id);
    await game.settle();
    const { FrameListInfo, FrameDiv } = replay.GetMatchHead();
    // Empties the list in place on the header that the replay itself uses, and only after the
    // match has opened, so that opening succeeds and the later jump is what fails.
    FrameListInfo.length = 0;
    replay.SetFrameIndex(FrameDiv);
    await game.wait(100);
    replay.GetFrame();
    expect([game.box()?.content, heard.closes]).toEqual([TR("match_game_record_mismatch"), 1]);
  });
});
