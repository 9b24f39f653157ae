/*
 * Opens, covers and closes small test screens and compares the log lines that their scenes write.
 * Each test builds its own bench; `settle` lets the pending work finish and returns the lines
 * logged meanwhile, so where a test calls it decides which requests share a frame. The first group
 * plays short scripts against the stack, the second follows a single screen through loading,
 * opening and closing, and the last looks up screens and controls by name.
 */
import { describe, expect, it } from "vitest";
import { runFor } from "../../../../tests/headless";
import { startUiBench } from "../../../../tests/support/uiBench";
import { loader, stage } from "../../../engine";
import { EGameEvent } from "../../../qz/QGameEvent";
import { EGameBaseEvent } from "../../GameBaseEvent";

describe("the stack of open screens", () => {
  /** "+a1" opens a with the argument 1 and "-a" closes it. The screen o is an overlay. */
  function play(script: string) {
    const { game, addScreen, settle } = startUiBench();
    const screens = ["a", "b", "c", "o"].map((name) => addScreen(name, { stacked: name !== "o" }));
    // Stays 0 unless the stack reports a change, as when only overlays open.
    let depth = 0;
    let lastStep: string[] = [];
    game.message.On(EGameBaseEvent.UIStackChanged, game, (count) => {
      depth = count;
    });
    // Destructuring splits each step into its characters: "+a1" gives "+", "a" and "1", while "-a"
    // leaves the argument undefined.
    for (const [verb, name, argument] of script.split(" ")) {
      if (verb === "+") game.ui.FindUI(name)?.Open(argument);
      else game.ui.FindUI(name)?.Close();
      // Overwritten at each step, so only the lines of the last step remain. The filter drops
      // "closed" but keeps "close".
      lastStep = settle().filter((line) => !/init|opened|closed/.test(line));
    }
    const open = screens.flatMap((screen) => (screen.IsOpen() ? screen.name : [])).join("");
    return { lastStep, open, front: game.ui_array.TopUI()?.name, depth };
  }

  // The columns are the script, the lines of its last step, the open screens, the front screen and
  // the stack's depth. The front comes from `ui_array`, which counts overlays and holds a screen
  // once. The depth comes from the stack, which leaves overlays out but can hold a screen twice:
  // after "+a1 +b2 +a3 -a" it is 2, for B and the first A.
  it.each([
    ["puts a second screen in front of the first", "+a1 +b2", ["a close", "b open 2"], "b", "b", 2],
    [
      "brings back the screen beneath when the one in front closes",
      "+a1 +b2 -b",
      ["b close", "a return 1"],
      "a",
      "a",
      1,
    ],
    ["is empty once all screens have closed", "+a1 +b2 -b -a", ["a close"], "", undefined, 0],
    [
      "brings back a screen with the arguments of its latest opening",
      "+a1 +a2 +b3 -b",
      ["b close", "a return 2"],
      "a",
      "a",
      1,
    ],
    ["leaves the front screen alone when the one beneath closes", "+a1 +b2 -a", [], "b", "b", 1],
    [
      "after opening screens A, B and A, brings back B when the second A closes",
      "+a1 +b2 +a3 -a",
      ["a close", "b return 2"],
      "b",
      "b",
      2,
    ],
    [
      "after opening screens A, B and A, opens the first A anew when the two screens above it close",
      "+a1 +b2 +a3 -a -b",
      ["b close", "a open 1"],
      "a",
      "a",
      1,
    ],
    [
      "after opening screens A, B and A, skips B on the way back if B is already closed",
      "+a1 +b2 +a3 -b -a",
      ["a close", "a open 1"],
      "a",
      "a",
      1,
    ],
    [
      "shows an overlay in front of a screen that stays open",
      "+a1 +o2",
      ["o open 2"],
      "ao",
      "o",
      1,
    ],
    [
      "still shows an overlay once all screens have closed",
      "+o1 +a2 +b3 -b -a",
      ["a close"],
      "o",
      "o",
      0,
    ],
  ])("%s", (_, script, lastStep, open, front, depth) => {
    expect(play(script)).toEqual({ lastStep, open, front, depth });
  });
});

