import { expect } from "vitest";
import { HOUR } from "../../../content/facts/season";
import { dayOfSeason, startOfDay } from "../../../standin/world/state";
import { g_game, seconds, type TestGame } from "../../harness";
import { followGuide } from "../followGuide";
import { presentStep } from "../pupil";

/** Early enough to prepare for the day's first match. */
const MORNING = 8 * HOUR;
export const HOME = "gamescene_main2";
const FOLD = `${HOME}/btn_switch`;

/** The entries of the home screen's fold list. */
export enum Fold {
  Schedule,
  Competitions,
  Union,
  Mail,
  Friends,
}

/** A user who runs a club for weeks. He only taps, and lets time pass. */
export class Manager {
  constructor(readonly game: TestGame) {}

  get day(): number {
    return dayOfSeason(this.game.standin.at());
  }

  /** Taps one control after the other, and follows any guide that a tap starts. */
  async tap(...paths: string[]): Promise<void> {
    for (const path of paths) {
      await this.game.tap(path);
      await this.followGuides();
    }
  }

  async followGuides(): Promise<void> {
    await followGuide(this.game, () => !presentStep());
  }

  /** Opens a screen of the fold list for as long as `stay` takes, and folds the list again. */
  async visit<Seen>(entry: Fold, stay: () => Promise<Seen>): Promise<Seen> {
    await this.tap(FOLD, `${HOME}/list_exbtn/item${entry}/btn_fun`);
    const seen = await stay();
    await this.tap(FOLD);
    return seen;
  }

  /** Confirms every box, and closes every window that presents a new player. */
  async agree(): Promise<void> {
    const { game } = this;
    while (game.box() || game.openScreens().includes("UIPlayerGet")) {
      await (game.box() ? game.answer() : game.tapOutside());
    }
  }

  /** Puts the phone away with the game open, and lets the client catch up afterwards. */
  async comeBackIn(ms: number): Promise<void> {
    await this.game.skip(ms);
    await this.game.wait(seconds(6));
    await this.agree();
  }

  async comeBackOn(day: number, time = MORNING): Promise<void> {
    const { world, now } = this.game.standin.at();
    await this.comeBackIn(seconds(startOfDay(world, day) + time - now));
  }

  /**
   * Expects the client's money and squad to match the server's, both now and after a new sign-in.
   */
  async checkBooks(): Promise<void> {
    this.expectSameBooks(`on day ${this.day}`);
    await this.game.reload();
    await this.agree();
    this.expectSameBooks(`after signing in on day ${this.day}`);
  }

  expectSameBooks(when: string): void {
    const { mgr_currency, mgr_roster } = g_game;
    const { club } = this.game.standin.at();
    expect(
      {
        gold: mgr_currency.gold,
        diamonds: mgr_currency.diamond,
        skillMoney: mgr_currency.skill_money,
        squad: mgr_roster
          .GetAllPlayerList()
          .map((it) => it.playerId)
          .sort(),
        starters: mgr_roster.GetRosterData().arrStartPlayerId,
      },
      when,
    ).toEqual({
      gold: club.gold,
      diamonds: club.diamonds,
      skillMoney: club.skillMoney,
      squad: club.players.map((it) => it.id).sort(),
      starters: club.starters,
    });
  }
}
