/*
 * Tests the order in which guides begin, repeat, end and get saved. Most cases are one table row:
 * `play` turns a short text into guides, sends a script of events to a `MgrGuide` of its own, and
 * returns a trace to compare with the expected one. The last group uses the game's own manager
 * instead, and checks that finished guides and flags outlast failed saves and a reload of the
 * page.
 */
import { describe, expect, it } from "vitest";
import { finishedGuides } from "../../../../standin/handlers/guide";
import { g_game, startGame } from "../../../../tests/harness";
import { runFrames } from "../../../../tests/headless";
import { required } from "../../../../tests/support/required";
import { EnumCommandId } from "../../../proto/msgCommandId";
import { EGameEvent } from "../../QGameEvent";
import { EGuideIndex, FORCED_GUIDE_LIMIT } from "./EGuideIndex";
import type { GuideRecord, GuideStep } from "./GuideRecord";
import { idsIn } from "./guideWords";
import { MgrGuide } from "./MgrGuide";

/** Events that nothing else listens for. */
const EVENTS = {
  a: EGameEvent.CheckPayResp,
  b: EGameEvent.GmCmdOpen,
  c: EGameEvent.GmCmdClose,
  d: EGameEvent.TeamRosterLineNextGameUpdate,
} as const;

/**
 * Gives undefined for a missing letter or a "!", which is how a step without a cancel event is
 * recognized below.
 */
const eventOf = (letter: string) => EVENTS[letter as keyof typeof EVENTS];

/**
 * Runs some guides on a script of events, and returns a trace of what they did.
 *
 * In `table`, "1:ab,cda" is guide 1 with two steps. The first begins on event a and ends on b. The
 * second begins on c, ends on d and is cancelled by a. With a "!" after a step, its begin event
 * asks to finish the whole guide, and the step doesn't begin. Guides from id 400 on are repeatable.
 *
 * In `script`, a letter from a to d sends that event, "." lets a frame pass and "x" finishes the
 * current guide. "t" calls `NoteTouch`, and "o" calls `NoteObstacle`.
 *
 * In the trace, "1.0" means that guide 1 executes its step 0, "-" that a step ends, and "=1" that
 * guide 1 finishes.
 */
async function play(table: string, script: string) {
  const game = await startGame({ club: "new" });
  // A manager apart from `g_game.mgr_guide`, so that it knows only the guides of the table. It
  // hears the same events, as they go through the game's bus.
  const manager = new MgrGuide();
  const trace: string[] = [];

  const records = table.split(" ").map((text): GuideRecord => {
    // Parsing stops at the colon, so "65:ab,cd" gives 65. The pattern then finds "ab" and "cd";
    // for "1:" it finds nothing, and the guide has no steps.
    const id = Number.parseInt(text, 10);
    const steps = (text.match(/[a-d]+!?/g) ?? []).map(
      (step, index): GuideStep => ({
        msgBegin: [eventOf(step[0])],
        msgEnd: [eventOf(step[1])],
        msgCancel: [eventOf(step[2])].filter(Boolean),
        // Finishes the guide from within its own check and then refuses the step, as a real check
        // may do when a guide is no longer needed.
        beginCheck: () => {
          if (step.endsWith("!")) manager.FinishGuide(id);
          return !step.endsWith("!");
        },
        execute: () => trace.push(`${id}.${index}`),
        cancel: () => trace.push("cancel"),
      }),
    );
    return { id, desc: text, isNotHttp: id >= 400, steps };
  });
  // The same event reports both kinds of ending: with a number for a whole guide, and with the
  // step itself for a step. Subscribing before the setup means that a guide that finishes during
  // it would be traced as well.
  g_game.message.On(EGameEvent.GuideInfoStepFinished, trace, (ended) =>
    trace.push(typeof ended === "number" ? `=${ended}` : "-"),
  );
  manager.SetupGuideData(records, FORCED_GUIDE_LIMIT);

  // Letters without a "." between them are handled in the same frame, so "ab" and "a.b" test
  // different things.
  for (const letter of script) {
    if (letter === ".") runFrames();
    else if (letter === "x") manager.FinishCurGuide();
    else if (letter === "t") manager.NoteTouch();
    else if (letter === "o") manager.NoteObstacle();
    else g_game.message.Send(eventOf(letter));
  }
  // Lets outstanding saves finish before they are counted and the server's record is read.
  await game.settle();
  const saves = game.timesSent(EnumCommandId.SetGuide);
  const saved = idsIn(finishedGuides(game.standin.at()).words);
  return { manager, trace: trace.join(" "), saves, saved };
}

