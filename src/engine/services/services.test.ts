/*
 * Exercises the services through their index, with a headless backend in place of the device. Each
 * test begins with `startHeadless`, then sets up files, replies or faults, lets frames pass with
 * `runFrames` or `runFor`, and checks what the callbacks and the backend recorded. Answers that go
 * through `deliver` come only at the end of a frame, so a check placed before the next frame shows
 * that nothing was answered too early. Where a test needs full control of a backend method, it
 * replaces that method with `hookBackend` after the start.
 */
import { afterEach, describe, expect, it, vi } from "vitest";
import { runFor, runFrames, startHeadless } from "../../../tests/headless";
import { writePack } from "../../../tools/content/packs";
import { clock } from "../clock";
import type { AtlasData } from "../Texture";
import {
  Ease,
  type HttpRequest,
  type HttpResult,
  hookBackend,
  http,
  loader,
  Retrier,
  sound,
  stopTweens,
  tween,
} from ".";
import type { Backend } from "./backend";

// Several tests silence `console`, and without this the spies would carry over into later tests.
afterEach(() => vi.restoreAllMocks());

describe("loader", () => {
  // The frames are listed with 10 before 2, so the check of `atlasFrames` can't pass by mere
  // insertion order.
  const atlas: AtlasData = {
    image: "page.webp",
    density: 2,
    frames: {
      "fx/10.png": { x: 40, y: 0, width: 20, height: 20 },
      "fx/2.png": { x: 0, y: 0, width: 40, height: 20, sizeGrid: [1, 2, 3, 4] },
    },
  };
  const files = {
    "a.json": "[1]",
    "bad.json": "<",
    "fx.atlas": JSON.stringify(atlas),
    "page.webp": "",
  };

  it("downloads a file only once for several requests, and answers asynchronously even from its cache", () => {
    const backend = startHeadless({ files });
    loader.basePath = "https://cdn.example/";
    loader.setVersions({ "a.json": "a.1f.json" });
    const done = vi.fn();
    loader.load("a.json", "json", done);
    loader.load("a.json", "json", done);
    runFrames();
    loader.load("a.json", "json", done);
    // The third load is answered from the cache, but `deliver` holds the answer back until the
    // frame ends, so there are still only two calls here.
    expect(done.mock.calls).toEqual([[[1]], [[1]]]);
    runFrames();
    expect(done).toHaveBeenCalledTimes(3);
    expect(backend.downloads).toEqual(["https://cdn.example/a.1f.json"]);
  });

  it("reports that a group of files failed to load, loads it on the next try, and removes it from the cache on request", () => {
    const { dropped } = startHeadless({ files });
    dropped.add("a.json");
    const list = ["a.json", "bad.json"].map((path) => ({ path, kind: "text" as const }));
    const [done, progress] = [vi.fn(), vi.fn()];
    loader.loadAll(list, done, progress, "texts");
    runFrames();
    dropped.clear();
    // Can request the file again at once: `fetch` remembers only files of the version list as
    // gone, and this test sets no such list.
    loader.loadAll(list, done, undefined, "texts");
    runFrames();
    expect(done.mock.calls).toEqual([[false], [true]]);
    // Progress counts failed files too: one of two gives 0.5 and both give 1, although the first
    // load ends with false.
    expect(progress.mock.calls).toEqual([[0.5], [1]]);
    expect(loader.get("a.json", "text")).toBe("[1]");
    loader.clearGroup("texts");
    expect(loader.get("a.json", "text")).toBeUndefined();
  });

  // The Chinese character takes three bytes, so the index must count bytes, not characters. The
  // line feed after it checks that only the first one in the pack ends the index.
  const pack = writePack(new Map(Object.entries({ "a.json": "[1]", "b.txt": "好\n" })));

  it.each([
    ["with a single download", pack, ["all.pack"]],
    ["one by one if the pack is truncated", pack.slice(0, -9), ["all.pack", "a.json", "b.txt"]],
  ])("loads the files of a pack %s", (_, bytes, downloads) => {
    const backend = startHeadless({ files: { ...files, "b.txt": "好\n", "all.pack": bytes } });
    loader.setFileConfig({ "all.pack": ["a.json", "b.txt"] });
    const done = vi.fn();
    loader.load("a.json", "json", done);
    runFrames(4);
    // By now the pack is either cached, which needs no further download, or dissolved after
    // `readPack` returned undefined, which sends this file straight to its own download without
    // asking for the pack again.
    loader.load("b.txt", "text", done);
    runFrames(4);
    expect(done.mock.calls).toEqual([[[1]], ["好\n"]]);
    expect(backend.downloads).toEqual(downloads);
  });

  it("reports a failure for a JSON file that cannot be parsed", () => {
    startHeadless({ files });
    vi.spyOn(console, "warn").mockImplementation(() => {});
    const done = vi.fn();
    loader.load("bad.json", "json", done);
    runFrames();
    expect(done.mock.calls).toEqual([[undefined]]);
  });

  it("loads a picture from its atlas, scaled to the stage, and reports the path of a missing one", () => {
    startHeadless({ files });
    vi.spyOn(console, "error").mockImplementation(() => {});
    loader.setFileConfig({ "fx.atlas": Object.keys(atlas.frames) });
    const [done, missing] = [vi.fn(), vi.fn()];
    loader.on("missingImage", undefined, missing);
    loader.load("fx/2.png", "image", done);
    loader.load("fx/3.png", "image", () => {});
    runFrames(2);
    // The frame of 40 by 20 pixels is divided by the density of 2, which gives 20 by 10.
    expect(done.mock.lastCall).toMatchObject([{ width: 20, height: 10, sizeGrid: [1, 2, 3, 4] }]);
    expect(loader.atlasFrames("fx.atlas")).toEqual(
      ["fx/2.png", "fx/10.png"].map((path) => loader.getTexture(path)),
    );
    expect(missing.mock.calls).toEqual([["fx/3.png"]]);
  });

  it("tries only once to load a picture that is not in the game's file lists", () => {
    startHeadless();
    vi.spyOn(console, "error").mockImplementation(() => {});
    // Fails without saying that the file is gone, which looks like a bad connection. For one of
    // the client's own files, `fetch` would try again.
    const readImage = vi.fn<Backend["readImage"]>((_, done) => done(undefined));
    hookBackend(() => ({ readImage }));
    // The list must not be empty: with an empty one, `fetch` takes every path for one of the
    // client's own and retries it for up to 15 seconds.
    loader.setVersions({ "a.json": "a.json" });
    const missing = vi.fn();
    loader.on("missingImage", undefined, missing);
    loader.load("ui/new.png", "image", () => {});
    runFor(5000);
    expect(readImage).toHaveBeenCalledTimes(1);
    expect(missing.mock.calls).toEqual([["ui/new.png"]]);
  });

  it("retries the failed download of a picture only while the picture is still wanted", () => {
    const backend = startHeadless({ files });
    loader.setFileConfig({ "fx.atlas": Object.keys(atlas.frames) });
    backend.failDownloads("fx.atlas", 2);
    const [wanted, unwanted] = [vi.fn(), vi.fn()];
    loader.loadWhile("fx/2.png", "image", () => true, wanted);
    // `loadWhile` asks `isWanted` before its first load, so this call returns without requesting
    // anything, even though the other call brings in the same atlas.
    loader.loadWhile("fx/10.png", "image", () => false, unwanted);
    runFor(5000);
    expect(wanted.mock.calls).toEqual([[loader.getTexture("fx/2.png")]]);
    expect(unwanted).not.toHaveBeenCalled();
  });

  it("retries an unavailable file only rarely, however many requests wait for it, and answers them all once it is available", () => {
    const backend = startHeadless({ files });
    // Only a listed file can be remembered as gone. While it is, for 10 seconds after the host
    // said so, `fetch` answers the retries of all callers without a download.
    loader.setVersions({ "fx.atlas": "fx.atlas" });
    // Makes the picture count as bundled through its atlas, without which `loadWhile` would not
    // try again after a failure.
    loader.setFileConfig({ "fx.atlas": Object.keys(atlas.frames) });
    backend.dropped.add("fx.atlas");
    const shown = vi.fn();
    for (let i = 0; i < 40; i++) loader.loadWhile("fx/2.png", "image", () => true, shown);
    runFor(60_000);
    expect(backend.downloads.length).toBeLessThan(8);
    backend.dropped.clear();
    runFor(60_000);
    expect(shown).toHaveBeenCalledTimes(40);
  });
});

