import { clock } from "../../../engine";
import { Application } from "../../../game/Application";
import { E3rdPlatformType } from "../../../game/GameEnum";
import { g_game, TR } from "../../../game/globals";
import { type ServiceData, type ServiceState, textOf } from "../../../net/serviceReply";
import { STORAGE_KEY_PREFIX } from "../../../storage/Store";
import { EGameEvent } from "../../QGameEvent";
import type { PlatformIdentity } from "../../vendors/signIn/C3rdLoginProxy";
import { accountIn, type OwnAccount, restartAs } from "./restartAs";

const ALREADY_BOUND = 13;
const ACCOUNT_HAS_NO_CLUB = 22;
/** An OK that comes sooner may have been meant for the home screen, so the question comes again. */
const LEAST_THOUGHT_MS = 1000;
/**
 * Storage keys with this prefix mark the identities for which this device has opened a new account.
 */
const SETTLED = `${STORAGE_KEY_PREFIX}settled_identity`;

const PLATFORM_NAMES = new Map([
  [E3rdPlatformType.FACEBOOK, "Facebook"],
  [E3rdPlatformType.GAME_CENTER, "GameCenter"],
  [E3rdPlatformType.GOOGLE_PLAY, "GooglePlay"],
]);

interface Attempt {
  identity: PlatformIdentity;
  /** Whether the user has started the binding himself. */
  isAsked: boolean;
  mask: number | undefined;
  done(ok: boolean): void;
}

/** Binds an identity to the account, or offers to switch to the account that has it already. */
export class CBindAccountFramework {
  private _is_login = false;

  static GetPlatformTypeName(ptype: E3rdPlatformType): string {
    if (ptype === E3rdPlatformType.WECHAT) return TR("wechat_name");
    return PLATFORM_NAMES.get(ptype) ?? "Unknown";
  }

  /** Whether the latest binding in this run succeeded, and `Unlogin` hasn't been called since. */
  get IsLogin(): boolean {
    return this._is_login;
  }

  Unlogin(): void {
    this._is_login = false;
  }

  /** Blocks the screen only if the user has started the binding himself. */
  StartBind(identity: PlatformIdentity, done: (ok: boolean) => void, isAsked: boolean): void {
    const { bind_mgr } = g_game.net;
    const mask = isAsked ? g_game.waitting_mask.OpenMask("StartBind") : undefined;
    const attempt = { identity, done, isAsked, mask };
    bind_mgr.BindUser(identity, g_game.mgr_role_info.role_id, (_, error) => {
      if (!error) this._Finish(attempt, true);
      else if (error.code !== ALREADY_BOUND) this._Fail(attempt, "Login_failed_2");
      else if (!identity.pid) this._Fail(attempt, "Login_failed_1");
      else bind_mgr.QueryBindInfo(identity, (...reply) => this._OnOwnerKnown(attempt, ...reply));
    });
  }

  private _OnOwnerKnown(attempt: Attempt, owner: ServiceData, error?: ServiceState): void {
    const userid = textOf(owner.userid);
    if (error?.code === ACCOUNT_HAS_NO_CLUB) this._OfferNewClub(attempt, userid);
    else if (error) this._Fail(attempt, "Login_failed_1");
    else if (userid === g_game.net.zvuid) this._Finish(attempt, true);
    else this._OfferSwitch(attempt, userid, textOf(owner.roleid) || "0");
  }

  /**
   * The identity belongs to an account without a club. Offers to switch to that account, or to a
   * new one if the platform center does not name it. If this device has already opened a new
   * account for the identity, asks only if the user started the binding himself.
   */
  private _OfferNewClub(attempt: Attempt, userid: string): void {
    const { storage_proxy, waitting_mask } = g_game;
    const settledKey = settledKeyOf(attempt);
    if (!attempt.isAsked && storage_proxy.GetRawItem(settledKey)) {
      this._Finish(attempt, false);
      return;
    }
    const openAccount = () => {
      storage_proxy.SetRawItem(settledKey, "1");
      this._RestartAs(attempt, { name: "", pw: "" });
    };
    waitting_mask.CloseMask(attempt.mask);
    const shownAt = clock.awake;
    Application.MessageBoxOkCancel(
      TR("Loding_account_change_title"),
      TR("no_team_message"),
      undefined,
      undefined,
      () => {
        if (clock.awake - shownAt < LEAST_THOUGHT_MS) this._OfferNewClub(attempt, userid);
        else if (userid) this._Switch(attempt, userid);
        else openAccount();
      },
      () => this._Fail(attempt),
    );
  }

  private _OfferSwitch(attempt: Attempt, userid: string, clubId: string): void {
    g_game.net.bind_mgr.QueryRoleInfo(clubId, (club) => {
      if (!club) return this._Fail(attempt, "Login_failed_3");
      g_game.waitting_mask.CloseMask(attempt.mask);
      g_game.message.Send(
        EGameEvent.SwitchUserOpen,
        club,
        attempt.identity.ptype,
        () => this._Switch(attempt, userid),
        () => this._Fail(attempt),
      );
    });
  }

  private _Switch(attempt: Attempt, userid: string): void {
    g_game.net.bind_mgr.QueryZvPW(userid, attempt.identity, (reply, error) => {
      g_game.message.Send(EGameEvent.SwitchUserClose);
      const account = error ? undefined : accountIn(reply);
      if (account) this._RestartAs(attempt, account);
      else this._FailWith(attempt, TR("problem_switch_account"));
    });
  }

  private _RestartAs(attempt: Attempt, account: OwnAccount): void {
    restartAs(account, () => {
      // The switch has failed. Deletes the identity's mark, so that the game may offer a new club
      // again without being asked.
      g_game.storage_proxy.SetRawItem(settledKeyOf(attempt), undefined);
      this._FailWith(attempt, TR("problem_switch_account"));
    });
  }

  private _Fail(attempt: Attempt, reasonKey?: string): void {
    const outcome = TR("Loding_account_disconnect_tip1", platformOf(attempt));
    this._FailWith(attempt, reasonKey ? `${TR(reasonKey)}\n${outcome}` : outcome);
  }

  private _FailWith(attempt: Attempt, text: string): void {
    Application.MessageBoxOk(TR("Loding_account_disconnect_title", platformOf(attempt)), text);
    this._Finish(attempt, false);
  }

  private _Finish({ mask, done }: Attempt, ok: boolean): void {
    g_game.waitting_mask.CloseMask(mask);
    this._is_login = ok;
    done(ok);
  }
}

function settledKeyOf({ identity }: Attempt): string {
  return `${SETTLED} ${identity.ptype} ${identity.pid}`;
}

function platformOf({ identity }: Attempt): string {
  return CBindAccountFramework.GetPlatformTypeName(identity.ptype);
}
