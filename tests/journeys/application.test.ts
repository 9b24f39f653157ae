/*
 * Takes the game through its start, through restarts inside the page, and through the message
 * boxes, masks and tips of a running game. Most restarts are forced at an awkward moment, such as
 * in mid-drag or from an event handler, and then followed by `reachState`, which shows that the
 * new game still gets to its home screen. A restart replaces what hangs on `g_game`, so tests keep
 * plain values from the old game and read the rest anew. Order is checked with logs that callbacks
 * and listeners write to.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { sound, stage } from "../../src/engine";
import { Application } from "../../src/game/Application";
import { EGameBaseEvent } from "../../src/game/GameBaseEvent";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { TO_THE_HOME_SCREEN } from "../../src/startup/wayHome";
import { g_game, seconds, startGame, type TestGame, TR } from "../harness";
import { floatingTips } from "../harness/shown";
import { EVERY_HOST, nativeShell } from "../hosts";
import { HELD, LINEUP, OPEN_ROSTER, starter } from "../support/roster";

/**
 * The wrapper lets `map` call it with a tag: the index and the array that `map` also passes don't
 * reach `OpenMask`.
 */
const openMask = (tag: string) => g_game.waitting_mask.OpenMask(tag);

describe("the game's start", () => {
  it.each(Object.entries(EVERY_HOST))(
    "still leads to the sign-in if the game restarts during its launch (on the %s)",
    async (name, createHost) => {
      const game = await startGame({ host: createHost(), stopAt: "Launch" });
      const { mgr } = g_game;
      Application.MessageBoxSystemOk("", "Lost", undefined, Application.Restart);
      await game.answer();
      // The host's name decides what is expected: "web page" or "game" in it means a restart
      // within the page, and any other name exactly one reload. A host added to the table needs a
      // fitting name.
      const inPlace = /web page|game/.test(name);
      const reloads = () => game.host.page.reloads + game.host.callsOf("restart").length;
      await game.until(() => inPlace || reloads());
      expect(reloads()).toBe(inPlace ? 0 : 1);
      expect(g_game.mgr !== mgr).toBe(inPlace);
      // The host has only counted the reload so far; the harness has to carry it out before the
      // sign-in can appear.
      if (!inPlace) await game.reload("page");
      await game.reachState("Login");
    },
  );

  it.each([
    ["uses the native shell's font if it can be loaded", "font/barlow-700.woff2", "Barlow"],
    ["goes on without the native shell's font if that is missing", "font/lost.ttf", undefined],
  ])("%s", async (_, app_font, family) => {
    await startGame({ host: nativeShell({ appStrings: { app_font } }), stopAt: "Login" });
    expect(Application.font?.family).toBe(family);
  });

  it("waits until the message boxes have loaded, and refuses a second call of Initialize", async () => {
    const game = await startGame({ stopAt: "page" });
    game.backend.failDownloads("shell/messagebox_3buttons.json", 5);
    await game.wait(seconds(2));
    // `Text` gives back the key itself as long as the texts aren't there, which shows that the
    // failed downloads still hold up the start after two seconds.
    expect(Application.Text("Button_confirm")).toBe("Button_confirm");
    await game.reachState();
    expect(() => Application.Initialize()).toThrow("init app more than one times!");
  });

  it("fills the loading bar in two passes, each of which only moves forwards", async () => {
    const game = await startGame({ stopAt: "Launch" });
    const passes: number[][] = [[]];
    g_game.message.On(EGameEvent.EnterGameProgress, undefined, (fraction) => {
      // The newest pass stands first. A fraction below the last one opens a new pass, so 0.2, 0.6,
      // 0.1 would give [[0.1], [0.2, 0.6]]. For the still empty first pass, 0 serves as the last
      // fraction.
      if (fraction < (passes[0].at(-1) ?? 0)) passes.unshift([]);
      passes[0].push(fraction);
    });
    await game.reachState();
    expect(passes).toHaveLength(2);
    expect(passes[1].at(-1)).toBe(1);
    expect(passes[0]).toEqual(expect.arrayContaining([0.05, 0.5, 0.51]));
    expect(game.backend.audio.audible).toContain("bgm/ff_kkk.mp3");
  });

  it("plays no music for a user who has turned it off", async () => {
    const game = await startGame({ storage: { RarAradudER_MusicOnOff: "0" } });
    expect(game.backend.audio.audible).not.toContain("bgm/ff_kkk.mp3");
  });
});

