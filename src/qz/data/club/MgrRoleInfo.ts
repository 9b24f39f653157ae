/*
 * Holds the state of the user's own club and sends the requests that change it. Login fills the
 * fields; after that, a successful reply goes to an Update method, which stores the new value,
 * passes it on to the loaded overview in mgr_team_info and then raises an event. Values are taken
 * from the reply, not from what was asked for, so the state follows the server. Costs are settled
 * in the same reply handlers by updating the currencies.
 */
import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { PlayerInfo, S2CUserLoginResp } from "../../../proto/msgprotoclass_qz";
import type { FailureHandler, ResponseHandler } from "../../net/QNetTransport";
import { SupporterSettingsType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { GetAnalysisSupporterValue, type JerseyParam } from "../../tools/jerseyCodec";
import { applyGiftCodeReward } from "../settings/giftCode";
import { isFeatureUnlocked, type LockText } from "./unlocks";

/**
 * Used as a whole if no chosen style applies, and for single patterns that a chosen style leaves
 * at 0.
 */
const DEFAULT_ARENA_STYLE: Readonly<JerseyParam> = {
  home_pattern: 4,
  home_pcolor: 4,
  home_scolor: 10,
  away_pattern: 1,
  away_pcolor: 1,
  away_scolor: 1,
};
const INVITER_CANNOT_CHANGE = 15001;
const INVITER_UNKNOWN = 15002;

/** The user's club: who it is, where it plays, and the requests that change its identity. */
export class MgrRoleInfo {
  /**
   * MgrTeamInfo finds the user's own club by this id, so its changes reach no overview while this
   * is still empty.
   */
  role_id = "";
  roleName = "";
  logo = 0;
  arenaStyle = 0;
  jersey = 0;
  leagueLevel = 0;
  is_gold_league = false;
  leagueId = "";
  curSessionStartTime = 0;
  curSessionFinishTime = 0;
  season_id = "";
  season_index = 0;
  country = 0;
  /** Applies from the next season. */
  next_country = 0;
  is_free_change_country = false;
  create_time = 0;
  rename_count = 0;
  change_logo_count = 0;
  invite_code = "";
  /** The server's switch for gift codes and some other features. */
  is_active_code_enable = false;

  private _history_max_league_level = 0;
  private _max_league_level = 0;
  private _next_report_time = 0;
  private readonly _item_counts = new Map<number, number>();

  /** Whether the club still has its first name. Choosing that name counts as one rename. */
  get is_first_re_name(): boolean {
    return this.rename_count <= 1;
  }

  /** No market report may be filed before this time. Setting an earlier time has no effect. */
  get next_report_time(): number {
    return this._next_report_time;
  }

  set next_report_time(time: number) {
    // With 500 stored, setting 300 leaves 500, so a late or outdated value can't shorten the wait.
    this._next_report_time = Math.max(this._next_report_time, time);
  }

  /**
   * Overwrites the state without raising events or touching loaded overviews, unlike the Update
   * methods.
   */
  InitFromLoginMessage(reply: S2CUserLoginResp): void {
    this.InitFromMessage(reply.PlayerInfo);
    this.leagueLevel = reply.LeagueLevel;
    this.is_gold_league = reply.IsGoldLeague === 1;
    this.leagueId = reply.LeagueId;
    this._history_max_league_level = reply.HistoryMaxLeagueLevel;
    this._max_league_level = reply.MaxLeagueLevel;
    this.curSessionStartTime = reply.CurSeasonStartTime;
    this.curSessionFinishTime = reply.CurSeasonFinishTime;
    this.season_id = reply.SeasonId;
    this.season_index = reply.SeasonIndex;
    this.country = reply.Country;
    this.next_country = reply.NextCountry;
    this.is_free_change_country = reply.IsFreeChangeCountry === 1;
    this.create_time = reply.CreateTime;
    this.rename_count = reply.RenameCount;
    this.change_logo_count = reply.ChangeTeamLogoCount;
    this.invite_code = reply.MyInviteCode;
    this.is_active_code_enable = reply.IsActiveCodeOpen === 1;
    // Writes the field directly instead of using the setter, so the server's time at login applies
    // even if it is earlier than the stored one.
    this._next_report_time = reply.NextReportTime;
  }

  InitFromMessage(info: PlayerInfo): void {
    this.role_id = info.RoleId;
    this.roleName = info.Name;
    this.logo = info.Logo;
    this.arenaStyle = info.ArenaStyle;
    this.jersey = info.Jersey;
  }

  GetHistoryMaxLeagueLevel(): number {
    return this._history_max_league_level;
  }

  GetMaxLeagueLv(): number {
    return this._max_league_level;
  }

  GetSeasonStartTime(): number {
    return this.curSessionStartTime;
  }

  IsUnlocked(featureId: number, out: LockText = { desc: "" }): boolean {
    return isFeatureUnlocked(featureId, out);
  }

  /**
   * The parts of the club's court. Only paying members (`IsSupporter`) can choose a style; all
   * others have the default.
   */
  GetArenaStyleAsgs(): JerseyParam {
    // A style of 0 means that none was chosen. The default is returned as a copy, so a caller that
    // changes the result can't alter the constant.
    if (!g_game.mgr_supporter.IsSupporter() || this.arenaStyle === 0) {
      return { ...DEFAULT_ARENA_STYLE };
    }
    const parts = GetAnalysisSupporterValue(this.arenaStyle);
    // Only the patterns fall back: a home pattern of 0 becomes 4 and an away pattern of 0 becomes
    // 1. Colors stay as decoded, even if they are 0.
    parts.home_pattern ||= DEFAULT_ARENA_STYLE.home_pattern;
    parts.away_pattern ||= DEFAULT_ARENA_STYLE.away_pattern;
    return parts;
  }

  UpdateName(name: string): void {
    // Must be compared before roleName is overwritten, or the name would never count as new.
    const isNew = name !== this.roleName;
    this.roleName = name;
    // Counted here, as the caller passes no count, and even if the name is unchanged. From 0, the
    // first call gives 1, which still counts as the first name; the second gives 2 and ends that.
    this.rename_count++;
    g_game.mgr_team_info.UpdateSelfTeamName(name);
    // An unchanged name raises no events, but it has been counted and passed on by now.
    if (!isNew) return;
    g_game.message.Send(EGameEvent.RoleNameUpdate);
    g_game.message.Send(EGameEvent.TaskReName);
  }

  /** Takes over the name that the union reports, without counting it as a rename. */
  UpdateUnionName(name: string): void {
    if (name === this.roleName) return;
    this.roleName = name;
    g_game.mgr_team_info.UpdateSelfTeamName(name);
    // TaskReName isn't sent here, because the user didn't rename the club in this case.
    g_game.message.Send(EGameEvent.RoleNameUpdate);
  }

  UpdateCountry(country: number, next: number): void {
    this.country = country;
    this.next_country = next;
    // Any change of country uses up the free one, so the flag is cleared without waiting for the
    // next login.
    this.is_free_change_country = false;
    g_game.mgr_team_info.UpdateSelfCountry(country, next);
    g_game.message.Send(EGameEvent.RoleCountryUpdate);
  }

  UpdateLogo(logo: number, count: number): void {
    this.logo = logo;
    // The count comes from the server, so unlike in UpdateName, a repeated call with the same
    // reply doesn't raise it.
    this.change_logo_count = count;
    g_game.mgr_team_info.UpdateSelfLogo(logo);
    // Sent last, so that listeners find the new logo both here and in the loaded overview.
    g_game.message.Send(EGameEvent.RoleLogoUpdate);
  }

  UpdateJersey(value: number): void {
    this.jersey = value;
    g_game.mgr_team_info.UpdateSelfJersey(value);
    g_game.message.Send(EGameEvent.RoleJerseyUpdate);
  }

  UpdateArenaStyle(value: number): void {
    // Neither an event nor an update of the overview follows, so a view that is already open must
    // ask for the style again.
    this.arenaStyle = value;
  }

  UpdatePropItemCount(itemId: number, count: number): void {
    this._item_counts.set(itemId, count);
  }

  SendRename(
    name: string,
    inviteCode = "",
    done?: () => void,
    onFailure?: FailureHandler<EnumCommandId.Rename>,
  ): void {
    g_game.net.SendHttpEx(
      EnumCommandId.Rename,
      { Name: name, InviteCode: inviteCode },
      ({ Name, Currency }) => {
        // Uses the name in the reply, which is the one the server has stored.
        this.UpdateName(Name);
        g_game.mgr_currency.UpdateCurrency(Currency.Money, Currency.Diamond);
      },
      onFailure,
      done,
    );
  }

  SendChangeCountry(country: number): void {
    g_game.net.SendHttpEx(EnumCommandId.ChangeCountry, { Country: country }, (reply) => {
      this.UpdateCountry(reply.Country, reply.NextCountry);
      // Only the diamonds are taken from this reply, so there is no value to pass for the money.
      g_game.mgr_currency.UpdateCurrency(undefined, reply.Diamond);
    });
  }

  SendChangeLogo(logoId: number): void {
    g_game.net.SendHttpEx(EnumCommandId.ChangeLogo, { IconId: logoId }, (reply) => {
      this.UpdateLogo(reply.IconId, reply.ChangeTeamLogoCount);
      g_game.mgr_currency.UpdateCurrency(undefined, reply.Diamond);
    });
  }

  SendChangeJersey(value: number): void {
    // Goes through the general request for supporter settings, where Type tells the server which
    // setting the value is for. No currency is updated, in contrast to a change of logo or
    // country.
    g_game.net.SendHttpEx(
      EnumCommandId.SupporterSettings,
      { Type: SupporterSettingsType.Jersey, Value: value, PlayerId: "0" },
      (reply) => this.UpdateJersey(reply.Value),
    );
  }

  SendQueryInviterLastLogin(done: ResponseHandler<EnumCommandId.QueryInviterLastLogin>): void {
    g_game.net.SendHttpEx(EnumCommandId.QueryInviterLastLogin, {}, done);
  }

  SendModifyInviter(code: string, done: ResponseHandler<EnumCommandId.ModifyInviter>): void {
    // A failure ends in a message box here and doesn't reach `done`, so the caller can't use
    // `done` to clean up after one.
    g_game.net.SendHttpEx(EnumCommandId.ModifyInviter, { NewInviteCode: code }, done, (failure) =>
      Application.MessageBoxOk("", inviterFailureText(failure)),
    );
  }

  /** Redeems a gift code. */
  SendGetReward(code: string): void {
    // The outcome isn't returned to the caller: a success goes to applyGiftCodeReward, a failure
    // to the listeners of the event, with its code.
    g_game.net.SendHttpEx(EnumCommandId.GetReward, { Code: code }, applyGiftCodeReward, (failure) =>
      g_game.message.Send(EGameEvent.ActivationCodeGetRewardFail, failure),
    );
  }

  /** Has the server keep the device's storage as one string. The user isn't told of failures. */
  SaveString(data: string, done: (saved: boolean) => void): void {
    g_game.net.SendHttpExNoMask(
      EnumCommandId.H5SaveString,
      { Data: data },
      () => done(true),
      () => done(false),
    );
  }

  /** `done` gets undefined if the load fails, since an empty string would mean an empty storage. */
  LoadString(done: (data: string | undefined) => void): void {
    g_game.net.SendHttpEx(
      EnumCommandId.H5LoadString,
      {},
      (reply) => done(reply.Data),
      () => done(undefined),
    );
  }
}

/**
 * Two codes have texts of their own in this context; the others get the general text for their
 * code.
 */
function inviterFailureText(code: number): string {
  if (code === INVITER_CANNOT_CHANGE) return TR("Friends_invitation_change_error", "-");
  if (code === INVITER_UNKNOWN) return TR("error_code_4101");
  return g_game.tools.GetErrorDecByCode(code);
}