describe("guides", () => {
  // Each row holds a name, the table, the script, the expected trace and the ids saved on the
  // server. In the first row, c does nothing because step 0 waits for a. Then a executes 1.0, d is
  // ignored, and b ends the step. Now c begins 1.1, and d ends both the step and the guide. In
  // "a.b.to.c.d", the failure after b shows step 0 again; c first ends that reminder, hence the
  // second "-", and then begins step 1.
  it.each([
    ["run their steps in order", "1:ab,cd", "c.a.d.b.c.d", "1.0 - 1.1 - =1", [1]],
    ["can end in the frame in which they began", "1:ab", "ab", "1.0 - =1", [1]],
    ["are not ended by the same event that has just begun them", "1:aa", "a", "1.0", []],
    ["can begin and end with the same event, sent twice", "1:aa", "aa", "1.0 - =1", [1]],
    ["let one event end a step and begin the next", "1:ab,bc", "a.b", "1.0 - 1.1", []],
    [
      "let one event end a forced guide and begin the next guide",
      "2:bc 1:ab",
      "b.a.b",
      "1.0 - =1 2.0",
      [1],
    ],
    [
      "begin only after all forced guides have finished, unless they are forced themselves",
      "1:ab 65:cd",
      "c.a.b.c",
      "1.0 - =1 65.0",
      [1],
    ],
    ["execute one at a time, lowest id first", "66:ac 65:ab", "a.b.a", "65.0 - =65 66.0", [65]],
    [
      "let no other guide begin between two of their steps",
      "65:ab,cd 66:dd",
      "a.b.d",
      "65.0 -",
      [],
    ],
    [
      "can run again after they have finished, if they are repeatable",
      "401:ab",
      "a.b.a.b",
      "401.0 - =401 401.0 - =401",
      [],
    ],
    ["can begin again after their cancel event", "1:abc", "a.c.b.a", "1.0 cancel 1.0", []],
    [
      "let the next guide begin if they are skipped at their start",
      "1:ab! 2:ab",
      "a",
      "=1 2.0",
      [1],
    ],
    ["finish at once if they have no steps", "1: 2:ab", "a", "=1 2.0", [1]],
    [
      "can't be skipped at their start once a forced guide has run",
      "1:ab 65:cd!",
      "a.b.c",
      "1.0 - =1",
      [1],
    ],
    ["ignore their begin event once they have finished", "65:ab!", "a.a.a", "=65", [65]],
    [
      "ignore their end event once they have been finished early",
      "65:ab 66:cd",
      "a.x.c.b",
      "65.0 =65 66.0",
      [65],
    ],
    [
      "can be skipped at their start while another guide runs, without disturbing that one",
      "65:ab 66:cd! 67:dd",
      "a.c.d.b",
      "65.0 - =65",
      [65, 66],
    ],
    [
      "repeat a step once if the user's action in it has failed",
      "65:ab,cd",
      "a.b.to.c.d",
      "65.0 - 65.0 - 65.1 - =65",
      [65],
    ],
    [
      "end if the user's action in the same step fails a second time",
      "65:ab,cd 66:cb",
      "a.b.toto.c",
      "65.0 - 65.0 =65 66.0",
      [65],
    ],
    [
      "count the failures of each step separately",
      "65:ab,cd",
      "a.to.b.c.to.d",
      "65.0 - 65.1 - =65",
      [65],
    ],
    [
      "ignore failures unless the user has touched what the guide points at",
      "65:ab",
      "a.tooo.b",
      "65.0 - =65",
      [65],
    ],
    [
      "do not resume a step after they were stopped in it, even if they are repeatable",
      "401:ab",
      "a.x.b",
      "401.0 =401",
      [],
    ],
  ])("%s", async (_, table, script, trace, saved) => {
    // Expects one save request per saved guide, and none for repeatable ones. The saved ids are
    // checked apart from the trace, because a guide skipped while another runs is saved without a
    // "=" in the trace.
    expect(await play(table, script)).toMatchObject({ trace, saved, saves: saved.length });
  });

  it("go on from an earlier step when they are set back to it", async () => {
    const { manager } = await play("66:ab,bc,cd", "a.b.c");
    // Event b ended step 0 and began step 1, and c did the same for steps 1 and 2, so the guide
    // now waits for d.
    expect(manager.IsStarted(66, 2)).toBe(true);
    const guide = required(manager.guideExecute);
    // The index alone changes nothing that the guide listens to. `Execute` makes it wait for c,
    // the end of step 1, instead of d.
    guide.stepIndex = 1;
    guide.Execute();
    expect([manager.IsStarted(66, 1), manager.IsStarted(65)]).toEqual([true, false]);
    runFrames();
    // Ends the repeated step 1 and begins step 2 again, just as in the first run.
    g_game.message.Send(EVENTS.c);
    expect(manager.IsStarted(66, 2)).toBe(true);
  });
});

