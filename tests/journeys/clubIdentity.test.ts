/*
 * Checks what the client knows about its own club and how it stays in step with the server. Most
 * tests call the managers in g_game directly instead of tapping windows, let the requests settle,
 * and compare the managers' fields, the recorded events and the records in game.standin. Several
 * requests are often sent without waiting in between, so the order of the replies is part of what
 * is tested. The last group covers the copy of the local storage that the server keeps, where a
 * failed load must not lead to a save over good data.
 */
import { describe, expect, it, vi } from "vitest";
import { DAY } from "../../content/facts/season";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { S2CGetRewardResp } from "../../src/proto/msgprotoclass_qz";
import { applyGiftCodeReward } from "../../src/qz/data/settings/giftCode";
import { EBoxScoreType } from "../../src/qz/QGameEnum";
import { CStorageWithQZ } from "../../src/qz/settings/CStorageWithQZ";
import { BuildSupporterValue } from "../../src/qz/tools/jerseyCodec";
import { sumOf } from "../../src/utils/numbers";
import { inviteCodeOf } from "../../standin/world/identity";
import { g_game, startGame, type TestGame, TR } from "../harness";
import { kolpWeb } from "../hosts";
import { recordEvents } from "../support/recordEvents";
import { required } from "../support/required";

/**
 * Looks the manager up at each call, so that code after a reload doesn't hold on to an object
 * taken before it.
 */
const role = () => g_game.mgr_role_info;

// An established club starts with a rename_count of 1 and a new one with 0, yet is_first_re_name
// is true for both. The counter alone therefore doesn't tell whether the free change is used.
it.each([
  ["established", 1, 8],
  ["new", 0, 1],
] as const)(
  "after signing in, the client knows its club's name, logo, country, league and arena (kind of club: %s)",
  async (kind, rename_count, arenaLevel) => {
    const { club, world } = (await startGame({ club: kind })).standin.at();
    expect(role()).toMatchObject({
      ...{ role_id: club.id, roleName: club.name, logo: club.logo, leagueLevel: club.leagueLevel },
      ...{ country: club.country, next_country: club.country, is_free_change_country: true },
      ...{ season_id: world.season.id, curSessionFinishTime: world.season.end },
      ...{ rename_count, is_first_re_name: true, invite_code: inviteCodeOf(club) },
    });
    const { Stadium } = g_game.mgr_team_finance;
    expect([Stadium.Name, Stadium.level]).toEqual([club.arenaName, arenaLevel]);
    expect(Stadium.HomeAdvantageRadio).toBeGreaterThan(0);
    expect(g_game.mgr_country.GetCountryName(club.country)).not.toBe("");
  },
);

it("a club's new name, country, logo and jersey also appear in its cached overview, and survive a reload", async () => {
  const game = await startGame();
  const { club, now } = game.standin.at();
  // Membership is given in game.standin alone; the client isn't reloaded before it sends the
  // changes.
  club.supporterUntil = now + DAY;
  // Asks for the club's own overview before anything changes, so that the later lookup finds a
  // cached entry which had to be updated along with the role data.
  g_game.mgr_team_info.OpenTeamDetails(club.id, true);
  const heard = recordEvents(
    "RoleNameUpdate",
    "TaskReName",
    "RoleCountryUpdate",
    "RoleLogoUpdate",
    "RoleJerseyUpdate",
  );
  const { diamond } = g_game.mgr_currency;
  // Another club's logo and jersey serve as new values, because these codes are already in use in
  // this world.
  const { logo, jersey } = game.standin.world.clubs[3];
  // All five requests go out before any reply is awaited. The expected list of events further down
  // shows that the replies are handled in the order of sending, with two events for each rename.
  role().SendRename("Owls");
  role().SendRename("Night Owls");
  role().SendChangeCountry(170);
  role().SendChangeLogo(logo);
  role().SendChangeJersey(jersey);
  await game.settle();

  expect(heard.flat()).toEqual([
    "RoleNameUpdate",
    "TaskReName",
    "RoleNameUpdate",
    "TaskReName",
    "RoleCountryUpdate",
    "RoleLogoUpdate",
    "RoleJerseyUpdate",
  ]);
  // Only the second rename repeats a kind of change whose free turn is already used, so the whole
  // series costs 200 diamonds.
  expect(diamond - g_game.mgr_currency.diamond).toBe(200);
  expect(g_game.mgr_team_info.GetTeamInfoById(club.id)).toMatchObject({
    name: "Night Owls",
    nextCountry: 170,
    logoId: logo,
    jersey,
  });
  // The count of 3 is the established club's 1 plus the two renames. next_country changes, not
  // country, because a new country is at first only pending.
  const changed = {
    ...{ roleName: "Night Owls", rename_count: 3, is_first_re_name: false },
    ...{ next_country: 170, is_free_change_country: false, logo, change_logo_count: 1, jersey },
  };
  expect(role()).toMatchObject(changed);
  // The same expectations are checked once more after a new start, when the values can only come
  // from what the server saved.
  await game.reload();
  expect(role()).toMatchObject(changed);
});

