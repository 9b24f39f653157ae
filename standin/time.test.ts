/*
 * Runs a simulated world on a clock that the tests move by hand. `start` builds a world whose time
 * stands still until `pass` moves it. The suites check that the outcome depends on the time
 * reached and not on the steps taken, that features hear of events in order, and that clashing
 * features and bad options are refused. The last test hands one world from start to start through
 * a saved file.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { describe, expect, it, onTestFinished } from "vitest";
import { DAY, HOUR } from "../content/facts/season";
import { EnumCommandId as Command } from "../src/proto/msgCommandId";
import { createStandin, type StandinOptions } from ".";
import type { Feature } from "./feature";
import * as features from "./features";
import { parseScenario } from "./scenario";
import { matchesOf } from "./world/matches";
import { clubState, dayOfSeason, worldState } from "./world/state";

const NOW = Date.UTC(2026, 0, 15, 12) / 1000;

function start(options: StandinOptions = {}) {
  const clock = { now: NOW };
  const standin = createStandin({ ...options, now: () => clock.now * 1000 });
  // Moving the clock alone changes nothing in the world; the call of `at()` makes it catch up.
  // `clock.now` counts seconds, while `createStandin` takes milliseconds.
  const pass = (seconds: number) => {
    clock.now += seconds;
    return standin.at();
  };
  return { standin, pass };
}

describe("the stand-in's clock", () => {
  it("leaves the world in the same state whether 8 days pass at once or hour by hour", () => {
    const week = (step: number) => {
      const { standin, pass } = start();
      const { club, now } = standin.enter("7");
      const [starter] = club.players;
      starter.injury = { id: 1, until: now + DAY };
      for (let passed = 0; passed < 8 * DAY; passed += step) pass(step);
      // Keeps matches already played without the injured starter. One still to be played has no
      // `played`, so `players` is undefined and it drops out.
      const missed = matchesOf(standin.world, club.id).filter(({ start, played }) => {
        const players = played?.setup.sides.flatMap((side) => side.players);
        return start > now && players?.every((it) => it.id !== starter.id);
      });
      expect(missed.length).toBeGreaterThan(0);
      expect(missed.filter((match) => match.start > now + DAY)).toEqual([]);
      return JSON.stringify(standin.world);
    };
    // Compares one step of 8 days with 192 steps of an hour. Passing a boolean keeps a failure
    // from printing both serialized worlds.
    expect(week(8 * DAY) === week(HOUR)).toBe(true);
  });

  it("notifies a feature exactly once of each new day, finished match and due event, in order of time", () => {
    const heard: [what: string, time: number][] = [];
    // Listed latest first, so the expected order can't come from the order of the list.
    const alarms = [NOW + 20 * HOUR, NOW + HOUR];
    const probe: Feature = {
      seedSeason: ({ now }) => heard.push(["season", now]),
      seedToday: ({ now }) => heard.push(["today", now]),
      onNewDay: ({ now }, day) => heard.push([`day ${day}`, now]),
      onMatchEnd: ({ now, world }, { homeId, awayId, played }) => {
        expect(now).toBe(played.end);
        // Matches of other clubs are checked for their time above but not recorded, which keeps
        // the expected list short.
        if ([homeId, awayId].includes(world.clubs[0].id)) heard.push(["match", now]);
      },
      due: () =>
        alarms.map((time, index) => ({
          time,
          // Removing the alarm as it happens is what stops it being due; one that stayed would
          // make the world refuse to go on. The difference is 0 if it happens exactly on time.
          happen: ({ now }) => heard.push([`alarm ${now - alarms.splice(index, 1)[0]} late`, now]),
        })),
    };
    start({ day: 2, features: { probe } }).pass(DAY);
    expect(heard.map(([what]) => what).join(", ")).toBe(
      "season, day 1, match, day 2, today, alarm 0 late, match, day 3, alarm 0 late",
    );
    // The sort is stable, so entries with equal times keep their places and only a real step back
    // in time fails.
    expect(heard).toEqual(heard.toSorted(([, a], [, b]) => a - b));
  });
});

describe("the stand-in's features", () => {
  it.each<[string, Feature, string]>([
    [
      "two of them handle the same command",
      { commands: { [Command.HeartJump]: () => ({}) } },
      "claim the command HeartJump",
    ],
    [
      "two of them set the same login field",
      { login: () => ({ SeasonIndex: 1 }) },
      "Both rival and session claim the login field",
    ],
    [
      "one of them has an event that is still due after it has happened",
      { due: () => [{ time: 0, happen() {} }] },
      "never stops being due",
    ],
  ])("cannot start if %s", (_, rival, message) => {
    expect(() => start({ day: 1, features: { ...features, rival } })).toThrow(message);
  });

  it("cannot store their state under a key that another feature uses", () => {
    expect(() => clubState("energy", () => 0)).toThrow("energy");
    expect(() => worldState("battles", () => 0)).toThrow("battles");
  });
});

describe("the start options", () => {
  // A string outcome is part of the expected error message; an object is the expected result of
  // parsing.
  it.each([
    [
      "are read from a valid command line",
      "--day 19 --club=new --national-cup",
      { day: 19, club: "new", nationalCup: true },
    ],
    ["are refused if one is unknown", "--dya 19", "Unknown option --dya"],
    ["are refused if a value has no option before it", "new", "Unknown option new"],
    ["are refused if the day is after the end of the season", "--day 22", "--day takes 1..21"],
    ["are refused if one lacks its value", "--club", "--club takes established|new"],
    [
      "are refused if one has a value but takes none",
      "--supporter=no",
      "--supporter takes no value",
    ],
  ])('%s: "%s"', (_, line, outcome) => {
    const read = () => parseScenario(line.split(" "));
    if (typeof outcome === "string") expect(read).toThrow(outcome);
    else expect(read()).toEqual(outcome);
  });

  it("move the saved world forward to a later day, or start a new world and log the reason if they contradict it", () => {
    const folder = mkdtempSync(join(tmpdir(), "standin-"));
    onTestFinished(() => rmSync(folder, { recursive: true }));
    const lines: string[] = [];
    const log = (line: string) => lines.push(line);
    const restart = (options: StandinOptions) => {
      const { standin } = start({ ...options, log, file: join(folder, "world.json") });
      // Must be read before `enter`, which gives the user a club in a new world too.
      const wasKept = "7" in standin.world.clubIdByUser;
      const at = standin.enter("7");
      standin.save();
      return [dayOfSeason(at), wasKept, at.club.established, at.club.supporterUntil > at.now];
    };
    expect(restart({ day: 2, club: "new" })).toEqual([2, false, false, false]);
    expect(restart({ day: 4 })).toEqual([4, true, false, false]);
    // Without a day the saved world stays at day 4, and its new club agrees with the option, so it
    // is kept.
    expect(restart({ club: "new" })).toEqual([4, true, false, false]);
    expect(lines).toEqual([]);
    // Day 3 lies before the saved day 4, and a world can't go back. The new one has an established
    // club, as no option asks for another.
    expect(restart({ day: 3 })).toEqual([3, false, true, false]);
    expect(restart({ day: 3, supporter: true })).toEqual([3, false, true, true]);
    expect(lines).toEqual([
      "A new world begins, as the last one is at day 4.",
      "A new world begins, as the last one had other options.",
    ]);
  });
});
