/*
 * Drives the club profile window and its dialogs for name, logo, jersey and country by tapping
 * controls by path, as a user would. Each test starts its own game, acts through the helpers
 * below, then compares three things: what the screens show, what game.standin holds for the club,
 * and how many commands of a kind were sent. The send counts prove that a refusal came from the
 * client before any request went out. Tests that need a special starting state write it into the
 * club record in game.standin and reload, because the client learns of such edits only by loading
 * again.
 */
import { describe, expect, it } from "vitest";
import { FREE_MARKS } from "../../content/facts/appearance";
import { COUNTRIES } from "../../content/facts/countries";
import { EParameter, ZParameterIndex } from "../../src/parameter_def";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { GetAnalysisJersey } from "../../src/qz/tools/jerseyCodec";
import { GetLogoFullPath, GetLogoParamById } from "../../src/qz/tools/logoParts";
import { identityOf } from "../../standin/world/identity";
import { days, g_game, startGame, type TestGame, TR } from "../harness";
import { googlePlay } from "../hosts/stores";
import { expectBox } from "../support/expectBox";
import { ownPlayer } from "../support/playerWindow";
import { buy, goShopping } from "../support/shopping";

const PROFILE = "teamoverview_tap01";
/**
 * The dialogs' control paths are built from the profile's path, so a change to PROFILE moves all
 * four of them.
 */
const RENAME = `${PROFILE}_rename`;
const LOGO = `${PROFILE}_logo`;
const JERSEY = `${PROFILE}_jersey`;
const NATION = `${PROFILE}_nation`;

async function openOwnClub(game: TestGame) {
  await game.tap("gamescene_main1/spt_head");
}

/**
 * Serves both the club name and the arena name, since the two buttons open the same dialog. It
 * stops after OK without checking the outcome: a refused name leaves the dialog open, and the test
 * of the price reads its texts afterwards.
 */
async function rename(game: TestGame, button: string, name: string) {
  await game.tap(`${PROFILE}/${button}`);
  await game.type(`${RENAME}/elb_name`, name);
  await game.tap(`${RENAME}/btn_ok`);
}

/** A country of the continent that the dialog opens on, other than those given. */
function neighbour(...taken: number[]) {
  // Only the first country given decides the continent; the others are merely excluded. An id that
  // isn't in the table falls back to the first country's continent. The result is the first match
  // in table order, so equal arguments give an equal country, and the lookup throws if no country
  // is left.
  const { continent } = COUNTRIES.find(({ id }) => id === taken[0]) ?? COUNTRIES[0];
  return COUNTRIES.filter((it) => it.continent === continent && !taken.includes(it.id))[0].id;
}

/**
 * Leaves the resulting box unanswered, because one caller confirms it and another reads its text
 * and cancels. The row is found by the country's displayed name, which is why the name comes from
 * the game's own country manager and not from the table.
 */
async function chooseCountry(game: TestGame, country: number) {
  await game.tap(`${PROFILE}/btn_nation_change`);
  const name = g_game.mgr_country.GetCountryName(country);
  await game.tap(`${NATION}/lst_national/~${name}/~${name}`);
  await game.tap(`${NATION}/btn_ok`);
}

