/*
 * Drives real scenes through a headless bench and checks what they do mainly by the order of the
 * log entries their handlers leave. Each test builds its own bench through `start`, acts on the
 * screen or on its first scene, and then settles, which yields the entries logged since the last
 * settle. The later groups cover closes and failures during loading, and the helpers for clicks,
 * sounds, paths, progress bars and entrance animations.
 */
import { describe, expect, it } from "vitest";
import { runFor, runFrames } from "../../../../tests/headless";
import { startUiBench, tapAt } from "../../../../tests/support/uiBench";
import { Dialog, ProgressBar, type Sprite } from "../../../engine";
import { EGameEvent } from "../../../qz/QGameEvent";
import { EGameBaseEvent } from "../../GameBaseEvent";
import { UIScene } from ".";

/**
 * The entries in brackets come from message listeners and not from the scene, so the log also
 * shows where the two guide events fall between the handlers.
 */
function start(options?: Parameters<typeof startUiBench>[0]) {
  const bench = startUiBench(options);
  const screen = bench.addScreen("a");
  bench.game.message.On(EGameBaseEvent.GuideUIOpened, bench, () => bench.log.push("(opened)"));
  bench.game.message.On(EGameBaseEvent.GuideUIClosed, bench, () => bench.log.push("(closed)"));
  const open = (...args: unknown[]) => {
    screen.Open(...args);
    return bench.settle();
  };
  return { ...bench, screen, scene: screen.parts[0], open };
}

const FIRST_OPEN = ["a init", "a open 1", "a opened", "(opened)"];
/**
 * The closed event is sent before `OnClosed` runs, whereas the opened event follows `OnOpened`.
 */
const CLOSE = ["a close", "(closed)", "a closed"];

describe("a scene's handlers", () => {
  it("run in a fixed order when the scene opens, reopens and closes, and leave no waiting mask behind", () => {
    const { game, screen, open, settle } = start();
    expect(open(1)).toEqual(FIRST_OPEN);
    expect(open(2)).toEqual(["a reopen 2"]);
    screen.Close();
    // The second call must add nothing: `Close` returns early while the scene is closing or
    // closed.
    screen.Close();
    expect(settle()).toEqual(CLOSE);
    expect(open(3)).toEqual(["a open 3", "a opened", "(opened)"]);
    expect(game.waitting_mask.openTags).toEqual([]);
    game.Destroy();
    expect(settle()).toEqual(["a destroy"]);
  });

  it("run in the usual order even if the screen closes or reopens during its opening effect", () => {
    const { game, screen, scene, open, settle } = start();
    // The effect must outlast a settle, so that the log stops before "a opened" and the mask is
    // still held.
    Dialog.effectMs = 5000;
    expect(open(1)).toEqual(["a init", "a open 1"]);
    expect(game.waitting_mask.openTags).toEqual(["OpenScene open bench/a.scene"]);
    screen.Close();
    // `Close` first finishes the opening effect, so the opened entries still precede "a close".
    // The closing effect is then under way, and "(closed)" appears only when the next open
    // finishes it.
    expect(settle()).toEqual(["a opened", "(opened)", "a close"]);
    expect(open(2)).toEqual(["(closed)", "a closed", "a open 2"]);
    expect(open(3)).toEqual(["a opened", "(opened)", "a reopen 3"]);
    screen.FastClose();
    expect(settle()).toEqual(CLOSE);
    expect(scene.isShowEffect).toBe(true);
    expect(game.waitting_mask.openTags).toEqual([]);
  });

  it("can start a countdown, which ends when the scene is covered", () => {
    const { scene, open, addScreen, settle } = start();
    let ticks = 0;
    scene.OnOpen = () => scene.StartCountdown(() => ticks++);
    open();
    expect(ticks).toBe(1);
    // One call at the start plus those at 1000 and 2000 ms make 3.
    runFor(2100);
    expect(ticks).toBe(3);
    addScreen("b").Open();
    settle();
    runFor(3000);
    expect(ticks).toBe(3);
  });

  it("may close the screen while it opens", () => {
    const { screen, scene, open } = start();
    // Replaces the handler that logs, so no "a open" entry is expected below. The close is
    // postponed until `_Open` has finished, which is why "a opened" still comes first.
    scene.OnOpen = () => screen.Close();
    // The second pass expects no "a init", as the scene is initialised only once.
    for (const first of [["a init"], []]) {
      expect(open()).toEqual([...first, "a opened", "(opened)", ...CLOSE]);
      expect(scene.ui.parent).toBeUndefined();
    }
  });

  it("receive game events only while the scene is open, and a new handler for an event replaces the old one", () => {
    const { game, screen, scene, open } = start();
    const heard: string[] = [];
    const send = (amount: number) => game.message.Send(EGameEvent.GoldUpdate, 0, amount);
    scene.On(EGameEvent.GoldUpdate, (_, amount) => heard.push(`first ${amount}`));
    send(1);
    open();
    send(2);
    scene.On(EGameEvent.GoldUpdate, (_, amount) => heard.push(`second ${amount}`));
    send(3);
    screen.Close();
    // Sent without settling first: `Close` unbinds the handlers at once, not when the closing
    // effect ends.
    send(4);
    open();
    send(5);
    scene.Off(EGameEvent.GoldUpdate);
    send(6);
    expect(heard).toEqual(["first 2", "second 3", "second 5"]);
  });
});

