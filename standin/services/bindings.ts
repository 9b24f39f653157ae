/*
 * Links outside identities, written as "ptype pid", to user ids, and answers the requests that
 * read or extend these links. A link is made either directly, for the user id in the request, or
 * with a contact code that one device obtains for its account and another redeems. The handlers
 * share both tables through the world's state. Whatever they refuse becomes a reply with that code
 * in `jsonServices`. The game command at the end only looks up a club.
 */
import { randomInt } from "node:crypto";
import { HOUR } from "../../content/facts/season";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { LOOK_UP_BY_INVITE_CODE } from "../../src/qz/data/friends/MgrFriend";
import { type Feature, refuse } from "../feature";
import { currency } from "../messages/clubs";
import { findClubByInviteCode } from "../world/identity";
import { findClub, type Moment, worldState } from "../world/state";
import { accountOf } from "./accounts";
import { BAD_CREDENTIAL, jsonServices, md5, type ServiceRequest, userIdOf } from "./jsonServices";

const ALREADY_BOUND = 13;
const NOT_BOUND = 21;
const NO_CLUB = 22;
const PLATFORM_TAKEN = 24;
const CODE_EXPIRED = 25;

const CODE_SECONDS = 2 * HOUR;
/** Without the characters that look alike. */
const CODE_ALPHABET = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
/**
 * Twelve characters out of 32 make 2^60 possible codes. A new code that happened to equal a
 * pending one would replace it.
 */
const CODE_LENGTH = 12;

interface ContactCode {
  userid: string;
  /** The platform of the device that may redeem it. */
  ptype: number;
  expiry: number;
}

/** The account of each bound identity, by "ptype pid". */
export const owners = worldState("bindings", (): Record<string, string> => ({}));

const contactCodes = worldState("contactCodes", (): Record<string, ContactCode> => ({}));

/** There is no platform here to check a token, so any is accepted. */
function provenIdentity({ data }: ServiceRequest): string {
  if (!data.pid || !data.ptoken) refuse(BAD_CREDENTIAL, "no credential");
  // "/centre/userselfinfo.aspx" builds the same key by itself and `hasBinding` relies on the
  // space, so the format must change in all three places.
  return `${data.ptype} ${data.pid}`;
}

function signInOf(userid: string) {
  const { username, password } = accountOf(userid);
  return { name: username, pw: md5(password) };
}

function weixinUser({ data }: ServiceRequest) {
  const openid = md5(`openid ${data.code || refuse(BAD_CREDENTIAL, "no code")}`);
  return { openid, unionid: md5(openid) };
}

function hasBinding(at: Moment, userid: string, ptype: number): boolean {
  // The space ends the prefix. Without it, ptype 1 would also match "12 abc".
  return Object.entries(owners(at)).some(
    ([identity, owner]) => owner === userid && identity.startsWith(`${ptype} `),
  );
}

/** The platform centre's part in binding accounts, switching between them and moving a club. */
export const bindings: Feature = {
  serve: jsonServices({
    "/centre/gameapi.aspx#43": (request) => ({
      ...weixinUser(request),
      access_token: md5(`token ${request.data.code}`),
    }),
    "/centre/gameapi.aspx#56": weixinUser,

    "/centre/userbindparty.aspx": (request, at) => {
      const identity = provenIdentity(request);
      if (owners(at)[identity]) refuse(ALREADY_BOUND, "already bound");
      owners(at)[identity] = userIdOf(request.data.userid);
      return {};
    },

    "/centre/userselfinfo.aspx": ({ data }, at) => {
      const userid = owners(at)[`${data.ptype} ${data.pid}`] ?? refuse(NOT_BOUND, "not bound");
      // An account can be bound before it has a club. The refusal then carries the user id as its
      // data.
      const roleid = at.world.clubIdByUser[userid] ?? refuse(NO_CLUB, "no club", { userid });
      return { userid, roleid };
    },

    "/centre/userzvsdkpw.aspx": (request, at) => {
      const userid = userIdOf(request.data.userid);
      if (owners(at)[provenIdentity(request)] !== userid) refuse(NOT_BOUND, "not bound");
      return signInOf(userid);
    },

    "/centre/createrelationcode.aspx": ({ data }, at) => {
      // A number, because redeeming compares it by `!==`: a device that sends its ptype as a text
      // there is refused.
      const [userid, ptype] = [userIdOf(data.userid), Number(data.ptype)];
      if (hasBinding(at, userid, ptype)) refuse(PLATFORM_TAKEN, "bound there already");
      const character = () => CODE_ALPHABET[randomInt(CODE_ALPHABET.length)];
      const relcode = Array.from({ length: CODE_LENGTH }, character).join("");
      contactCodes(at)[relcode] = { userid, ptype, expiry: at.now + CODE_SECONDS };
      return { relcode, lefttime: CODE_SECONDS };
    },

    "/centre/verifyrelationcode.aspx": (request, at) => {
      const { relcode, ptype } = request.data;
      const identity = provenIdentity(request);
      // The code comes from the client, and a name such as "toString" would find an inherited
      // member of the plain object, so only own keys count.
      const code = Object.hasOwn(contactCodes(at), relcode) && contactCodes(at)[relcode];
      if (!code || code.ptype !== ptype || code.expiry < at.now) {
        refuse(CODE_EXPIRED, "no such code");
      }
      // Checked when the code was made, but the account may have been bound on this platform since
      // then.
      if (hasBinding(at, code.userid, code.ptype)) refuse(PLATFORM_TAKEN, "bound there already");
      // Comes after all checks, so a refused attempt leaves the code usable and a successful one
      // uses it up.
      delete contactCodes(at)[relcode];
      owners(at)[identity] = code.userid;
      return signInOf(code.userid);
    },
  }),

  commands: {
    [Command.GetTeamBisicInfo]: ({ Type, TeamId, InvitationCode }, { world }) => {
      const club =
        Type === LOOK_UP_BY_INVITE_CODE
          ? findClubByInviteCode(world, InvitationCode)
          : findClub(world, TeamId);
      // An unknown club is a normal reply with the id "0", not a refusal.
      if (!club) return { TeamId: "0" };
      return {
        TeamId: club.id,
        TeamName: club.name,
        LeagueLevel: club.leagueLevel,
        Country: club.country,
        Icon: club.logo,
        ...currency(club),
      };
    },
  },
};