describe("http", () => {
  it.each([
    ["answers", { status: 200, body: "好" }, "好"],
    ["answers with an error", { status: 502, body: "" }, "HTTP 502"],
    ["cannot be reached", undefined, "network error"],
    ["never answers", "silence" as const, "timeout"],
  ])("reports the outcome of a request exactly once if the server %s", (_, reply, expected) => {
    startHeadless({ server: () => reply });
    const results: HttpResult[] = [];
    // Without `repeatFor`, `conclude` allows 0 ms for retries, so the first outcome is final. The
    // silent server is given up after 500 ms, well within the 1000 ms that follow.
    http.send({ url: "/x", timeout: 500 }, (result) => results.push(result));
    runFor(1000);
    expect(results.map((result) => (result.ok ? result.text() : result.error))).toEqual([expected]);
  });

  it("does not time out while data keeps arriving, but times out soon after it stops", () => {
    startHeadless();
    let trickle: (() => void) | undefined;
    hookBackend(() => ({
      send(_request, _done, onBytes) {
        trickle = onBytes;
        return () => {};
      },
    }));
    const done = vi.fn();
    http.send({ url: "/record", timeout: 500 }, done);
    // Ten pauses of 400 ms make 4000 ms in all, eight times the timeout, but each chunk calls
    // `renew` before 500 ms have passed.
    for (let chunk = 0; chunk < 10; chunk++) {
      runFor(400);
      trickle?.();
    }
    expect(done).not.toHaveBeenCalled();
    runFor(600);
    expect(done.mock.calls).toEqual([[{ ok: false, error: "timeout" }]]);
  });

  it("no longer retries or reports a request after it was answered or abandoned", () => {
    startHeadless();
    const sent: Parameters<Backend["send"]>[] = [];
    hookBackend(() => ({
      send(...sending) {
        sent.push(sending);
        return () => {};
      },
    }));
    const done = vi.fn();
    const options = { url: "/x", repeatFor: Infinity };
    const [answered, left] = [http.send(options, done), http.send(options, done)];
    // In the captured arguments, index 1 is the callback for the answer and index 2 the one for
    // arriving bytes.
    sent[0][1]({ status: 200, body: new Uint8Array() });
    // The user taps before the answer is reported at the end of the frame.
    answered.hurry();
    left.leave();
    // Bytes can still come in after `leave`, as it doesn't cancel the transfer. They must not
    // revive the request.
    sent[1][2]?.();
    runFor(5000);
    expect(sent).toHaveLength(2);
    expect(done).toHaveBeenCalledTimes(1);
  });

  it("makes one attempt at a time, and abandons it early only for a retry once the device is online again", () => {
    const backend = startHeadless({ server: () => "silence" });
    const retried = http.send({ url: "/retried", timeout: 30_000, repeatFor: Infinity }, () => {});
    http.send({ url: "/once", timeout: 30_000 }, () => {});
    const urls = (requests: Iterable<HttpRequest>) => [...requests].map(({ url }) => url);
    // Must have no effect, because an attempt is under way and `hurry` only shortens the pause
    // between attempts.
    retried.hurry();
    runFor(20_000);
    expect(urls(backend.requests)).toEqual(["/retried", "/once"]);
    Retrier.hurryAll();
    runFor(100);
    expect(urls(backend.requests)).toEqual(["/retried", "/once", "/retried"]);
    // The order shows that the first attempt was cancelled and a new one added behind "/once",
    // which has no `repeatFor` and so isn't registered for such a retry.
    expect(urls(backend.pending)).toEqual(["/once", "/retried"]);
    // "/once" times out at 30 seconds for good. The second attempt of "/retried", begun at about
    // 20 seconds, times out at about 50, and its retry is the fourth request.
    runFor(31_000);
    expect(urls(backend.pending)).toEqual(["/retried"]);
    expect(backend.requests).toHaveLength(4);
  });

  it("does not count the device's sleep towards the timeout", () => {
    startHeadless({ server: () => "silence" });
    const done = vi.fn();
    http.send({ url: "/x", timeout: 500 }, done);
    runFor(400);
    // One tick far ahead gives a single huge `clock.delta`, which is how `patience` notices a
    // sleep. The wait then starts anew: 400 ms stay below the timeout of 500, and 200 more exceed
    // it.
    clock.tick(clock.now() + 60_000);
    runFor(400);
    expect(done).not.toHaveBeenCalled();
    runFor(200);
    expect(done.mock.calls).toEqual([[{ ok: false, error: "timeout" }]]);
  });
});

