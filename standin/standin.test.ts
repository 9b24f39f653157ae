import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import fc from "fast-check";
import { describe, expect, it, onTestFinished, vi } from "vitest";
import { DAY, MINUTE } from "../content/facts/season";
import { zvconfig } from "../content/files/zvconfig";
import { type CommandId, newRequest } from "../src/proto/commands";
import { EnumCommandId as Command } from "../src/proto/msgCommandId";
import { type C2SMessage, ObjN64, S2CDefault } from "../src/proto/msgprotoclass_qz";
import { EMarketError } from "../src/qz/data/market/EMarketError";
import { EMatchType, ENewsType, EBoxScoreType as Stat } from "../src/qz/QGameEnum";
import { required } from "../tests/support/required";
import { createStandin, GAME_PATH, type Standin } from ".";
import { readFrame, readMessage, writeFrame } from "./frames";
import { signatureOf } from "./GameServer";
import { standsOf } from "./handlers/comments";
import { session as sessionFeature } from "./handlers/session";
import { placeBid } from "./market/auction";
import { playerLots } from "./market/stock";
import { sumLines, teamLine } from "./match/Scorekeeper";
import { draw } from "./rookies/camps";
import { accountOf } from "./services/accounts";
import { md5 } from "./services/jsonServices";
import { trainingTime } from "./training/cycle";
import { mailOf } from "./world/mail";
import { isFinished, matchesOf, standings } from "./world/matches";
import { dayOfSeason, findClub } from "./world/state";
import { leaderOf, unions } from "./world/unions";

/**
 * In milliseconds, as `createStandin` expects from its clock. Constants such as `DAY` are in
 * seconds, so they are multiplied by 1000 before they are added.
 */
const NOW = Date.UTC(2026, 0, 15, 12);

/**
 * The expectation inside makes any test fail whose reply is not a readable frame, so callers can
 * look at `State` at once.
 */
function post(standin: Standin, body: Uint8Array): S2CDefault {
  const reply = standin.handle({ method: "POST", url: GAME_PATH, headers: {}, body });
  const frame = typeof reply === "object" && readFrame(Buffer.from(reply.body));
  const envelope = new S2CDefault();
  expect(frame && readMessage(envelope, frame.body)).toBe(true);
  return envelope;
}

/**
 * The session is looked up anew for each request, because it changes while the club is in use.
 * `forged` is applied after signing, so the signature still belongs to the genuine values.
 */
function send(standin: Standin, command: CommandId, fields: object, forged?: Partial<C2SMessage>) {
  const request = Object.assign(newRequest(command), fields, { Command: command });
  request.Session = findClub(standin.world, request.RoleId)?.session ?? "";
  Object.assign(request, { Sign: signatureOf(command, request) }, forged);
  return post(standin, writeFrame(command, request));
}

/**
 * Puts the session straight into the world, where "/centre/getloginuid.aspx" would leave it, and
 * so skips the platform's sign-in. The result is an object so that tests can spread it into the
 * fields of later requests.
 */
function signIn(standin: Standin, UserId = "7") {
  standin.world.platformSessions[UserId] = "ticket";
  const login = { UserId, SessionId: "ticket", InviteRole: "0" };
  send(standin, Command.C2S_USER_LOGIN, login);
  return { RoleId: standin.world.clubIdByUser[UserId] };
}