it("a new club name, logo and jersey show at once, in a match and after a new sign-in", async () => {
  // Membership is needed to save the jersey: without it the editor answers OK with an offer to
  // buy, as the jersey tests below show.
  const game = await startGame({ supporter: true, matchUnderWay: false });
  // This is the live record in game.standin, not a snapshot, so club.logo read after a save gives
  // the saved value.
  const { club } = game.standin.at();
  const country = neighbour(club.country);
  await openOwnClub(game);
  expect(game.isShown("teamoverview/tab_fun")).toBe(false);
  // The second flag is hidden as long as no change of country is pending; expectProfile later
  // demands exactly one picture there.
  expect(game.isShown(`${PROFILE}/spt_nation2`)).toBe(false);

  // The brackets look like text markup. The later checks expect them literally, so a label that
  // interpreted them would fail here.
  await rename(game, "btn_change_name", "[b]Hawks");
  await rename(game, "btn_team_name_change", "TheNest");
  await expectBox(game, TR("ArenaName_Change_chenggong"));

  await game.tap(`${PROFILE}/btn_change_head`);
  // Rows count from 0 and ids from 1, so row 7 is emblem 8, row 2 is frame 3 and row 9 is colour
  // 10. The tap on tab_frame_change/item1 makes that last choice go to the frame's second colour
  // instead of its first.
  await game.tap(`${LOGO}_1/lst_head_logo/#7`);
  await game.tap(`${LOGO}/tab_change/item1`);
  await game.tap(`${LOGO}_2/lst_frame_logo/#2`);
  await game.tap(`${LOGO}/tab_change/item2`);
  await game.tap(`${LOGO}_3/tab_frame_change/item1`);
  await game.tap(`${LOGO}_3/lst_frame/#9`);
  await game.tap(`${LOGO}/btn_ok`);
  await game.answer();
  const parts = { head_logo_id: 8, frame_logo_id: 3, frame_logo_color2: 10 };
  expect(GetLogoParamById(club.logo)).toMatchObject(parts);

  await game.tap(`${PROFILE}/btn_change_clothes`);
  // Row 10 stands for jersey 11, hence the pictures t_jersey_a11 in the profile and t_jersey_b11
  // in the match.
  await game.tap(`${JERSEY}_1/lst_jersey_logo/#10`);
  await game.tap(`${JERSEY}/btn_ok`);
  await chooseCountry(game, country);
  await game.answer();

  // Derived from the logo saved in game.standin, so the pictures on screen are compared with what
  // was really stored and not with the editor's own preview.
  const mark = GetLogoFullPath(club.logo).fore1;
  // A function, because the same checks run twice: right after the edits, and again once the
  // client has been reloaded.
  const expectProfile = () => {
    expect(game.texts(PROFILE)).toEqual(expect.arrayContaining(["[b]Hawks", "TheNest"]));
    expect(game.images(`${PROFILE}/spt_head`)).toContain(mark);
    expect(game.images(`${PROFILE}/spt_away`)).toContain("ui/jersey/t_jersey_a11.png");
    expect(game.images(`${PROFILE}/spt_nation2`)).toEqual([
      g_game.mgr_country.GetCountrySkinPath(country),
    ]);
  };
  expectProfile();
  await game.tap("teamoverview/btn_close");
  expect(game.text("gamescene_main1/rlb_name")).toBe("[b]Hawks");
  expect(game.images("gamescene_main1/spt_head")).toContain(mark);

  await game.skip(days(1));
  // After the reload the profile can't rely on state that the dialogs left in memory; it has to be
  // built from what was saved.
  await game.reload();
  await openOwnClub(game);
  expectProfile();
  await game.tap("teamoverview/btn_close");
  await game.tap("gamescene_main1/btn_last_match_result");
  await game.tap("challenge_tips4/btn_view");
  // The match view gets five seconds to run before its texts and pictures are read.
  await game.wait(5000);
  expect(game.texts("game_match")).toContain("[b]Hawks");
  expect(game.images("game_match")).toEqual(
    expect.arrayContaining([mark, "ui/live/t_jersey_b11.png"]),
  );
});

describe("renaming a club", () => {
  it("explains why a name is not allowed, and doesn't send it to the server", async () => {
    const game = await startGame();
    // The name is set to a known value so that the fourth case can type the club's present name;
    // the reload makes the client aware of it.
    game.standin.at().club.name = "Falcons";
    await game.reload();
    // Here the dialog is opened from the name on the main screen, not from the profile, so this
    // way in is covered too.
    await game.tap("gamescene_main1/rlb_name");
    // Each name breaks a different rule: a space, only two letters, seven Chinese characters, the
    // name already in use, and an offensive word inside a longer one. The last gets the same
    // message as the space. Falcons also has seven characters but isn't refused for its length.
    const cases = [
      ["Sky Hawks", "Name_Change_feifazifu"],
      ["Ab", "Name_Change_mingziweikong"],
      ["港湾猎鹰篮球队", "Name_Change_guochang"],
      ["Falcons", "Name_Change_same"],
      ["theidiots", "Name_Change_feifazifu"],
    ];
    // The dialog stays open after each refusal, so the next name is typed into the same field.
    // Passing the name to expect shows in a failure which case it was.
    for (const [name, key] of cases) {
      await game.type(`${RENAME}/elb_name`, name);
      await game.tap(`${RENAME}/btn_ok`);
      expect(game.text(`${RENAME}/rlb_tip`), name).toBe(TR(key));
    }
    expect(game.timesSent(Command.Rename)).toBe(0);
  });

  it("shows the price once the free change is used, and refuses a club that cannot pay it", async () => {
    const game = await startGame();
    const price = g_game.GetParamVal(EParameter.RenameClubCost);
    // Exactly one price is enough for the whole sequence: First is free, Second brings the balance
    // to 0, and Third can't be paid.
    game.standin.at().club.diamonds = price;
    await game.reload();
    await openOwnClub(game);
    await rename(game, "btn_change_name", "First");
    await rename(game, "btn_change_name", "Second");
    expect([game.text(`${PROFILE}/rlb_name`), g_game.mgr_currency.diamond]).toEqual(["Second", 0]);

    await rename(game, "btn_change_name", "Third");
    expect(game.text(`${RENAME}/rlb_number`)).toBe(String(price));
    expect(game.text(`${RENAME}/rlb_tip`)).toBe(TR("error_code_501"));
    // First and Second were sent. Third was turned down by the client itself, with the same text
    // that the error code 501 would give.
    expect(game.timesSent(Command.Rename)).toBe(2);
  });
});