describe("tween", () => {
  it("starts from the target's position at the end of the delay, and reports its completion only once", () => {
    startHeadless();
    const target = { x: 0 };
    const onComplete = vi.fn();
    const handle = tween(target, { x: 200 }, 200, { delay: 100, ease: Ease.quadIn, onComplete });
    // Moves the target during the delay. The tween must run from 100 to 200, not from the 0 at the
    // time of the call.
    target.x = 100;
    runFor(200);
    // After the delay of 100 ms, half of the 200 ms has passed. `quadIn` turns 0.5 into 0.25, and
    // 100 + 0.25 × 100 is 125.
    expect(target.x).toBe(125);
    runFor(200);
    // The tween ended at 300 ms, so completing it again must not call `onComplete` a second time.
    handle.complete();
    expect(target.x).toBe(200);
    expect(onComplete).toHaveBeenCalledOnce();
  });

  it("leaves a stopped or destroyed target where it is", () => {
    startHeadless();
    const [stopped, destroyed] = [{ x: 0 }, { x: 0, destroyed: false }];
    const onComplete = vi.fn();
    for (const target of [stopped, destroyed]) tween(target, { x: 100 }, 200, { onComplete });
    runFor(100);
    stopTweens(stopped);
    // The flag alone has to end this tween, without `stopTweens`. Both targets stay at 50,
    // halfway, instead of jumping to 100.
    destroyed.destroyed = true;
    runFor(200);
    expect([stopped.x, destroyed.x]).toEqual([50, 50]);
    expect(onComplete).not.toHaveBeenCalled();
  });
});