it("a club name that is taken and an invitation code that doesn't exist are refused", async () => {
  const game = await startGame({ club: "new", noGuides: true });
  const [other] = game.standin.world.clubs;
  // done is shared by both refused requests and must stay uncalled; the valid invitation further
  // down then uses it, so its first call there belongs to that request.
  const [done, refused] = [vi.fn(), vi.fn()];
  role().SendRename(other.name, "", done, refused);
  role().SendModifyInviter("NOBODY", done);
  await game.settle();
  // A refused rename hands its error code to the caller's second callback, while the unknown
  // invitation code is reported to the user in a box.
  expect(refused.mock.calls[0][0]).toBe(502);
  expect(role().rename_count).toBe(0);
  expect(game.box()?.content).toBe(TR("error_code_4101"));
  expect(done).not.toHaveBeenCalled();

  // The query is sent from the callback of the first request, since there is no inviter to ask
  // about until that has succeeded.
  role().SendModifyInviter(inviteCodeOf(other), () => role().SendQueryInviterLastLogin(done));
  await game.settle();
  expect(done.mock.calls[0][0].TeamName).toBe(other.name);
});

it("the club's own court style is used only while the club has a membership", async () => {
  await startGame();
  const style = {
    home_pattern: 0,
    home_pcolor: 7,
    home_scolor: 2,
    away_pattern: 0,
    away_pcolor: 3,
    away_scolor: 5,
  };
  // The style is set on the client only; the membership's end time is then moved back and forth to
  // switch between the default and the club's own style.
  role().UpdateArenaStyle(BuildSupporterValue(style));
  g_game.mgr_supporter.UpdateEndTime(0);
  expect(role().GetArenaStyleAsgs()).toMatchObject({ home_pattern: 4, home_pcolor: 4 });
  g_game.mgr_supporter.UpdateEndTime(g_game.GetServerTime() + DAY);
  // With membership the four colours are the club's own, but the patterns stored as 0 come back as
  // 4 for home and 1 for away.
  expect(role().GetArenaStyleAsgs()).toEqual({ ...style, home_pattern: 4, away_pattern: 1 });
});

it("another club's overview is fetched together with the user's own, and a request for six overviews at once is ignored", async () => {
  const game = await startGame();
  const { club, world } = game.standin.at();
  const rival = world.clubs[2];
  const heard = recordEvents("TeamDetailsOpen");
  const never = vi.fn();
  // The list of six is dropped as a whole: its callback isn't called, and it doesn't disturb the
  // request that follows.
  g_game.mgr_team_info.SendGetTeamInfo(Array(6).fill(rival.id), never);
  g_game.mgr_team_info.OpenTeamDetails(rival.id, false);
  await game.settle();
  expect(never).not.toHaveBeenCalled();
  // One event carries both ids, the rival's first, although only the rival was asked for.
  expect(heard).toEqual([["TeamDetailsOpen", [rival.id, club.id], false]]);

  const team = required(g_game.mgr_team_info.GetTeamInfoById(rival.id));
  const points = rival.players.map(({ id }) =>
    required(team.FindPlayerSummaryData(id)).GetBoxScoreByType(EBoxScoreType.PTS),
  );
  // The team's figure must equal its players' points added up and divided by 8. required fails the
  // test if a player has no summary, so a gap can't pass as a lower sum.
  expect(team.GetBoxScoreByType(EBoxScoreType.PTS, false)).toBe(sumOf(points) / 8);
  expect(team.GetIsWinForResultOfTheLastFiveMatchesList()).toHaveLength(5);
});