describe("the finished guides and flags", () => {
  it.each([
    ["don't include the league's welcome when a new club logs in", "new", false],
    ["include the league's welcome when an established club logs in", "established", true],
  ] as const)("%s", async (_, club, finished) => {
    await startGame({ club });
    expect(g_game.mgr_guide.IsFinished(EGuideIndex.WelcomeLeague)).toBe(finished);
  });

  it("are saved by the next save after a failed one, and survive a reload of the page", async () => {
    const game = await startGame({ club: "new", allowErrors: ["Code=-1"] });
    const done: string[] = [];
    game.standin.faults.add(EnumCommandId.SetGuide, { code: -1 }, 1);
    // Gift 2 is stored as flag 225 + 2 = 227. This save is the one that fails, so "gift" never
    // gets into `done`.
    g_game.mgr_guide.TrySaveSeasonGiftZDBId(2, () => done.push("gift"));
    await game.settle();
    // True only for the call that newly finishes the flag. Its save also has to carry the gift
    // flag that the failed one left behind.
    expect(g_game.mgr_guide.TryFinishByOther(EGuideIndex.BusinessActivityTip)).toBe(true);
    expect(g_game.mgr_guide.TryFinishByOther(EGuideIndex.BusinessActivityTip)).toBe(false);
    await game.settle();

    await game.reload();
    // Flag 226 belongs to another gift and shows that only the chosen one was set.
    expect([200, 226, 227].filter((id) => g_game.mgr_guide.IsFinished(id))).toEqual([200, 227]);
    g_game.mgr_guide.InitCurSeasonGiftZDBId(() => done.push("cleared"));
    await game.settle();
    // Clearing the gift takes 227 out of the server's record but leaves flag 200, which lies
    // outside the gift range.
    expect(idsIn(finishedGuides(game.standin.at()).words)).toEqual([200]);
    expect(done).toEqual(["cleared"]);
  });

  it("survive a reload of the page when the later of two saves has failed", async () => {
    const game = await startGame({ club: "new" });
    const flags = [EGuideIndex.BusinessActivityTip, EGuideIndex.WelcomeLeague];
    for (const flag of flags) g_game.mgr_guide.TryFinishByOther(flag);
    // The fault is added only after the first save has gone out, so that it hits the later one.
    await game.until(() => game.timesSent(EnumCommandId.SetGuide) === 1);
    game.standin.faults.add(EnumCommandId.SetGuide, { code: -1 });
    await game.settle();
    await game.reload();
    // Both flags must still be there, in the same order, since `filter` keeps the order of
    // `flags`.
    expect(flags.filter((flag) => g_game.mgr_guide.IsFinished(flag))).toEqual(flags);
  });
});