describe("a screen", () => {
  it.each([
    [
      "opened twice in a frame opens its scenes and then reopens them",
      false,
      ["a open 1", "a opened", "a reopen 2"],
    ],
    [
      "opened, closed and opened again in a frame opens its scenes only once",
      true,
      ["a close", "a closed", "a open 2", "a opened"],
    ],
  ])("that is %s", (_, closes, expected) => {
    const { addScreen, settle } = startUiBench();
    const screen = addScreen("a");
    // Without loaded files, `Open` would only note the first request, and its mask would make the
    // second one be ignored. Once loaded, both requests go into `_pending` and run in the next
    // frame, unless `Close` empties the list in between.
    screen.Preload();
    settle();
    screen.Open(1);
    if (closes) screen.Close();
    screen.Open(2);
    expect(settle().filter((line) => line !== "a init")).toEqual(expected);
  });

  it("opens as new after another one has covered it in the same frame", () => {
    const { addScreen, settle } = startUiBench();
    const [screen, cover] = [addScreen("a"), addScreen("b")];
    for (const each of [screen, cover]) each.Preload();
    settle();
    // The cover comes before the next frame, so this opening never reaches the scene. That is why
    // the way back logs "open" and not "return", still with the argument 1.
    screen.Open(1);
    cover.Open();
    settle();
    cover.Close();
    expect(settle()).toContain("a open 1");
  });

  it("does not open before one that was requested earlier, even if its own files are cached", () => {
    const { game, addScreen, settle } = startUiBench();
    // The twin uses the overlay's scene file, so its preload caches the file while the overlay
    // itself still counts as not loaded and has to go through `_OpenWhenLoaded`.
    const [first, twin] = [addScreen("a"), addScreen("twin", { scenes: ["o"] })];
    const overlay = addScreen("o", { stacked: false });
    first.Preload();
    twin.Preload();
    settle();
    game.timer.FrameOnce(1, game, () => {
      first.Open();
      overlay.Open();
    });
    expect(settle().filter((line) => line.endsWith("open"))).toEqual(["a open", "o open"]);
  });

  it("reports the progress and the end of its preload, even if it is opened meanwhile", () => {
    const { addScreen, settle, log } = startUiBench();
    const screen = addScreen("s", { scenes: ["a", "b"] });
    const progress: number[] = [];
    screen.SetupProgressHandler((fraction) => progress.push(fraction));
    expect(screen.Preload(() => log.push("loaded"))).toBe(true);
    // Joins the running load: `_loadingCount` is no longer `NOT_LOADED`, so no second load starts
    // and the preload's callback is kept.
    screen.Open(1);
    expect(settle()).toEqual(expect.arrayContaining(["a open 1", "b open 1", "loaded"]));
    // Equal to its sorted copy only if the progress never went back.
    expect(progress).toEqual(progress.toSorted());
    expect(progress.at(-1)).toBe(1);
    // The scenes stay loaded, so a later preload has nothing to start.
    expect(screen.Preload()).toBe(false);
  });

  it.each<[string, { stacked?: boolean; mustOpen?: boolean }, guide: boolean, opens: boolean]>([
    ["is given up after 15 seconds", {}, false, false],
    ["opens late if the user can't open it again", { stacked: false, mustOpen: true }, false, true],
    ["opens late if a guide may lead to it", {}, true, true],
    ["is given up during a guide if it covers nothing", { stacked: false }, true, false],
  ])("whose files don't come %s", (_, options, isGuideRunning, opens) => {
    const { game, backend, addScreen, settle } = startUiBench();
    const [beneath, screen] = [addScreen("a"), addScreen("b", options)];
    game.IsGuideRunning = () => isGuideRunning;
    beneath.Open();
    settle();
    const file = "bench/b.json";
    loader.setVersions({ [file]: file });
    // Downloads of the file fail from here until the call with 0 below.
    backend.failDownloads(file);
    screen.Open(1);
    runFor(20_000);
    settle();
    // A screen counts as open from the request on, even while its files are missing, so this is
    // false only if the screen was given up.
    expect(screen.IsOpen()).toBe(opens);
    // The screen beneath is covered only once the new one has loaded, so it stays open in all four
    // cases.
    expect(beneath.IsOpen()).toBe(true);
    backend.failDownloads(file, 0);
    runFor(20_000);
    // A screen that was given up has lost its request, so it stays closed even when the file can
    // be had again.
    expect(settle().includes("b open 1")).toBe(opens);
  });

  it("is skipped if the host no longer has its files, and what follows goes on", () => {
    const { game, backend, addScreen, settle } = startUiBench();
    const screen = addScreen("b", { scenes: ["b", "tab"], mustOpen: true });
    const followed: string[] = [];
    game.message.On(EGameBaseEvent.GuideUIOpened, game, (scene) => followed.push(scene));
    loader.setVersions({ "bench/tab.json": "bench/tab.json" });
    backend.dropped.add("bench/tab.json");
    screen.Open();
    settle();
    expect(screen.IsOpen()).toBe(false);
    expect(game.ui_stack.depth).toBe(0);
    // `GiveUp` sends the event for every scene of a `must_open` screen, including b, whose own
    // file is not missing.
    expect(followed).toEqual(["b", "tab"]);
  });

  it("draws its scenes in the order in which they were added, even if one loads late", () => {
    const { addScreen } = startUiBench();
    // Two scenes share a file. `_scenes` keeps only the second of them for the preload, so the
    // first is the one that can come late and must still end up at the bottom.
    const screen = addScreen("s", { scenes: ["tab", "frame", "tab"] });
    screen.Open();
    runFor(400);
    // A node on the stage that belongs to none of the scenes would appear as undefined and fail
    // the comparison.
    const drawn = stage.children.map((node) => screen.parts.find(({ ui }) => ui === node)?.name);
    expect(drawn).toEqual(["tab", "frame", "tab__1"]);
  });

  it("tells a page when the user sees it", () => {
    const { addScreen, settle } = startUiBench();
    const [screen, cover] = [addScreen("s", { scenes: ["frame", "page"] }), addScreen("b")];
    const [, page] = screen.parts;
    let looks = 0;
    page.OnLook = () => looks++;
    // Counts only the looks that one action causes. Showing a visible page again gives 0, but
    // uncovering it gives 1.
    const looksAfter = (act: () => void) => {
      looks = 0;
      act();
      settle();
      return looks;
    };
    page.visible = false;
    expect(looksAfter(() => screen.Open())).toBe(0);
    expect(looksAfter(() => Object.assign(page, { visible: true }))).toBe(1);
    expect(looksAfter(() => Object.assign(page, { visible: true }))).toBe(0);
    expect(looksAfter(() => cover.Open())).toBe(0);
    expect(looksAfter(() => cover.Close())).toBe(1);
  });

  it("opens only when its preparation is done, and ignores its close event until then", () => {
    const { game, addScreen, settle, log } = startUiBench();
    const screen = addScreen("a");
    const waiting: (() => void)[] = [];
    const prepare = (_: undefined, proceed: () => void) => waiting.push(proceed);
    screen.OnCloseUI = () => log.push("screen closed");
    screen.OnWaitOpen(EGameEvent.GoldUpdate, game, prepare, undefined, ["extra"]);
    // Bound only while the screen is open, because the method is not `Open`. The handler from
    // `OnWaitOpen` listens at all times.
    screen.On(EGameEvent.GameClose, screen.Close);

    game.message.Send(EGameEvent.GoldUpdate, 1, 2);
    game.message.Send(EGameEvent.GameClose);
    expect(settle()).toEqual([]);
    // Calls the stored `proceed`, which opens the screen with the event's arguments 1 and 2,
    // followed by "extra".
    waiting[0]();
    expect(settle()).toContain("a open 1 2 extra");
    game.message.Send(EGameEvent.GameClose);
    // The first event has closed the screen and unbound the handler, so this one must add no
    // second set of lines.
    game.message.Send(EGameEvent.GameClose);
    expect(settle()).toEqual(["a close", "a closed", "screen closed"]);
  });
});

