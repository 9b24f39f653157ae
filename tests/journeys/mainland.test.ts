/*
 * Opens screens of the game on the host for mainland China and checks that they show Chinese texts
 * and images and nothing that matches the pattern for foreign ones. A table gives each screen's
 * route and its expected pieces; one test runs through all rows, and a second one opens a cup
 * mail. Both pass the adult check before they follow any route, then judge the texts and image
 * names on show.
 */
import { expect, test } from "vitest";
import { ENewsType } from "../../src/qz/QGameEnum";
import { g_game, startGame } from "../harness";
import { passAsAdult } from "../harness/identities";
import { shownImages, shownTexts } from "../harness/shown";
import { kolpWeb } from "../hosts";
import { turnTo } from "../support/mailWindow";
import { DRAFT_TAB, TARGET_NEXT } from "../support/marketWindow";
import { SCREEN_ENTRIES } from "../support/screenEntries";
import { follow, HOME } from "../support/screenEntry";

interface Case {
  /** The home screen, unless given. */
  screen?: string;
  /**
   * Controls to tap after the steps that open the screen.
   */
  taps?: string[];
  /** Patterns for pieces of texts and of images' names. */
  shows: string[];
  /**
   * Paths of controls that must be absent or invisible.
   */
  hides?: string[];
}

/** A flag, an amount in thousands or millions, a season's or a unit's letter, or an English word. */
const FOREIGN = /^ui\/nation\/|\d[KMm]\b|^(S\d+|W|L|T|m|VS|@|NEW|OFF|1st)$|^(Level |PLAYER)/;

// biome-ignore format: one case a line
const CASES: Record<string, Case> = {
  "the home screen": { shows: ["124万", "主场", "胜|负", "bg_vs_cn", "button_0_2_cn", "button_set"] },
  "the settings": { screen: "UISettingMain", shows: ["设置"], hides: ["gamesetting/btn_lang"] },
  "the lineup": { screen: "UIRosterMain", shows: ["pos_pg_cn", "分"] },
  "a match report": { screen: "UIChallengeResult", shows: ["总分"] },
  "a replay": { screen: "UIMatch", shows: ["12:00"] },
  "the league": { screen: "UIEventLeagueMain", shows: ["胜", "负"] },
  "the national cup's bracket": { screen: "UIEventNationalCupMain", taps: ["gamecenter_nationalcup/tab_show/item1"], shows: ["bg_finals_cn"], hides: ["gamecenter_nationalcup/btn_tips"] },
  "a challenge's opponents": { screen: "UIChallengeOpponent", shows: ["宋承泽"] },
  "the market": { screen: "UIMarketMain", shows: ["万"] },
  "a medal's details": { screen: "UITeamPlayerMedalDetails", shows: ["当前等级：", "等级1"] },
  "the coaches": { screen: "UITraining", taps: ["playertraining/tab_fun/item3"], shows: ["专家"] },
  "a coach's details": { screen: "UITraining", taps: ["playertraining/tab_fun/item3", "playertraining_tap04/box_1"], shows: ["签约费"] },
  "the draft": { screen: "UIMarketMain", taps: [DRAFT_TAB, ...TARGET_NEXT.slice(0, 2)], shows: ["选手1"] },
  "the arena": { screen: "UIFinance", taps: ["finances/tab_fun/item2"], shows: ["等级8"] },
  "a rival's profile": { screen: "UIRole", taps: ["teamoverview/tab_fun/item1"], shows: ["胜"], hides: ["teamoverview_tap02_1/lb_title_area"] },
  "the club's trophies": { screen: "UIteamHistory", shows: ["赛季10"] },
  "the unions": { screen: "UIUnionqLis", shows: ["公会"], hides: ["union_list/btn_rank"] },
  "the events": { screen: "UIActivityMain", shows: ["折扣"] },
  "the comparison of two clubs before a bet": { screen: "UIActivityBetOverview", shows: ["负", "平均总评"] },
};

test.each(Object.entries(CASES))(
  "the edition for mainland China shows %s in Chinese and without flags",
  async (_, { screen, taps = [], shows, hides = [] }) => {
    // A named screen brings its own scenario and opening steps; a row without one uses those of
    // the home screen.
    const { scenario, open } = screen ? SCREEN_ENTRIES[screen] : HOME;
    // The host and language come after the spread, so no scenario can replace them. English is
    // requested on purpose: the edition must end up in Chinese all the same.
    const game = await startGame({ ...scenario, host: kolpWeb(), language: "EN" });
    await passAsAdult(game);
    await follow(game, [...open, ...taps]);

    expect([g_game.language.CurrentLanguage(), game.host.page.language]).toEqual(["TG", "zh-Hans"]);
    const shown = [...shownTexts(), ...shownImages()];
    // Comparing the offending pieces with an empty list makes a failure print them.
    expect(shown.filter((it) => FOREIGN.test(it))).toEqual([]);
    // A string given to match is compiled as a pattern, so "胜|负" is satisfied by either character.
    // Each piece needs just one text or image name that matches it.
    expect(shows.filter((piece) => !shown.some((it) => it.match(piece)))).toEqual([]);
    // The control is looked up first, so a path that doesn't exist counts as hidden and isShown
    // isn't asked about it.
    expect(hides.filter((path) => game.control(path) && game.isShown(path))).toEqual([]);
  },
);

test("the edition for mainland China shows a national cup's trophy without its flag", async () => {
  // The test turns to one particular kind of mail, so the mailbox has to be filled with more than
  // the usual.
  const game = await startGame({ everyMail: true, host: kolpWeb() });
  await passAsAdult(game);
  await follow(game, SCREEN_ENTRIES.UIMailMain.open);
  await game.tap(`${await turnTo(game, ENewsType.Cup_Nation_Lose)}/img_bg2`);

  // Proves that the trophy is on show, without which the check for flags could pass on a picture
  // that never appeared.
  expect(shownImages()).toContain("ui/schedules/bg_cup4.png");
  expect(shownImages().filter((it) => FOREIGN.test(it))).toEqual([]);
});