describe("the game server", () => {
  it("refuses forged requests and unknown commands", () => {
    const log = vi.fn();
    // With the session feature alone, the market command at the end of this test is an unknown
    // one.
    const standin = createStandin({ now: () => NOW, log, features: { session: sessionFeature } });
    const owner = signIn(standin);
    const beat = (forged?: Partial<C2SMessage>) => send(standin, Command.HeartJump, owner, forged);
    // Read before the two heartbeats. That it is refused after them shows that the session has
    // been replaced in the meantime.
    const old = standin.at().club.session;
    expect([beat(), beat()].map((reply) => reply.State.Code)).toEqual([1, 1]);
    expect(beat({ Session: old }).State.Code).toBe(5);
    expect(beat({ Sign: "0" }).State.Code).toBe(-1);
    expect(beat({ Session: "stolen" }).State.Code).toBe(5);
    // An empty session must not open another club either.
    expect(beat({ RoleId: standin.world.clubs[1].id, Session: "" }).State.Code).toBe(5);
    const stranger = { UserId: "7", SessionId: "guess", InviteRole: "0" };
    expect(send(standin, Command.C2S_USER_LOGIN, stranger).State.Code).toBe(5);
    // Refusals are ordinary replies and leave no trace in the log. Only the unknown command below
    // is logged.
    expect(log).not.toHaveBeenCalled();

    expect(send(standin, Command.RefreshMarketPlayerList, owner).State.Code).toBe(-1);
    expect(log).toHaveBeenCalledOnce();
  });

  it("answers random bytes with an error", () => {
    const standin = createStandin({ now: () => NOW, log: () => {} });
    fc.assert(
      fc.property(fc.uint8Array(), fc.nat(1), fc.nat(310), (body, flag, command) => {
        // Command and length are written lowest byte first: command 300 becomes 44, 1. With this
        // head the random body gets past the framing to a command; the second request below sends
        // the same bytes bare, to try the framing itself.
        const head = [flag, command & 255, command >> 8, body.length, 0, 0, 0];
        expect(post(standin, Uint8Array.from([...head, ...body])).State.Code).not.toBe(1);
        expect(post(standin, body).State.Code).not.toBe(1);
      }),
    );
  });
});

describe("the command handlers", () => {
  it("charge only once if the request to buy a player's training time is repeated", () => {
    const standin = createStandin({ now: () => NOW });
    const owner = signIn(standin);
    const at = standin.at();
    // He must have no training time yet, or the first purchase would not be a plain one.
    const idle = at.club.players.find((it) => trainingTime(at, it).TrainingFrame === 0);
    const buy = () => {
      const before = at.club.diamonds;
      const { State } = send(standin, Command.BuyTrainingTime, { ...owner, PlayerId: idle?.id });
      return [State.Code, at.club.diamonds < before];
    };
    // The repeated request succeeds as well, so a client that missed the first reply can go on,
    // but the diamonds fall only once.
    expect([buy(), buy()]).toEqual([
      [1, true],
      [1, false],
    ]);
  });

  it.each([
    ["hand out the gold in a gift mail that expires in one second", 1, 500],
    ["hand out no gold from a gift mail that has just expired", 0, 0],
  ])("%s", (_, left, paid) => {
    const standin = createStandin({ now: () => NOW });
    const owner = signIn(standin);
    const { club, now } = standin.at();
    const { gold } = club;
    // The fourth number is the time of expiry in seconds, and the fifth is the gold. A mail that
    // expires at exactly `now` has already expired, so `left` 1 pays 500 and `left` 0 pays
    // nothing.
    const gift = mailOf(ENewsType.BonusPack_Platform, { numbers: [1, 1, 1, now + left, 500] });
    const MailId = standin.sendMail({ ...gift, IsCanExecute: 1 }).Id;
    send(standin, Command.GetMailBonus, { ...owner, TeamId: club.id, MailId });
    expect(club.gold - gold).toBe(paid);
  });

  it("accept the present price as a ceiling only from the club that leads the auction", () => {
    const standin = createStandin({ now: () => NOW });
    const owner = signIn(standin);
    const at = standin.at();
    const [lot] = playerLots(at);
    // Reads `lot.price` at each call, so the second ceiling is not tied to the price from before
    // the bid.
    const setCeiling = () => {
      const request = { ...owner, PlayerId: lot.id, MoneyLimit: lot.price };
      return send(standin, Command.AutoBidPlayer, request).State.Code;
    };
    // Has to be tried before `placeBid`, while the club doesn't lead yet.
    const refused = setCeiling();
    placeBid(at, lot, lot.price + 1000);
    expect([refused, setCeiling()]).toEqual([EMarketError.BidTooLow, 1]);
  });

  it("refuse to sell a rookie twice in one request", () => {
    const standin = createStandin({ now: () => NOW });
    const owner = signIn(standin);
    const rookies = draw(standin.at(), 1, 10).map(({ player }) => player);
    const adult = new ObjN64({ Value: rookies.find(({ age }) => age > 19)?.id });
    const sell = (...ObjN64Array: ObjN64[]) =>
      send(standin, Command.SellPlayer, { ...owner, ObjN64Array, IsRookie: 1 }).State.Code;
    // The calls run in this order. Since the single sale still succeeds after the refused one, the
    // refusal has sold nobody, not even once.
    expect([sell(adult, adult), sell(adult)]).toEqual([-1, 1]);
  });
});

