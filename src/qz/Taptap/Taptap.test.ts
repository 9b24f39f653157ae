/*
 * Checks how the game's language and channel choose the overlay's language, and how the overlay's
 * encoded notices become focus and blur events on the stage.
 */
import { describe, expect, it, vi } from "vitest";
import { nativeShell } from "../../../tests/hosts";
import { startUiBench } from "../../../tests/support/uiBench";
import { stage } from "../../engine";
import { EChannel } from "../../game/GameEnum";
import { shell } from "../../shell";
import { ETaptapLanguage, overlayLanguage, Taptap_Init } from "./Taptap";

describe("the community overlay", () => {
  it.each([
    ["CN", EChannel.HWGame, ETaptapLanguage.Simplified_Chinese],
    ["CN", EChannel.Google, ETaptapLanguage.Traditional_Chinese],
    ["TG", EChannel.IOS, ETaptapLanguage.Simplified_Chinese],
    ["RU", EChannel.IOS, ETaptapLanguage.English],
    ["DE", EChannel.IOS, ETaptapLanguage.Auto],
  ])(
    "for the game's language %s on channel %d, uses its own language number %d",
    (code, channel, language) => {
      expect(overlayLanguage(code, channel)).toBe(language);
    },
  );

  // Code 30000 raises blur and 30100 focus; 600 and 1 raise nothing.
  it.each([
    [[600, 1], []],
    [[30100], ["focus"]],
    [
      [30000, 600, 30100, 600],
      ["blur", "focus", "blur", "focus"],
    ],
  ])("turns the notices %j into changes of focus, and skips damaged ones", (codes, expected) => {
    startUiBench({ host: nativeShell() });
    const log = vi.spyOn(console, "log").mockImplementation(() => {});
    const raised: string[] = [];
    for (const type of ["focus", "blur"]) stage.on(type, raised, () => raised.push(type));
    Taptap_Init();
    const notices = codes.map((code) => btoa(JSON.stringify({ code, msg: "" })));
    // The first text is not valid Base64 and the second decodes to null. Both come before the real
    // notices, which shows that a damaged one does not stop those after it.
    for (const text of ["?", btoa("null"), ...notices]) {
      shell.native?.Taptap_OnTapMomentCallback?.(text);
    }
    // Restored before the assertion, so a failing case does not leave the log muted.
    log.mockRestore();
    expect(raised).toEqual(expected);
  });
});