describe("a restart without reloading the page", () => {
  it("clears the old game's data, timers, masks and tips, and calls the restart listeners", async () => {
    const game = await startGame();
    const log: string[] = [];
    const [a, b, c] = ["a", "b", "c"].map((name) => ({ OnGameResert: () => log.push(name) }));
    for (const listener of [a, b, c]) g_game.AddGameResert(listener);
    g_game.RemoveGameResert(b);
    g_game.timer.Once(100, undefined, () => log.push("timer"));
    g_game.waitting_mask.OpenMask("forgotten");
    Application.MessageTip("Too late");
    const { gold } = g_game.mgr_currency;

    Application.Restart();
    expect(g_game.mgr_currency.gold).toBe(0);
    expect(g_game.frame).toBe(0);
    expect(game.state).toBeUndefined();
    await game.reachState();
    // The listeners are called in the reverse order of their adding, and the removed b is left
    // out. No "timer" means that the old game's timer never fired.
    expect(log).toEqual(["c", "a"]);
    expect(game.tips()).toEqual([]);
    expect(g_game.mgr_currency.gold).toBe(gold);
  });

  it("closes the old game's message boxes, and stops and unloads its sounds", async () => {
    const game = await startGame();
    Application.MessageBoxOkCancel("", "Sell him?");
    g_game.match_audios.Start();
    sound.playbackRate = 2;
    Application.Restart();
    expect(game.box()).toBeUndefined();
    const { audible, loaded, unloaded } = game.backend.audio;
    expect(audible).toEqual([]);
    // Each loaded sound has to be among the unloaded ones; their order and any extra entries don't
    // matter.
    expect(unloaded).toEqual(expect.arrayContaining(loaded));
    expect(sound.playbackRate).toBe(1);
    await game.reachState();
  });

  it("cancels the drag of a player's card", async () => {
    const game = await startGame();
    await game.tap(OPEN_ROSTER);
    const lineup = game.text(LINEUP);
    // The restart comes while the card is held, so an unchanged lineup afterwards means that the
    // swap was not carried out.
    await game.drag(starter(0), starter(1), { ...HELD, during: () => Application.Restart() });
    await game.reachState();
    await game.tap(OPEN_ROSTER);
    expect(game.text(LINEUP)).toBe(lineup);
  });

  it("removes all nodes and listeners of a running match from the stage", async () => {
    const game = await startGame();
    const onStage = () => ({
      nodes: stage.children.map(({ name }) => name),
      listeners: ["zvresume", "zvpause", "move"].filter((type) => stage.hasListener(type)),
    });
    const fresh = onStage();
    await game.tap("gamescene_main1/btn_last_match_result");
    await game.tap("challenge_tips4/btn_view");
    await game.wait(seconds(5));
    // Without proof that the match did add a listener, the comparison with `fresh` at the end
    // could pass for nothing.
    expect(onStage().listeners).toContain("zvpause");
    Application.Restart();
    await game.reachState();
    expect(onStage()).toEqual(fresh);
  });

  it("from an event handler stops the event's remaining handlers and any scheduled functions that are due", async () => {
    const game = await startGame();
    const log: string[] = [];
    // The order matters: the restart is registered ahead of the logging handler, and the function
    // that sends the event ahead of the other one due at the same time. An empty log then shows
    // that the restart cut off both.
    g_game.message.On(EGameEvent.TaskRefresh, undefined, Application.Restart);
    g_game.message.On(EGameEvent.TaskRefresh, undefined, () => log.push("handler"));
    g_game.schedule.AddScheduleAtTime(5, 0, () => {
      g_game.message.Send(EGameEvent.TaskRefresh);
      return true;
    });
    g_game.schedule.AddScheduleAtTime(5, 0, () => log.push("check") > 0);
    await game.wait(20);
    expect([game.state, log]).toEqual([undefined, []]);
    await game.reachState();
  });

  it.each(["Launch", "Login", "Enter"] as const)(
    "during the %s state still leads to the home screen, even if answers to the old game's requests arrive late",
    async (stopAt) => {
      // Waiting for 0, 20, 60 or 160 milliseconds lets the restart strike at different points
      // within the same state.
      for (const frames of [0, 1, 3, 8]) {
        const game = await startGame({ stopAt: "page" });
        // With its tables fetched ahead, Enter would be over within a frame.
        game.backend.dropped.add(TO_THE_HOME_SCREEN.pack);
        await game.reachState(stopAt);
        await game.wait(frames * 20);
        Application.Restart();
        await game.reachState();
      }
    },
  );
});

