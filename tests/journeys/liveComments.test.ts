import { describe, expect, it, vi } from "vitest";
import { DESIGN_WIDTH, Label, TextInput } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { Contact } from "../../src/proto/msgprotoclass_qz";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { SERVER_FAILURE } from "../../standin/feature";
import { comment, standsOf } from "../../standin/handlers/comments";
import { g_game, seconds, startGame, type TestGame, TR } from "../harness";
import { changeReplies } from "../support/changeReplies";
import { expectBox } from "../support/expectBox";

const LAYER = "game_match_bullet/box_bullet";
const INPUT = "game_match/textInput_talk";

async function joinLive(game: TestGame): Promise<void> {
  await game.tap("gamescene_main1/btn_next_match_live");
  const at = game.standin.at();
  // The other viewers say only what a test makes them say.
  standsOf(at, g_game.mgr_bullet_screen.GetMatchId()).heardUntil = Number.POSITIVE_INFINITY;
}

async function watchLive(): Promise<TestGame> {
  const game = await startGame({ matchUnderWay: true, language: "EN" });
  await joinLive(game);
  return game;
}

function say(game: TestGame, club: number, text: string) {
  const at = game.standin.at();
  return comment(at, g_game.mgr_bullet_screen.GetMatchId(), at.world.clubs[club], text);
}

async function tapComment(game: TestGame, text: string): Promise<void> {
  await game.until(() => game.texts(LAYER).includes(text));
  // A comment is in the layer before it has come into view. It moves from right to left, so the
  // tap waits until its x is below 400.
  await game.until(() => game.control(`${LAYER}/~${text}`).x < 400);
  await game.tap(`${LAYER}/~${text}`);
}

async function send(game: TestGame, text: string): Promise<void> {
  await game.type(INPUT, text);
  await game.tap("game_match/btn_send");
}