describe("the platform services", () => {
  // Signs the fields in the order given, without sorting: `{ userid: "7" }` is signed as
  // "1userid=7" and the key, where 1 is the cpid. Most paths sort their keys before they check the
  // signature, so fields for those must be listed alphabetically here, as pid, ptoken and relcode
  // are.
  const signed = (data: Record<string, string>) => {
    const pairs = Object.entries(data).map(([key, value]) => `${key}=${value}`);
    const sign = md5(`1${pairs.join("")}${zvconfig.zvCenter.key}`);
    return { service: "any", game: { cpid: 1 }, data, sign };
  };
  // Both fields must be present. Without them, linking an account would give 20 for the missing
  // credential, and the test would pass without reaching the user id.
  const identity = { pid: "a", ptoken: "b" };

  // The sign-ins with odd user ids carry the right `sid`, because a wrong one gives 20 too and
  // would hide whether the id itself is refused. The malformed requests expect 10 and not 11, as
  // the shape is checked before the signature. An object whose `toString` is a number throws when
  // it is turned into text, so it must be caught before that.
  it.each([
    [
      'a sign-in with the user id "__proto__"',
      "getloginuid",
      signed({ sessionid: accountOf("__proto__").sid, userid: "__proto__" }),
      20,
    ],
    [
      'a sign-in with the user id "toString"',
      "getloginuid",
      signed({ sessionid: accountOf("toString").sid, userid: "toString" }),
      20,
    ],
    [
      'linking an account to the user id "constructor"',
      "userbindparty",
      signed({ ...identity, userid: "constructor" }),
      20,
    ],
    [
      'the transfer code "__proto__"',
      "verifyrelationcode",
      signed({ ...identity, relcode: "__proto__" }),
      25,
    ],
    [
      "a request whose user id is an object",
      "getloginuid",
      { ...signed({}), data: { userid: { toString: 1 } } },
      10,
    ],
    [
      "a request whose function number is an object",
      "getloginuid",
      { ...signed({}), data: { function: { toString: 1 } } },
      10,
    ],
    [
      'a request whose field "game" contains a text instead of an object',
      "getloginuid",
      { ...signed({}), game: "1" },
      10,
    ],
    ["a forged signature", "getloginuid", { ...signed({ userid: "7" }), sign: "forged" }, 11],
    ["null in place of a request", "getloginuid", null, 10],
  ])("refuse %s", (_, service, request, code) => {
    const standin = createStandin({ now: () => NOW });
    const url = `/centre/${service}.aspx`;
    const body = Buffer.from(JSON.stringify(request));
    const reply = standin.handle({ method: "POST", url, headers: {}, body });
    // A refusal still has status 200. The comma ends the number, so that 10 can't be found in
    // 1004.
    expect(reply).toMatchObject({ status: 200, body: expect.stringContaining(`"code":${code},`) });
  });
});