describe("the UI manager", () => {
  it("refuses a second screen with the same name", () => {
    const { addScreen } = startUiBench();
    addScreen("a");
    expect(() => addScreen("a")).toThrow("AddUI with same name:a");
  });

  it("finds a control of an open screen by its path", () => {
    const { game, addScreen, settle } = startUiBench();
    const screen = addScreen("a");
    expect(game.ui.FindItem(screen, "a/btn")).toBeUndefined();
    screen.Open();
    settle();
    // The first part names the scene and the rest leads to a control. A scene name alone, a
    // missing parent and an unknown scene find nothing.
    const paths = ["a/btn", "a/box/btn", "a", "a/none/btn", "b/btn"];
    expect(paths.map((path) => game.ui.FindItem(screen, path)?.name ?? "-").join()).toBe(
      "btn,btn,-,-,-",
    );
    // Unlike above, a scene path through the missing "none" still finds the box. A path without a
    // slash finds nothing here either.
    const pairs = ["a/box ", "a/box btn", "a/x/y box", "a/none box", "a box"];
    const found = pairs.map((pair) => {
      const [scenePath, itemPath] = pair.split(" ");
      return game.ui.FindItemEx(screen, scenePath, itemPath)?.name ?? "-";
    });
    expect(found.join()).toBe("box,btn,box,box,-");
  });
});