describe("a gift code", () => {
  // With the s flag a dot also matches a line break, so the rewards may stand on separate lines,
  // but they must appear in this order.
  it.each([
    ["tipoff", /50K.*100/s],
    ["COURTSIDE", /7-day/],
    ["ALLSTAR", /60.*500.*3-day/s],
  ])(
    "gives the club its reward only once, and shows that reward (code: %s)",
    async (code, shown) => {
      // The patterns contain English words such as 7-day, so the language has to be fixed.
      const game = await startGame({ language: "EN" });
      const heard = recordEvents("ActivationCodeGetRewardFail");
      role().SendGetReward(code);
      // The second request leaves before the first is answered. It must fail with 7702 and leave
      // the first reward's box and amounts untouched.
      role().SendGetReward(code);
      await game.wait(500);
      expect(game.box()?.content).toMatch(shown);
      expect(heard).toEqual([["ActivationCodeGetRewardFail", 7702]]);
      const {
        gold,
        diamonds: diamond,
        skillMoney: skill_money,
        supporterUntil,
      } = game.standin.at().club;
      expect(g_game.mgr_currency).toMatchObject({ gold, diamond, skill_money });
      // The two end times may differ by less than 2, which allows for small differences in how
      // each side arrives at its value.
      expect(Math.abs(g_game.mgr_supporter.GetEndTime() - supporterUntil)).toBeLessThan(2);
    },
  );

  // The two cases lie on either side of the limit: exactly half a day is still shown, one second
  // less is not.
  it.each([
    ["that gives half a day of membership shows this reward", DAY / 2, true],
    ["that gives less than half a day of membership shows no reward", DAY / 2 - 1, false],
  ])("%s", async (_, seconds, isShown) => {
    // The second case expects no box whatever, so a guide or another message would spoil it.
    const game = await startGame({ club: "new", noGuides: true });
    applyGiftCodeReward(
      new S2CGetRewardResp({ SuppoterEndTime: String(g_game.GetServerTime() + seconds) }),
    );
    await game.settle();
    expect(game.box() !== undefined).toBe(isShown);
  });
});

describe("the server's copy of the user's local storage", () => {
  function store(): CStorageWithQZ {
    // The storage is wrapped in a proxy. The check on its class stops the test with a clear
    // message on a host that doesn't use this kind of storage.
    const kept = g_game.storage_proxy.storage_proxy;
    if (!(kept instanceof CStorageWithQZ)) throw new Error("This host keeps its own storage");
    return kept;
  }

  // Resolves to what the save reports to its callback. settle must come first, because the
  // callback has no recorded call until the reply is in.
  async function save(game: TestGame): Promise<boolean> {
    const done = vi.fn();
    role().SaveString(store().Stringify(), done);
    await game.settle();
    return done.mock.calls[0][0];
  }

  it("is not overwritten after it could not be loaded, and a failed save is reported to the calling code", async () => {
    const game = await startGame({ host: kolpWeb() });
    store().SetRawItem("kept", "safe");
    game.standin.faults.add(Command.H5SaveString, { code: -1 });
    // The fault applies to one request, so the first save reports failure and the second, sent
    // after it, succeeds and leaves a good copy on the server.
    expect([await save(game), await save(game)]).toEqual([false, true]);

    // With the stored data emptied, the next start can get the entry only from the server's copy,
    // and that request is made to fail.
    game.backend.stored.clear();
    game.standin.faults.add(Command.H5LoadString, { code: -1 });
    await game.reload();
    store().SetRawItem("later", "change");
    // After the failed load the storage lacks the old entry. If the new item marked it for saving,
    // this nearly empty state would replace the server's good copy.
    expect([store().GetRawItem("kept"), store().needSave]).toEqual([undefined, false]);
    expect(game.box()).toBeUndefined();

    await game.reload();
    // The load works this time, and the value from before the failure is back, which proves that
    // nothing was written over it.
    expect(store().GetRawItem("kept")).toBe("safe");
  });
});
