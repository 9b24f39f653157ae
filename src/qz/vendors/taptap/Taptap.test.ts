/*
 * Checks two things about the community overlay: which language it gets for a game language and a
 * channel, and which focus events the game's stage emits as native notices arrive. The second
 * group feeds encoded messages into the callback that `Taptap_Init` installs, and compares the
 * recorded events in order.
 */
import { describe, expect, it, vi } from "vitest";
import { nativeShell } from "../../../../tests/hosts";
import { startUiBench } from "../../../../tests/support/uiBench";
import { stage } from "../../../engine";
import { EChannel } from "../../../game/GameEnum";
import { shell } from "../../../shell";
import { ETaptapLanguage, overlayLanguage, Taptap_Init } from "./Taptap";

describe("the community overlay", () => {
  it.each([
    [
      "Simplified Chinese when the game is in Chinese and from a Chinese store",
      "CN",
      EChannel.HWGame,
      ETaptapLanguage.Simplified_Chinese,
    ],
    [
      "Traditional Chinese when the game is in Chinese and from Google",
      "CN",
      EChannel.Google,
      ETaptapLanguage.Traditional_Chinese,
    ],
    [
      "Simplified Chinese when the game is the mainland Chinese edition from the App Store",
      "TG",
      EChannel.IOS,
      ETaptapLanguage.Simplified_Chinese,
    ],
    ["English when the game is in Russian", "RU", EChannel.IOS, ETaptapLanguage.English],
    [
      "a language that the overlay chooses itself when the game is in German",
      "DE",
      EChannel.IOS,
      ETaptapLanguage.Auto,
    ],
  ])("opens in %s", (_, code, channel, language) => {
    expect(overlayLanguage(code, channel)).toBe(language);
  });

  it.each([
    [
      "ignores damaged and unknown messages, and a request for the focus while it is hidden",
      [600, 1],
      [],
    ],
    ["gives the focus back to the game when it is hidden", [30100], ["focus"]],
    [
      "takes the focus when it is shown, takes it again on request, and gives it back when it is hidden",
      [30000, 600, 30100, 600],
      ["blur", "focus", "blur", "focus"],
    ],
  ])("%s", (_, codes, expected) => {
    // Must come before `Taptap_Init`, which installs its callback only if there is a native shell.
    startUiBench({ host: nativeShell() });
    const log = vi.spyOn(console, "log").mockImplementation(() => {});
    const raised: string[] = [];
    for (const type of ["focus", "blur"]) stage.on(type, raised, () => raised.push(type));
    Taptap_Init();
    const notices = codes.map((code) => btoa(JSON.stringify({ code, msg: "" })));
    // Both leading texts end in the handler's catch: the first holds no JSON, and the second
    // decodes to null, which has no `code` to read. They open every case, so each also shows that
    // bad messages don't stop later ones. In the last case 30000 gives blur, 600 gives focus and
    // blur, 30100 gives focus, and the final 600 gives nothing.
    for (const text of ["?", btoa("null"), ...notices]) {
      shell.native?.Taptap_OnTapMomentCallback?.(text);
    }
    // Comes before the assertion, so the console is restored even if that fails.
    log.mockRestore();
    expect(raised).toEqual(expected);
  });
});
