/*
 * Lets a club change how it appears to others and who counts as its inviter. The visible values
 * are mostly on the club itself, while the record from identityOf holds the counters, the next
 * country, the inviter and the last login. Changes that can cost diamonds run in a fixed order:
 * the checks, then the charge if the free changes are used up, then the new value and its counter.
 * The login time stored here is later read by the clubs that this one has invited.
 */
import { DAY } from "../../content/facts/season";
import { findRow, parameterValue } from "../../content/tables/lib/allRows";
import { EParameter, ZParameterIndex } from "../../src/parameter_def";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { nameWithoutTag, nameWithTag } from "../../src/qz/data/unions/nameTag";
import { EBonusType, ENewsType, SupporterSettingsType } from "../../src/qz/QGameEnum";
import { type Feature, refuse, SERVER_FAILURE } from "../feature";
import { currency } from "../messages/clubs";
import { findClubByInviteCode, identityOf, inviteCodeOf, strengthOf } from "../world/identity";
import { ownPlayer } from "../world/lookups";
import { mailOf, sendMail } from "../world/mail";
import { charge, inDiamonds } from "../world/prices";
import { grant } from "../world/rewards";
import { type ClubMoment, clubOf, clubState } from "../world/state";
import type { Club } from "../world/types";
import { unionOf } from "../world/unions";

const RENAME_TOO_DEAR = 501;
const NAME_TAKEN = 502;
const BAD_INVITE_CODE = 4101;
const NOT_A_SUPPORTER = 9001;
const NUMBER_TAKEN = 9003;
const INVITER_STILL_ACTIVE = 15001;
const BAD_NEW_INVITER = 15002;
const INVITER_ACTIVE_FOR = 21 * DAY;
/** One to name the club, and one more to change that name. */
const FREE_RENAMES = 2;

const keptString = clubState("keptString", () => ({ text: "" }));