describe("the world", () => {
  it("gives each user his own club, with the same starting conditions for the first ten users", () => {
    const standin = createStandin({ now: () => NOW });
    // Eleven users: the last one must also get a club of his own, but only the first ten are
    // compared for equal conditions.
    const users = ["20", "19", "18", "17", "16", "15", "14", "13", "12", "11", "10"];
    const clubs = users.map((user) => standin.at(signIn(standin, user).RoleId).club);
    expect(new Set(clubs).size).toBe(users.length);
    // Without an id, `at` gives the club of the user who signed in first.
    expect(standin.at().club).toBe(clubs[0]);
    // Reduces each club to kinds and counts, since players and names may differ where the
    // conditions are the same.
    const outfits = clubs.map(({ established, players, mails, state }) => ({
      established,
      injured: players.filter((it) => it.injury).length,
      mails: mails.map((it) => it.SubType),
      features: Object.keys(state).sort(),
    }));
    expect(outfits.slice(0, 10)).toEqual(new Array(10).fill(outfits[0]));
    expect(outfits[0]).toMatchObject({ established: true, injured: 1 });
  });

  it("lets every user lead his own union, and makes up live comments only for clubs without a user", () => {
    const standin = createStandin({ now: () => NOW, union: true });
    const owners = ["1", "2", "3"].map((user) => signIn(standin, user));
    const at = standin.at();
    const ids = owners.map(({ RoleId }) => RoleId);
    expect(unions(at).map((it) => leaderOf(at, it).id)).toEqual(expect.arrayContaining(ids));

    const MatchId = at.world.matches[0].id;
    // Gives each remaining club a made-up user, with the club's own id as user id. The deletion
    // below then leaves exactly one club without a user.
    for (const { id } of at.world.clubs) if (!ids.includes(id)) at.world.clubIdByUser[id] = id;
    const silent = at.world.clubs[5].id;
    delete at.world.clubIdByUser[silent];
    send(standin, Command.GetAllBarrage, { ...owners[0], MatchId });
    const { comments } = standsOf(at, MatchId);
    // Equal sets mean that this club wrote every comment, and also that there is at least one.
    expect(new Set(comments.map(({ Sender }) => Sender.TeamId))).toEqual(new Set([silent]));
  });

  it("starts in mid-season and minutes before a match ends, and its matches have plausible scores that agree with their box scores", () => {
    const standin = createStandin({ now: () => NOW, matchUnderWay: true });
    const at = standin.at(standin.world.clubs[0].id);
    const own = matchesOf(at.world, at.club.id).filter((it) => it.type === EMatchType.LEAGUE);
    // Eight finished matches, one live and nine to come. `isFinished` is asked first because a
    // finished match has `played` as well and would otherwise show as "L".
    expect(own.map((it) => (isFinished(it, at.now) ? "f" : it.played ? "L" : "-")).join("")).toBe(
      "ffffffffL---------",
    );
    const live = required(own.find((it) => it.played && !isFinished(it, at.now))?.played);
    expect(live.end - at.now).toBeLessThan(12 * MINUTE);
    // Eight games for each of the ten clubs: the live match doesn't count in the standings yet.
    expect(standings(at).map((it) => it.wins + it.losses)).toEqual(new Array(10).fill(8));
    expect(
      standings(at)
        .slice(0, 5)
        .map((it) => it.clubId),
    ).toContain(at.club.id);

    // Includes live matches. Their result already covers the whole game, so the checks below hold
    // for them too.
    const results = at.world.matches.flatMap((match) =>
      match.played ? [match.played.result] : [],
    );
    for (const [home, away] of results) {
      expect(home.score).not.toBe(away.score);
      // The home team's plus-minus must equal its margin: 105 to 98 gives 7.
      expect(teamLine(home.lines)[Stat.PosAndNegValue]).toBe(home.score - away.score);
    }
    const sides = results.flat();
    for (const { score, lines, periodScores } of sides) {
      const total = sumLines(lines);
      // Field goals include the three-pointers, which therefore add only one point more. With 40
      // field goals, 10 of them threes, and 15 free throws, the score is 80 + 10 + 15 = 105.
      expect(2 * total[Stat.FGM] + total[Stat.F3PM] + total[Stat.FTM]).toBe(score);
      // Frames at 30 a second, summed over five players on court, become minutes of play. Four
      // periods make 48 minutes, or 432,000 frames; each further period adds 5 minutes, so one
      // overtime makes 53 minutes, or 477,000 frames.
      expect(total[Stat.FramePlayed] / 30 / 60 / 5).toBe(48 + 5 * (periodScores.length - 4));
    }
    // Single games may fall outside this range, so only the share of usual scores is checked.
    const usual = sides.filter(({ score }) => score >= 80 && score <= 120);
    expect(usual.length / sides.length).toBeGreaterThan(0.85);
  });

  it("survives a restart, unless its season is over or it was saved in another format", () => {
    const folder = mkdtempSync(join(tmpdir(), "standin-"));
    onTestFinished(() => rmSync(folder, { recursive: true }));
    const log = vi.fn();
    // Each call is a restart on the same file, the given number of days after the first start.
    const start = (days: number) =>
      createStandin({ file: join(folder, "world.json"), log, now: () => NOW + days * DAY * 1000 });
    const first = start(0);
    signIn(first);
    // Nothing here calls `save`, so the world must have reached the file without it.
    expect(start(1).world.clubIdByUser).toEqual(first.world.clubIdByUser);
    // After 30 days the season is over, and a new world without users takes the old one's place.
    expect(start(30).world.clubIdByUser).toEqual({});

    // A world without its wrapper, one with another layout, and no object at all: each must lead
    // to a new world and not to a crash.
    for (const older of [first.world, { layout: "older", world: first.world }, null]) {
      writeFileSync(join(folder, "world.json"), JSON.stringify(older));
      expect(start(1).world.clubIdByUser).toEqual({});
    }
    expect(log).toHaveBeenCalledWith(
      expect.stringContaining("the stand-in or its data has changed"),
    );
  });

  it("has a live match for the first user, however long after the start he signs in, and on each later day that he asks for", () => {
    const folder = mkdtempSync(join(tmpdir(), "standin-"));
    onTestFinished(() => rmSync(folder, { recursive: true }));
    const file = join(folder, "world.json");
    let now = NOW;
    const start = (day?: number) =>
      createStandin({ file, day, matchUnderWay: true, now: () => now });
    const hasLiveMatch = (standin: Standin) => {
      const { world, now, club } = standin.at();
      return matchesOf(world, club.id).some((match) => match.played && !isFinished(match, now));
    };
    // Leaves a saved world that nobody has signed in to, for the next start to find 14 hours
    // later.
    start().save();
    now += 14 * 60 * MINUTE * 1000;
    const standin = start(16);
    expect([dayOfSeason(standin.at()), hasLiveMatch(standin)]).toEqual([16, true]);
    now += 7 * DAY * 1000;
    expect([dayOfSeason(standin.at()), hasLiveMatch(standin)]).toEqual([16, true]);

    signIn(standin);
    // Taken only after the sign-in, from which point the world has to stay the same.
    const { world } = standin;
    now += 10 * MINUTE * 1000;
    // Now time runs on: ten minutes later it is still the same world, and the match is over.
    expect([standin.at().world, hasLiveMatch(standin)]).toEqual([world, false]);

    standin.save();
    const later = start(17);
    // Asking for a later day moves the saved world on and keeps its users; it doesn't begin a new
    // one.
    expect(later.world.clubIdByUser).toEqual(world.clubIdByUser);
    expect([dayOfSeason(later.at()), hasLiveMatch(later)]).toEqual([17, true]);
    later.save();
    // The saved world has already reached day 17, so asking for it again must not move its time
    // any further.
    expect(start(17).now).toBe(later.now);
  });
});