describe("in a running game", () => {
  let game: TestGame;
  let log: string[];
  const note = (entry: string) => () => log.push(entry);

  beforeEach(async () => {
    game = await startGame({ language: "EN" });
    log = [];
    g_game.message.On(EGameBaseEvent.MessageBoxOpen, undefined, note("open"));
    g_game.message.On(EGameBaseEvent.MessageBoxClose, undefined, note("close"));
  });

  it("a message box that replaces another calls only its own callbacks", async () => {
    Application.MessageBoxOkCancel("First", "1", "Yes", "No", note("yes"), note("no"));
    Application.MessageBoxOkCancel("Second", "[b]2", undefined, undefined, note("ok"));
    expect(game.box()).toEqual({
      system: false,
      title: "Second",
      content: "2",
      buttons: ["Cancel", "OK"],
    });
    await game.answer("cancel");
    Application.MessageBox3Btn("", "3", "A", "B", "C", note("a"), note("b"), () =>
      Application.MessageBoxOk("", "4"),
    );
    await game.answer("third");
    // Replacing the first box sends "open" twice with no "close" between. Cancelling the second
    // gives "close" alone, as it has no cancel callback and the first box's "no" must not run. The
    // third box's callback opens the fourth before the last "close" is sent, and that must not
    // take the fourth box away.
    expect(log).toEqual(["open", "open", "close", "open", "open", "close"]);
    expect(game.box()?.content).toBe("4");
  });

  it("by default, a message box with only an OK button stays open after a tap outside it", async () => {
    Application.MessageBoxOk("", "1", undefined, note("first"), true);
    await game.answer();
    // Leaves out the last argument, which was `true` for the box before, so the test also shows
    // that the setting doesn't carry over to the next box.
    Application.MessageBoxOk("", "2", undefined, note("second"));
    await game.tapOutside();
    expect(game.box()?.content).toBe("2");
    expect(log).toEqual(["open", "first", "close", "open"]);
  });

  it("a message box grows for a long text, and is small again for the next short one", async () => {
    const height = () => game.control("messagebox_ok/box_window").height;
    Application.MessageBoxOk("", "Short");
    const usual = height();
    Application.MessageBoxOk("", "A rule that takes some explaining. ".repeat(20));
    expect(game.overflowing("messagebox_ok")).toEqual([]);
    await game.answer();
    Application.MessageBoxOk("", "Short");
    expect(height()).toBe(usual);
  });

  it("the waiting mask blocks all taps except on system message boxes, until every caller that opened it has closed it", async () => {
    const masks = g_game.waitting_mask;
    const [first, second] = ["first", "second"].map(openMask);
    Application.MessageBoxOk("", "Beneath");
    Application.MessageBoxSystemOk("", "Above", "Go", note("system"));
    await game.answer();
    masks.CloseMask(first);
    // Closing the same mask twice must not use up the second caller's mask, so a bare count of
    // openings and closings would not do.
    masks.CloseMask(first);
    await expect(game.answer()).rejects.toThrow("under the waiting mask of second");
    masks.CloseMask(second);
    await game.answer();
    // The system box calls its callback but sends neither event; "open" and "close" both come from
    // the box beneath.
    expect(log).toEqual(["open", "system", "close"]);
  });

  it("the waiting mask shows its animation only after a second", async () => {
    const masks = g_game.waitting_mask;
    const [content] = game.control("WaittingMask").children;
    const short = openMask("short");
    await game.wait(600);
    masks.CloseMask(short);
    // The second mask starts its own second: 1200 milliseconds after the first one opened, nothing
    // may show yet. With 400 more, the second mask reaches 1000 and the animation appears.
    const long = openMask("long");
    await game.wait(600);
    expect(content.alpha).toBe(0);
    await game.wait(400);
    const [{ x, texture }] = content.children;
    expect(content.alpha).toBe(1);
    expect(texture?.width, "a centred frame").toBe(-2 * x);
    masks.CloseMask(long);
  });

  it("short notices float up one after another, and then disappear", async () => {
    // The last two texts repeat "Tip 0" and "Tip 1", so a notice must not be dropped for being
    // equal to an earlier one.
    const texts = Array.from({ length: 20 }, (_, index) => `Tip ${index % 18}`);
    for (const text of texts) Application.MessageTip(text);
    await game.wait(400);
    expect(floatingTips().map(({ y }) => Math.round(y))).toEqual([184, 212, 240]);
    await game.wait(seconds(5));
    expect([game.tips(), floatingTips()]).toEqual([texts, []]);
    expect(game.control("MessageTip").children.length).toBeLessThanOrEqual(14);
  });

  it("the language can be switched, and the choice outlives a reload", async () => {
    expect(g_game.language.SetupLanguage("XX")).toBe(false);
    expect(TR("common_bonus_get_title")).toBe("Rewards");
    expect(g_game.language.SetupLanguage("CN")).toBe(true);
    // `SetupLanguage` changes the texts of the running game; the key set here is what the game
    // goes by after the reload.
    g_game.setting.SetLanguageKey("CN");
    Application.MessageBoxOk("", "");
    expect(game.box()?.buttons).toEqual(["确定"]);
    await game.reload();
    expect(TR("common_bonus_get_title")).toBe("获得奖励");
  });
});