describe("a scene that is still loading", () => {
  // A number stands for an open with that argument.
  type Step = "preload" | "close" | number;
  // While loading, the first open is kept and later ones are ignored, so 1 then 2 opens with 1. A
  // close drops the kept open, so 2, close, 1 also opens with 1.
  it.each<[string, Step[], string[]]>([
    ["opens once if it is preloaded and then opened", ["preload", 1], FIRST_OPEN],
    ["opens once, with the first argument, if it is opened twice", [1, 2], FIRST_OPEN],
    ["does not open if it is closed again", [2, "close"], []],
    [
      "opens once, with the latest argument, if it is closed and opened again",
      [2, "close", 1],
      FIRST_OPEN,
    ],
    ["opens once if it is preloaded, closed and then opened", ["preload", "close", 1], FIRST_OPEN],
  ])("%s", (_, steps, expected) => {
    // Runs the same steps on the scene itself and then through its screen; both must give the same
    // log.
    for (const direct of [true, false]) {
      const { game, screen, scene, settle } = start();
      for (const step of steps) {
        if (step === "preload") (direct ? scene : screen).Preload();
        else if (step === "close") (direct ? scene : screen).Close();
        else if (direct) scene.OpenScene(false, step);
        else screen.Open(step);
      }
      expect(settle()).toEqual(expected);
      expect(game.waitting_mask.openTags).toEqual([]);
    }
  });

  it("retries a failed download, and stays hidden if it was hidden before", () => {
    const { backend, scene, open, settle } = start();
    backend.failDownloads("bench/a.json", 1);
    // Set before there is any view: the scene remembers it and applies it after loading. The open
    // handlers run even though the scene is hidden.
    scene.visible = false;
    expect(open(1)).toEqual([]);
    runFor(1000);
    expect(settle()).toEqual(FIRST_OPEN);
    expect(scene.ui.visible).toBe(false);
  });

  it("calls none of its handlers after the game restarts", () => {
    const { game, screen, settle } = start();
    screen.Open(1);
    // The load is still pending here, so its late callback must do nothing. Not even "a destroy"
    // is logged, because no view exists yet.
    game.Destroy();
    expect(settle()).toEqual([]);
  });
});

describe("a scene's helper functions", () => {
  it("run the same close action whether the user taps the close button or outside the window", () => {
    const { scene, open, log } = start();
    open();
    const button = scene.ToButton(scene.ui, ["box", "btn"]) as Sprite;
    scene.SetCloseFun(button, scene, () => log.push("old"));
    scene.SetCloseFun(button, scene, (label) => log.push(label), ["new"]);
    // This point lies on the window's content, so neither the button nor the backdrop gets the
    // tap.
    tapAt(400, 400);
    expect(log).toEqual([]);
    tapAt(150, 150);
    tapAt(600, 1000);
    expect(log).toEqual(["new", "new"]);
    UIScene.EasyUnsetClick(button);
    tapAt(150, 150);
    expect(log).toHaveLength(2);
  });

  // An extension counts only with its dot, and in either case: "mp3" becomes "mp3.mp3", but
  // "sound/x.OGG" stays as it is.
  it.each([
    [".mp3", "sound/button", "sound/button.mp3"],
    ["no .mp3", "sound/x.OGG", "sound/x.OGG"],
    [".mp3", "mp3", "mp3.mp3"],
  ])("add %s to the sound name %s", (_, name, file) => {
    start();
    UIScene.SetDefaultClickSound(name);
    expect(UIScene.GetDefaultClickSound()).toBe(file);
  });

  it("find a control by a path of names, and nothing if one of the names does not exist", () => {
    const { scene, open } = start();
    open();
    expect(scene.ToButton(scene.ui, ["box", "btn"])?.name).toBe("btn");
    expect(scene.ToLabel(scene.ui, ["nowhere", "btn"])).toBeUndefined();
  });

  // The ratio is limited to 1 before the factor applies: 150 of 100 at 0.5 gives 0.5, not 0.75.
  // The product is limited too: 50 of 100 at 3 would be 1.5 and gives 1.
  it.each([
    ["leave a progress bar empty if its maximum is 0", 5, 0, 1, 0],
    ["fill at most half of a progress bar if the given factor is 0.5", 150, 100, 0.5, 0.5],
    ["fill a progress bar only up to its end if the given factor is too large", 50, 100, 3, 1],
    ["leave a progress bar empty for a negative value", -1, 100, 1, 0],
  ])("%s", (_, value, max, factor, expected) => {
    const bar = new ProgressBar();
    start().scene.SetPgb(bar, value, max, factor);
    expect(bar.value).toBe(expected);
  });

  // The second case keeps the valid step from the first, so a button that stays visible proves
  // that one bad step cancels the others as well.
  it.each([
    ["play a scene's entrance animation when the scene opens", ["1,0.5,btn,0"], false],
    [
      "skip the whole entrance animation if one of its steps is incomplete",
      ["1,0.5,btn,0", "1,0"],
      true,
    ],
  ])("%s", (_, aniArr, visible) => {
    const components = { UAnimation: { aniArr, autoPlayAni: true } };
    const { scene, open } = start({ scene: { components } });
    open();
    // Visible in both cases just after opening; only the frames that follow tell them apart.
    expect(scene.FindItem(["btn"])?.visible).toBe(true);
    runFrames(25);
    expect(scene.FindItem(["btn"])?.visible).toBe(visible);
  });
});