it("the confirmation of a change of country says what happens to a change that is already pending", async () => {
  const game = await startGame();
  const home = game.standin.at().club.country;
  const first = neighbour(home);
  await openOwnClub(game);
  // This confirmed change stays pending for the rest of the test, and each case below is a further
  // choice made on top of it.
  await chooseCountry(game, first);
  await game.answer();

  // The three choices are the pending country again, the present country, and a third one. Each
  // has its own text. The last two are cancelled, so the pending change is the same at the start
  // of every case.
  const cases = [
    [first, "Change_nation_fail_same_nation", "ok"],
    [home, "Change_nation_content_tip3", "cancel"],
    [neighbour(home, first), "Change_nation_content_tip2", "cancel"],
  ] as const;
  for (const [country, key, answer] of cases) {
    await chooseCountry(game, country);
    expect(game.box()?.content).toContain(TR(key));
    await game.answer(answer);
    // chooseCountry opens the dialog from the profile, so the dialog must be closed before the
    // next round.
    await game.tap(`${NATION}/btn_close`);
  }
  // Counts the change made before the loop; neither the refused choice nor the cancelled ones may
  // send another.
  expect(game.timesSent(Command.ChangeCountry)).toBe(1);
});

describe("the logo editor", () => {
  it("lets a club without membership preview a members-only emblem but not save it, and forgets it when closed", async () => {
    const game = await startGame();
    await openOwnClub(game);
    await game.tap(`${PROFILE}/btn_change_head`);
    const before = game.images(`${LOGO}/spr_logo`);
    // Since rows count from 0, the row with the index FREE_MARKS is the first one behind the free
    // emblems, with the id FREE_MARKS + 1.
    const locked = `${LOGO}_1/lst_head_logo/#${FREE_MARKS}`;
    await game.tap(locked);
    expect(game.isShown(`${locked}/box_lock`)).toBe(true);
    expect(game.images(`${LOGO}/spr_logo`)).not.toEqual(before);
    await game.tap(`${LOGO}/btn_ok`);
    expect(game.box()?.content).toBe(TR("Supporter_not_buy"));
    await game.answer("cancel");

    await game.tap(`${LOGO}/btn_close`);
    // Pressing OK straight after reopening shows whether the locked emblem was dropped. If the
    // editor had kept it, the offer of membership would appear again; instead the editor closes
    // with no box and sends nothing.
    await game.tap(`${PROFILE}/btn_change_head`);
    await game.tap(`${LOGO}/btn_ok`);
    expect([game.box(), game.openScreens().includes("UIChangeLogo")]).toEqual([undefined, false]);
    expect(game.timesSent(Command.ChangeLogo)).toBe(0);
  });

  it("keeps an unsaved design while the user buys the membership that it requires", async () => {
    const { game } = await goShopping(googlePlay);
    await game.tap("recharge/btn_close");
    await openOwnClub(game);
    await game.tap(`${PROFILE}/btn_change_head`);
    await game.tap(`${LOGO}_1/lst_head_logo/#${FREE_MARKS}`);
    await game.tap(`${LOGO}/tab_change/item2`);
    // No tap on tab_frame_change comes first this time, so row 6 sets the frame's first colour to
    // 7.
    await game.tap(`${LOGO}_3/lst_frame/#6`);
    const design = game.images(`${LOGO}/spr_logo`);
    await game.tap(`${LOGO}/btn_ok`);
    // Accepting the offer leads to the membership window while the logo editor waits with its
    // design, which was recorded just before for the comparison.
    await game.answer();
    await buy(game, "supporter/box_item1");
    await game.answer();
    await game.tap("supporter/btn_close");

    expect(game.images(`${LOGO}/spr_logo`)).toEqual(design);
    await game.tap(`${LOGO}/btn_ok`);
    await game.answer();
    expect(GetLogoParamById(game.standin.at().club.logo)).toMatchObject({
      head_logo_id: FREE_MARKS + 1,
      frame_logo_color1: 7,
    });
  });

  it("stays closed after the user confirms the logo, even if a new player is announced meanwhile", async () => {
    const game = await startGame();
    await openOwnClub(game);
    await game.tap(`${PROFILE}/btn_change_head`);
    await game.tap(`${LOGO}_1/lst_head_logo/#4`);
    await game.tap(`${LOGO}/btn_ok`);
    // The announcement arrives between OK and the answer to the confirmation, the moment at which
    // a queue of windows could bring the editor back.
    g_game.mgr_player_tip.SendPlayerInfo(ownPlayer(0), true);
    await game.settle();
    await game.answer();
    await game.tap("market_getplayer/spt_bg");
    // The exact list matters: neither the editor nor the player's window may be left over the
    // profile and the main screen.
    expect(game.openScreens()).toEqual(["UIRole", "UIMain"]);
    expect(game.timesSent(Command.ChangeLogo)).toBe(1);
  });

  it("doesn't save a logo that is unchanged, and requires diamonds for the second change", async () => {
    const game = await startGame();
    const at = game.standin.at();
    at.club.logo = 3;
    // One diamond short of the price. With logoChanges at 1 the free change is used up, so the
    // next logo has to be paid for.
    at.club.diamonds = g_game.GetParamVal(ZParameterIndex.TLP_CHANGE_LOGO) - 1;
    identityOf(at).logoChanges = 1;
    await game.reload();
    await openOwnClub(game);
    await game.tap(`${PROFILE}/btn_change_head`);
    // OK on an unchanged logo closes the editor without a request, which is why it can be opened
    // again from the profile in the next step.
    await game.tap(`${LOGO}/btn_ok`);
    await game.tap(`${PROFILE}/btn_change_head`);
    await game.tap(`${LOGO}_1/lst_head_logo/#4`);
    await game.tap(`${LOGO}/btn_ok`);
    expect(game.openScreens()).toContain("UILackOfResources");
    // Covers both attempts: the unchanged logo and the one that the club can't afford.
    expect(game.timesSent(Command.ChangeLogo)).toBe(0);
  });
});

