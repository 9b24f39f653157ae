/*
 * Checks the sounds of a match by calling `g_game.match_audios` and comparing what the harness's
 * audio backend reports as audible or loaded. `enterArena` gives a test its own game and takes
 * chance out of it, so the expected lists are exact, including their order. The last test needs no
 * game and passes its own rolls to `pickSound`.
 */
import { describe, expect, it, onTestFinished, vi } from "vitest";
import { g_game, startGame } from "../../../tests/harness";
import { sound } from "../../engine";
import { EventMap } from "./MatchEventMap";
import { MATCH_SOUNDS, pickSound } from "./matchSounds";

/**
 * Starts the sounds of the arena, with every random number 0: each occasional sound then plays, and
 * each group plays its first file.
 */
async function enterArena() {
  const game = await startGame();
  const random = vi.spyOn(Math, "random").mockReturnValue(0);
  onTestFinished(() => random.mockRestore());
  sound.stopAllSounds();
  g_game.match_audios.Start();
  // Reads the backend anew at each call, and shortens paths: `bgm/a_noise.mp3` becomes `a_noise`.
  const audible = () =>
    game.backend.audio.audible.map((path) => path.replace(/^.*\/|(_1)?\.mp3$/g, ""));
  return { game, audios: g_game.match_audios, audible };
}

describe("the sounds of a match", () => {
  it("depend on the event, and on whether it is the home club's", async () => {
    const { audios, audible } = await enterArena();
    const soundsOf = (id: EventMap, isHome: boolean) => {
      audios.ClearMapSoundChannel();
      audios.PlayByEvent(id, isHome);
      // A substitution adds no sound and cuts none short, so the lists show the first event alone.
      audios.PlayByEvent(EventMap.Substitution, isHome);
      return audible().join(" ");
    };
    expect(soundsOf(EventMap.ShotIn, true)).toBe("a_noise g_shot a_cheer_s a_cheer_l");
    expect(soundsOf(EventMap.ShotIn, false)).toBe("a_noise g_shot a_cheer_s");
    expect(soundsOf(EventMap.FreeThrowNotIn, true)).toBe("a_noise g_miss");
    expect(soundsOf(EventMap.FreeThrowNotIn, false)).toBe("a_noise g_miss a_cheer_s");
    expect(soundsOf(EventMap.Block, false)).toBe("a_noise g_block_shot a_exclamation");
  });

  it("include one chant for each attack, which stops when the attack ends, and none for an attack that is over at once", async () => {
    const { game, audios, audible } = await enterArena();
    // The second change comes before the delay of the first is over and replaces it, so no sound
    // of a home attack is heard.
    audios.PlayAtChangeTeamAttack(true);
    audios.PlayAtChangeTeamAttack(false);
    await game.wait(50);
    // The chant's group is still held, so this adds no second chant.
    audios.PlayAtChangeTeamAttack(false);
    await game.wait(50);
    expect(audible()).toEqual(["a_noise", "a_defense"]);
    audios.PlayByEvent(EventMap.GetRebound, true);
    expect(audible()).toEqual(["a_noise", "g_rebound"]);
  });

  it("stop when the game goes to the background, and give way to the home screen's music at the end", async () => {
    const { game, audios, audible } = await enterArena();
    sound.playbackRate = 4;
    audios.PlayAtAwayTeamReadyToFreeThrow();
    audios.Release(false);
    audios.Start();
    expect([audible(), sound.playbackRate]).toEqual([["a_noise"], 4]);
    // Leaves a delayed sound pending, which `Release` must cancel before the wait below gives it
    // time to play.
    audios.PlayAtChangeTeamAttack(true);
    audios.Release();
    await game.wait(50);
    expect([audible(), sound.playbackRate]).toEqual([["ff_kkk"], 1]);
  });

  it("include running feet in every match, not only in the first", async () => {
    const { audios, audible } = await enterArena();
    // The second match begins again at a low frame. If `Start` kept the old frame, 100 would have
    // to exceed 90,000 + 30.
    for (const frame of [90_000, 100]) {
      audios.PlayFastRunSound({ speed_level: 6 }, frame);
      expect(audible()).toEqual(["a_noise", "g_running"]);
      audios.Release();
      audios.Start();
    }
  });

  it("are loaded before they are first heard, but not while the effects are off", async () => {
    const { game, audios } = await enterArena();
    const { loaded } = game.backend.audio;
    expect(loaded).toContain("sound/g_whistle_long.mp3");
    loaded.length = 0;
    sound.soundMuted = true;
    audios.Start();
    expect(loaded).toEqual([]);
  });

  it("all have a sound file", async () => {
    const { game } = await enterArena();
    for (const name of Object.values(MATCH_SOUNDS).flat()) sound.play(`${name}.wav`);
    // The harness fails on a sound that the content lacks.
    await game.wait(50);
  });

  it("are picked at random, but the first and the last file of a group are half as likely as the others", () => {
    // The five files meet at 1/8, 3/8, 5/8 and 7/8. So 0.12 picks file 1, 0.13 and 0.37 file 2,
    // 0.87 file 4 and 0.88 file 5. The last character of the name is the file's number.
    const takes = [0.12, 0.13, 0.37, 0.87, 0.88].map((roll) => pickSound("longCheer", roll).at(-1));
    expect(takes.join("")).toBe("12245");
  });
});
