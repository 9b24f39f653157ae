/*
 * Opens dialogs that many parts of the game share, either through an event or through
 * LackOfResourcesBox, and checks their texts, sizes and ways of closing. The tests send the
 * request, let the game settle, and then measure the controls by path. Several open the same
 * dialog more than once in one game, to show that nothing is left over from the time before.
 */
import { describe, expect, it } from "vitest";
import { Panel } from "../../src/engine";
import { LackOfResourcesBox } from "../../src/qz/common/LackOfResourcesBox";
import type { CommonTip } from "../../src/qz/events/payloads/common";
import { ERechargeType } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { literal } from "../../src/utils/literal";
import { g_game, startGame } from "../harness";

describe("the message about missing resources", () => {
  it.each([
    ["gold", "OpenGold", "Not enough gold", EGameEvent.RechargeOpen, [[ERechargeType.Gold]]],
    [
      "diamonds",
      "OpenDiamond",
      "Not enough diamonds",
      EGameEvent.RechargeOpen,
      [[ERechargeType.Diamond]],
    ],
    [
      "skill money",
      "OpenSkillMoney",
      "Not enough skill money",
      EGameEvent.SkillMoneyExchangeOpen,
      [],
    ],
    ["energy", "OpenAP", "Not enough energy", EGameEvent.PhysicalExchangeOpen, []],
  ] as const)(
    "sends the user to buy %s only if he taps its button, not if he closes the message",
    async (_, opener, title, event, args) => {
      const game = await startGame({ language: "EN" });
      const sent: unknown[][] = [];
      g_game.message.On(event, sent, (...given: unknown[]) => sent.push(given));
      // The two ways that must send nothing come first and the button last. One list records all
      // three rounds, so a single entry at the end proves that closing sent no event.
      const ways = [
        () => game.tap("nogold_tips/btn_close"),
        () => game.tapOutside(),
        () => game.tap("nogold_tips/btn_ok"),
      ];
      for (const leave of ways) {
        LackOfResourcesBox[opener]("You need [b]5[/b] more");
        await game.settle();
        // The [b] tags are markup and must not appear in the text that is shown.
        expect(game.text("nogold_tips")).toContain(`${title} You need 5 more`);
        expect(game.text("nogold_tips/btn_ok")).toMatch(/^(Get|Exchange)/);
        await leave();
        expect(game.openScreens()).not.toContain("UILackOfResources");
      }
      expect(sent).toEqual([args]);
    },
  );
});

describe("the floating tip", () => {
  const long = "word ".repeat(60);

  it.each<[string, Partial<CommonTip>, object]>([
    [
      "an empty text at its minimum width",
      { text: "", min_w: 200 },
      { x: 30, y: 40, width: 200, height: 58 },
    ],
    [
      "a long text at its maximum width, moved fully onto the screen",
      { text: long, max_w: 500, x: 600 },
      { x: 212, width: 500 },
    ],
    ["a long text across the whole screen", { text: long }, { x: 8, width: 704 }],
  ])("shows %s, and closes on a tap", async (_, tip, expected) => {
    const game = await startGame();
    g_game.message.Send(EGameEvent.CommonTipsOpen, { text: "", x: 30, y: 40, ...tip });
    await game.settle();
    const frame = game.control("challenge_tips4_tips/box_tip");
    expect(frame).toMatchObject(expected);
    // The empty text has a fixed height in its row already. The long ones must have wrapped onto
    // several lines, which makes them taller than 100.
    expect(frame.height).toBeGreaterThan(tip.text ? 100 : 0);
    await game.tap("challenge_tips4_tips/box_tip");
    expect(game.openScreens()).not.toContain("UICommonTips");
  });

  it("has a default line spacing, and adds any extra spacing requested", async () => {
    const game = await startGame();
    const heightOf = async (text: string, leading?: number) => {
      g_game.message.Send(EGameEvent.CommonTipsOpen, { text, x: 0, y: 0, leading });
      await game.settle();
      return game.control("challenge_tips4_tips/box_tip").height;
    };
    // The two heights are measured one after the other, since both use the same dialog.
    const [one, two] = [await heightOf("a"), await heightOf("a\nb")];
    expect(two - one).toBeGreaterThan(24);
    // Two lines have one space between them, so an extra spacing of 2 makes the tip exactly 2
    // taller.
    expect(await heightOf("a\nb", 2)).toBe(two + 2);
  });
});

describe("the bulletin box", () => {
  it("lets the user scroll a long text, and starts at the top each time it opens", async () => {
    const game = await startGame();
    // Contains characters that could be read as markup. literal has to keep them, so that the
    // title appears exactly as written.
    const title = "[Vip] #pnewsp#";
    for (const leave of [() => game.tap("messagebox_bulletin/btn_ok"), () => game.tapOutside()]) {
      g_game.message.Send(EGameEvent.MessageboxBulletinOpen, literal(title), "line\n".repeat(60));
      await game.settle();
      const { scrollBar } = game.control("messagebox_bulletin/pnl_content", Panel);
      expect(game.text("messagebox_bulletin/rlb_title")).toBe(title);
      // On the second pass this also proves that the position reached by dragging in the first
      // pass was forgotten.
      expect(scrollBar.value).toBe(0);
      await game.drag("messagebox_bulletin/pnl_content", { y: -200 });
      expect(scrollBar.value).toBeGreaterThan(150);
      await leave();
      expect(game.openScreens()).not.toContain("UIMessageboxBulletin");
    }
  });

  it("fits its text, and scrolls only a text that is too long for it", async () => {
    // 1080 / 360 and 2520 / 840 both give 3 pixels per CSS pixel, on a screen more than twice as
    // high as it is wide.
    const tallPhone = { width: 1080, height: 2520, clientWidth: 360, clientHeight: 840 };
    const game = await startGame({ window: tallPhone });
    const open = async (lines: number) => {
      g_game.message.Send(EGameEvent.MessageboxBulletinOpen, "", "line\n".repeat(lines));
      await game.settle();
      const { scrollBar } = game.control("messagebox_bulletin/pnl_content", Panel);
      const { height } = game.control("messagebox_bulletin/box_window");
      // A scroll bar whose maximum is 0 has nowhere to go, which means that the text fits.
      return { height: Math.round(height), scrolls: scrollBar.max > 0 };
    };
    const short = await open(2);
    expect(await open(60)).toEqual({ height: 920, scrolls: true });
    // Opening the short text again after the long one must give the first size back, so the box
    // shrinks as well as grows.
    expect(await open(2)).toEqual(short);
    expect(short.scrolls).toBe(false);
    expect(short.height).toBeLessThan(600);
  });
});