describe("live comments on a match", () => {
  it("sent by the user appear at once and only once, or are refused if they break a rule", async () => {
    const game = await watchLive();
    const refuses = async (text: string, reason: string) => {
      await send(game, text);
      await expectBox(game, reason);
    };
    await refuses("   ", TR("live_tip13"));
    // The server may leave out who sent the comment.
    changeReplies(game, Command.SendBarrage, ({ Barrage }) => {
      Barrage.Sender = new Contact();
    });
    await send(game, "Go [b]Falcons");
    expect(game.control(INPUT, TextInput).text).toBe("");
    await tapComment(game, "Go [b]Falcons");
    // Tapping one's own comment must not open the dialog for reporting, even though the reply
    // didn't say who sent it.
    expect(game.openScreens()).not.toContain("UIMatchBulletReport");

    await refuses("Too soon", TR("live_tip5", 10));
    await refuses("x".repeat(31), TR("live_tip4", 30));
    // This text of 36 characters breaks two rules, and the forbidden word is reported before the
    // length.
    await refuses(`idiot${"x".repeat(31)}`, TR("live_tip17"));
    // Outlasts the ten seconds between comments, so that the refusal below is due to the repeated
    // text and not to the time.
    await game.wait(seconds(12));
    await refuses("Go [b]Falcons", TR("live_tip6"));
    expect(game.texts(LAYER)).toEqual([]);
    // One request for the one accepted comment: the refused ones were stopped in the client and
    // never sent.
    expect(game.timesSent(Command.SendBarrage)).toBe(1);
  });

  it("let the user block the club whose comment he tapped, however long the dialog stays open", async () => {
    const game = await watchLive();
    game.standin.at().world.clubs[3].name = "[FF0000]Reds";
    say(game, 3, "Boo");
    await tapComment(game, "Boo");
    // The tapped comment has left the screen and others follow, so the dialog must remember the
    // club by itself.
    await game.until(() => game.texts(LAYER).length === 0);
    say(game, 4, "Hello");
    for (let count = 1; count <= 17; count++) say(game, 3, `Boo ${count}`);
    await game.until(() => game.texts(LAYER).includes("Hello"));
    expect(game.text("game_match_message/rlb_name")).toBe("[FF0000]Reds");
    await game.tap("game_match_message/btn_block_club");
    await game.answer();
    // Blocking also removes the club's comments that are already on the screen.
    expect(game.texts(LAYER)).toEqual(["Hello"]);
    await game.type("game_match_message/textInput_cotent", "spam");
    await game.tap("game_match_message/btn_block_word");
    await game.answer();

    await game.reload();
    await joinLive(game);
    say(game, 3, "Boo again");
    say(game, 4, "Cheap spam here");
    say(game, 4, "Still here");
    await game.until(() => game.texts(LAYER).length > 0);
    // Both blocks outlast the reload: one comment is dropped for its club and one for its word.
    // "Hello" comes again because it is still recent.
    expect(game.texts(LAYER)).toEqual(["Hello", "Still here"]);
  });

  it("can be copied and reported, and a report is confirmed only when the server has accepted it", async () => {
    const game = await watchLive();
    const { Id } = say(game, 3, "Boo");
    await tapComment(game, "Boo");
    game.allowErrors("network error");
    game.standin.faults.add(Command.ReportBarrage, { code: SERVER_FAILURE });
    await game.tap("game_match_message/btn_report");
    expect(game.box()?.content).not.toBe(TR("live_tip14"));
    await game.answer();
    // The box is gone but the dialog is still open, so the report can be tried again.
    expect(game.box()).toBeUndefined();

    await game.tap("game_match_message/btn_report");
    expect(game.box()?.content).toBe(TR("live_tip14"));
    const stands = standsOf(game.standin.at(), g_game.mgr_bullet_screen.GetMatchId());
    // One Id after two attempts, as the refused report left no trace on the server.
    expect(stands.reportedIds).toEqual([Id]);
    await game.answer();
    await game.tap("game_match_message/btn_copy");
    expect(game.control(INPUT, TextInput).text).toBe("Boo");
    // The dialog must close together with the match it belongs to.
    g_game.message.Send(EGameEvent.MatchClose);
    await game.settle();
    expect(game.openScreens()).not.toContain("UIMatchBulletReport");
  });

  it("wait until there is room if sixteen others are already on the screen", async () => {
    const game = await watchLive();
    for (let count = 1; count <= 17; count++) say(game, 2, `Cheer ${count}!`);
    await game.until(() => game.texts(LAYER).length > 0);
    expect(game.texts(LAYER)).toHaveLength(16);
    await game.until(() => game.texts(LAYER).includes("Cheer 17!"));
    expect(game.control(`${LAYER}/~Cheer 17!`, Label).y).toBe(0);
  });

  it("that wait too long are skipped, and the user's own appears at once, however many others come", async () => {
    const game = await watchLive();
    // Being in the layer isn't enough, because a comment starts beyond the right edge; its x must
    // be below the width of the screen.
    const isInSight = (text: string) =>
      game.texts(LAYER).includes(text) && game.control(`${LAYER}/~${text}`).x < DESIGN_WIDTH;
    // Three comments a second make 180 in a minute, more than the screen can take, so a backlog
    // builds up. The user's own comment must pass it within two seconds.
    for (let second = 0; second < 60; second++) {
      for (const club of [2, 3, 4]) say(game, club, `${club} at ${second}`);
      await game.wait(seconds(1));
    }
    await send(game, "Hello");
    await game.until(() => isInSight("Hello"), seconds(2));
    for (let count = 1; count <= 20; count++) say(game, 2, `Cheer ${count}!`);
    say(game, 2, "Newest");
    await game.until(() => isInSight("Newest"), seconds(15));
  });

  it("older than half a minute are left out when the user comes back", async () => {
    const game = await watchLive();
    await game.tap("game_match/btn_close");
    for (let count = 1; count <= 40; count++) say(game, 2, `Missed ${count}`);
    // One second more than the half minute, so that all forty missed comments are too old when the
    // match is opened again.
    await game.wait(seconds(31));
    say(game, 2, "Welcome back");
    await game.tap("gamescene_main1/btn_next_match_live");
    await game.until(() => game.texts(LAYER).length > 0);
    await send(game, "Hello");
    expect(game.texts(LAYER)).toEqual(["Welcome back", "Hello"]);
  });

  it("are requested again only after the last reply, even a refusal, so that slow replies don't fill the queue", async () => {
    const game = await watchLive();
    // If the client waited for a successful reply before asking again, this refusal would end the
    // requests and "Hello" would never appear.
    game.standin.faults.add(Command.GetAllBarrage, { code: 7 });
    await game.wait(seconds(6));
    say(game, 2, "Hello");
    await game.until(() => game.texts(LAYER).includes("Hello"));

    // Replies now take longer than the usual pause between requests. If requests went out
    // regardless, a minute of them would pile up and the HeartJump below would wait behind them
    // for more than 35 seconds.
    game.backend.line = { delayMs: () => seconds(10), passage: () => "passes" };
    await game.wait(seconds(60));
    const done = vi.fn();
    g_game.net.SendHttpEx(Command.HeartJump, {}, done);
    await game.until(() => done.mock.calls.length, seconds(35));
  });

  it("are neither shown nor requested while they are switched off", async () => {
    const game = await watchLive();
    const polls = () => game.timesSent(Command.GetAllBarrage);
    say(game, 2, "Before");
    await game.until(() => game.texts(LAYER).length > 0);
    await game.tap("game_match/box_bullet_on_off");
    // Counted after the switch, so requests made before it don't matter; in the next eleven
    // seconds there must be no more.
    const pollsBefore = polls();
    say(game, 2, "Meanwhile");
    await game.wait(seconds(11));
    expect(game.isShown("game_match/btn_off")).toBe(true);
    expect(game.isShown(LAYER)).toBe(false);
    expect(polls()).toBe(pollsBefore);

    await game.tap("game_match/box_bullet_on_off");
    await game.until(() => game.texts(LAYER).length > 0);
    // "Before" has been shown already and must not come twice, while the comment made in the
    // meantime is caught up on.
    expect(game.texts(LAYER)).toEqual(["Meanwhile"]);
  });
});

it("the stand-in server's simulated viewers switch to the language of the user's comment", async () => {
  const game = await startGame({ matchUnderWay: true });
  // joinLive isn't used here, because it would silence the viewers that this test is about.
  await game.tap("gamescene_main1/btn_next_match_live");
  await game.wait(seconds(10));
  await send(game, "加油");
  await game.wait(seconds(30));
  const { comments } = standsOf(game.standin.at(), g_game.mgr_bullet_screen.GetMatchId());
  const isChinese = comments.map(({ Content }) => /\p{Script=Han}/u.test(Content));
  // The first comment dates from before the user wrote and has no Chinese characters; the last
  // three come after it and must have them.
  expect([isChinese[0], ...isChinese.slice(-3)]).toEqual([false, true, true, true]);
});