describe("sound", () => {
  it("mutes music and effects separately, and starts music that was requested while muted once it is unmuted", () => {
    const { audio } = startHeadless();
    sound.musicMuted = true;
    sound.playMusic("theme.mp3");
    sound.play("whistle.mp3");
    expect(audio.audible).toEqual(["whistle.mp3"]);
    sound.soundMuted = true;
    sound.musicMuted = false;
    sound.play("whistle.mp3");
    // Set while the music is already playing, so the new rate must reach a running sound too.
    sound.playbackRate = 2;
    // The list must hold the music alone: muting effects also silences the whistle that had
    // already started.
    expect(audio.played.filter(({ state }) => state === "playing")).toMatchObject([
      { path: "theme.mp3", loop: true, rate: 2 },
    ]);
  });

  it("starts music once the connection is back, and retries rarely and only while music is on", () => {
    const { audio } = startHeadless();
    audio.isLineDown = true;
    sound.playMusic("theme.mp3");
    runFor(120_000);
    const asked = audio.played.length;
    // Fewer than 30 attempts in 120 seconds means that they are more than 4 seconds apart on
    // average.
    expect(asked).toBeLessThan(30);
    sound.musicMuted = true;
    runFor(60_000);
    expect(audio.played).toHaveLength(asked);
    // `playMusic` isn't called again, so the request from before the muting must have been kept.
    sound.musicMuted = false;
    runFor(10_000);
    audio.isLineDown = false;
    runFor(30_000);
    expect(audio.audible).toEqual(["theme.mp3"]);
  });

  it("does not replay a sound that is resumed after it has ended", () => {
    const { audio } = startHeadless();
    const channel = sound.play("whistle.mp3");
    // Long enough for the headless audio to finish the whistle, so that `resume` meets a channel
    // that has ended.
    runFor(2000);
    channel?.resume();
    expect(audio.audible).toEqual([]);
  });
});