describe("the jersey editor", () => {
  it("lets a club without membership preview a new jersey but not save it", async () => {
    const game = await startGame();
    await openOwnClub(game);
    await game.tap(`${PROFILE}/btn_change_clothes`);
    // The check for changes comes before the one for membership: even a club without membership is
    // told that nothing has changed, and gets the offer only after picking another jersey.
    await game.tap(`${JERSEY}/btn_ok`);
    await expectBox(game, TR("Custom_jersey_unchanged"));
    await game.tap(`${JERSEY}_1/lst_jersey_logo/#10`);
    expect(game.images(`${JERSEY}/box_home_jersey`)).toContain("ui/jersey/t_jersey_a11.png");
    await game.tap(`${JERSEY}/btn_ok`);
    expect(game.box()?.content).toBe(TR("Supporter_not_buy"));
    expect(game.timesSent(Command.SupporterSettings)).toBe(0);
  });

  it("doesn't allow colours that would hide the number or make the home and away jerseys alike", async () => {
    const game = await startGame({ supporter: true });
    const { club } = game.standin.at();
    // A fixed starting jersey makes the colours in use known, so it is certain which taps below
    // must be refused.
    club.jersey = 0;
    await game.reload();
    await openOwnClub(game);
    await game.tap(`${PROFILE}/btn_change_clothes`);
    await game.tap(`${JERSEY}/btn_ok`);
    await expectBox(game, TR("Custom_jersey_unchanged"));

    // Turns a colour number, counted from 1, into a list row, counted from 0: colour 9 is row 8.
    const swatch = (side: string, colour: number) => `${JERSEY}_2/lst_${side}/#${colour - 1}`;
    await game.tap(`${JERSEY}/tab_change/item1`);
    // Of the first two colours only the first is offered for the home jersey; an unsuitable one is
    // hidden from the list.
    expect([1, 2].map((colour) => game.isShown(swatch("home", colour)))).toEqual([true, false]);
    await game.tap(`${JERSEY}_2/tab_home_change/item1`);
    // The last tap must have no effect: 1 is the home jersey's main colour already, so its second
    // colour stays 9.
    for (const colour of [9, 1]) await game.tap(swatch("home", colour));
    await game.tap(`${JERSEY}_2/tab_away_change/item1`);
    // Again only the first tap counts; the away jersey's second colour stays 7.
    for (const colour of [7, 5]) await game.tap(swatch("away", colour));
    await game.tap(`${JERSEY}_2/tab_away_change/item0`);
    // 3 is accepted. 7 is already the away jersey's second colour and 1 is the home jersey's main
    // colour, so both are refused and the main colour remains 3.
    for (const colour of [3, 7, 1]) await game.tap(swatch("away", colour));
    await game.tap(`${JERSEY}/btn_ok`);
    expect(GetAnalysisJersey(club.jersey)).toMatchObject({
      ...{ home_pcolor: 1, home_scolor: 9 },
      ...{ away_pcolor: 3, away_scolor: 7 },
    });
  });
});