/** The club's name, looks, country and inviter, and the text that it keeps on the server. */
export const identity: Feature = {
  login(at) {
    const record = identityOf(at);
    // ModifyInviter compares this time to decide whether a club that was invited by this one may
    // choose another inviter.
    record.lastLogin = at.now;
    return {
      RenameCount: record.renames,
      ChangeTeamLogoCount: record.logoChanges,
      NextCountry: record.nextCountry,
      IsFreeChangeCountry: Number(!record.hasChangedCountry),
      MyInviteCode: inviteCodeOf(at.club),
      TeamPower: strengthOf(at.club),
    };
  },
  commands: {
    [Command.Rename]: ({ Name, InviteCode }, at) => {
      const { world, club } = at;
      const record = identityOf(at);
      const isFree = record.renames < FREE_RENAMES;
      // A free rename may confirm the club's own name. One that costs diamonds must change it.
      const others = isFree ? world.clubs.filter((it) => it !== club) : world.clubs;
      // Names are stored with the tag of the club's union, while the request has the bare name.
      // The tag is taken off for the comparison and put back when the name is stored.
      const tagOf = (it: Club) => unionOf(at, it.id)?.shortName;
      if (others.some((it) => nameWithoutTag(it.name, tagOf(it)) === Name)) refuse(NAME_TAKEN);
      // A code that leads to no other club is refused before anything is charged. Without a code
      // there is simply no inviter.
      const inviter = InviteCode ? otherClubOf(InviteCode, at, BAD_INVITE_CODE) : undefined;
      if (!isFree) charge(at, fee(EParameter.RenameClubCost), RENAME_TOO_DEAR);
      // The reward is paid once. A code sent with a later rename is still checked, but it neither
      // replaces the inviter nor grants anything.
      if (inviter && !record.inviterId) {
        record.inviterId = inviter.id;
        grant(at, EBonusType.Diamond, parameterValue(ZParameterIndex.TLP_FRIEND_INVITE_DIAMOND));
        // The new name is taken from the request, because club.name still holds the old one at
        // this point.
        const news = mailOf(ENewsType.Social_Invitation_Succeed, { ids: [club.id], texts: [Name] });
        // The mail is meant for the inviter, so its club takes the place of the own one in the
        // moment that is passed on.
        sendMail({ ...at, club: inviter }, news);
        sendMail(
          at,
          mailOf(ENewsType.Social_Invitated, { ids: [inviter.id], texts: [inviter.name] }),
        );
      }
      club.name = nameWithTag(Name, tagOf(club));
      record.renames++;
      return { Name: club.name, Currency: currency(club) };
    },

    [Command.ChangeCountry]: ({ Country }, at) => {
      const { club } = at;
      const record = identityOf(at);
      if (!findRow("country", Country)) refuse(SERVER_FAILURE, "no such country");
      // Compared with nextCountry, because a change sets only that field and leaves club.country
      // as it is.
      if (Country === record.nextCountry) refuse(SERVER_FAILURE, "the club plays for it already");
      // The first change is free. The flag is set only after the charge, so a refused charge does
      // not alter the record.
      if (record.hasChangedCountry) charge(at, fee(EParameter.ChangeCountryCost));
      record.hasChangedCountry = true;
      record.nextCountry = Country;
      return { Country: club.country, NextCountry: Country, Diamond: club.diamonds };
    },

    [Command.ChangeLogo]: ({ IconId }, at) => {
      const { club } = at;
      const record = identityOf(at);
      if (IconId === club.logo) refuse(SERVER_FAILURE, "the club has that logo");
      if (record.logoChanges > 0) charge(at, fee(ZParameterIndex.TLP_CHANGE_LOGO));
      club.logo = IconId;
      record.logoChanges++;
      return { IconId, ChangeTeamLogoCount: record.logoChanges, Diamond: club.diamonds };
    },

    [Command.SupporterSettings]: ({ Type, Value, PlayerId }, { club, now }) => {
      if (club.supporterUntil <= now) refuse(NOT_A_SUPPORTER);
      if (Type === SupporterSettingsType.Arena) club.court = Value;
      else if (Type === SupporterSettingsType.Jersey) club.jersey = Value;
      else renumber(club, PlayerId, Value);
      return { Type, Value, PlayerId };
    },

    [Command.QueryInviterLastLogin]: (_, at) => {
      const inviter = inviterOf(at);
      return { LastLoginTimestamp: String(inviter?.lastLogin ?? 0), TeamName: inviter?.name };
    },

    [Command.ModifyInviter]: ({ NewInviteCode }, at) => {
      // A club without an inviter gets 0, which lies far enough back for it to name one now. An
      // inviter seen 20 days ago blocks the change, one seen 22 days ago does not, and exactly 21
      // days still block it.
      const lastSeen = inviterOf(at)?.lastLogin ?? 0;
      if (lastSeen >= at.now - INVITER_ACTIVE_FOR) refuse(INVITER_STILL_ACTIVE);
      // Unlike a code given with a rename, this one brings no diamonds and sends no mail.
      identityOf(at).inviterId = otherClubOf(NewInviteCode, at, BAD_NEW_INVITER).id;
      return {};
    },

    [Command.H5LoadString]: (_, at) => ({ Data: keptString(at).text }),
    [Command.H5SaveString]: ({ Data }, at) => {
      keptString(at).text = Data;
      return {};
    },
  },
};

function fee(parameter: EParameter | ZParameterIndex) {
  return inDiamonds(parameterValue(parameter));
}

function renumber(club: Club, playerId: string, number: number): void {
  const player = ownPlayer(club, playerId);
  // The player is left out of the comparison, so giving him the number he already has succeeds.
  if (club.players.some((it) => it !== player && it.number === number)) refuse(NUMBER_TAKEN);
  player.number = number;
}

/**
 * A club's own code is treated like an unknown one. The caller passes the failure code, as the two
 * commands that use this report different errors.
 */
function otherClubOf(inviteCode: string, { world, club }: ClubMoment, failure: number): Club {
  const found = findClubByInviteCode(world, inviteCode);
  return found && found !== club ? found : refuse(failure);
}

function inviterOf(at: ClubMoment) {
  const { inviterId } = identityOf(at);
  if (!inviterId) return undefined;
  const club = clubOf(at.world, inviterId);
  // The login time is in the inviter's own record, so the lookup needs a moment with that club in
  // it.
  return { name: club.name, lastLogin: identityOf({ ...at, club }).lastLogin };
}
