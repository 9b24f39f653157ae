import { Application } from "../../../game/Application";
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game, TR } from "../../../game/globals";
import type { CommandId, RequestInput, ResponseOf } from "../../../proto/commands";
import { valuesOf } from "../../../proto/message";
import { EnumCommandId } from "../../../proto/msgCommandId";
import {
  Contact,
  type MyUnionApplicant,
  type S2COpenUnionResp,
  type S2CUnionApplicantResp,
  type S2CUserLoginResp,
  type Union as UnionRecord,
} from "../../../proto/msgprotoclass_qz";
import type { FailureHandler } from "../../net/QNetTransport";
import type { EUnionLimitType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { ELogoType, type LogoPart } from "../club/MgrTeamLogo";
import { EUnionError } from "./EUnionError";
import { nameWithoutTag } from "./nameTag";
import { NO_UNION, Union } from "./Union";
import type { UnionMember } from "./UnionMember";

/** The ranking of unions, as the event `RankRefresh` numbers it. */
const UNION_RANKING = 3;

/**
 * These close the union's screens from the bottom of the stack up, so that none uncovers another.
 * One exception is harmless: closing the form that changes the union uncovers the detail window,
 * which closes next.
 */
const CLOSE_EVENTS = [
  EGameEvent.UnionListClose,
  EGameEvent.UnionCreatClose,
  EGameEvent.UnionDetailClose,
  EGameEvent.UnionSearchClose,
  EGameEvent.UnionChangeLogoClose,
  EGameEvent.UnionMessageBoardClose,
  EGameEvent.UnionChangeAppointClose,
  EGameEvent.UnionApplicantListClose,
] as const;

/** Called only after a success. */
type Done = () => void;

/** What the founder chooses. All but the short name can be changed later. */
export interface UnionSettings {
  name: string;
  shortName: string;
  logo: number;
  limitType: EUnionLimitType;
  limitParam: number;
}

interface Handlers<C extends CommandId> {
  onSuccess?(reply: ResponseOf<C>): void;
  /** Runs before the user is told of the failure. */
  onFailure?(code: number): void;
  done?: Done;
  /** Set for a request that no tap has caused. */
  noMask?: "noMask";
}

/** The club's union, the unions that it could join, and the requests about either. */
export class MgrUnion implements DataManager<EnumCommandId.GetUnionDetail> {
  private _union = new Union();
  private unionList: Union[] = [];
  private appliedUnionId = new Set<string>();

  get has_joined_union(): boolean {
    return this.self_union_id !== NO_UNION;
  }

  get self_union_id(): string {
    return this._union.unionId;
  }

  /** The club's union; undefined if there is none, or while only its id is known. */
  get self_union(): Union | undefined {
    return this.has_joined_union && this._union.init ? this._union : undefined;
  }

  get self_union_member(): UnionMember | undefined {
    const { role_id } = g_game.mgr_role_info;
    return this.self_union?.membersList.find(({ teamId }) => teamId === role_id);
  }

  get is_full_starffed_in_self_union(): boolean {
    return this._union.is_full_starffed;
  }

  InitFromMessage(reply: S2CUserLoginResp): void {
    this._union.Update(reply.Union);
  }

  ReqData(): DataRequest<EnumCommandId.GetUnionDetail> | undefined {
    if (!this.has_joined_union) return undefined;
    return { sendCmd: EnumCommandId.GetUnionDetail, sendMsg: this._own };
  }

  /** A reply without a union means that the club has been removed from its own. */
  UpdateFromMessage(reply: S2COpenUnionResp): void {
    if (reply.Union.UnionId === NO_UNION) {
      this.SelfKickOutUnion();
      return;
    }
    this._Enter(reply.Union);
    g_game.message.Send(EGameEvent.UnionApplicantListRefresh);
    g_game.message.Send(EGameEvent.UnionDetailRefresh);
  }

  UpdateApplicantId(ids: readonly MyUnionApplicant[]): void {
    this.appliedUnionId = new Set(valuesOf(ids));
  }

  UnionIsApplied(unionId: string): boolean {
    return this.appliedUnionId.has(unionId);
  }

  /** Whether there are applications that the club may approve. */
  HasUnprocessedApplicationsInSelfUnion(): boolean {
    const mayApprove = this.self_union_member?.HasApprovePermission ?? false;
    return mayApprove && !this._union.is_full_starffed && this._union.has_unprocessed_applications;
  }

  /** In the server's order. */
  GetSortUnionList(): Union[] {
    return this.unionList.filter((union) => union.isShow);
  }

  GetUnionLogo(): number {
    return this.self_union?.unionLogo ?? 0;
  }

  /** The emblems or frames for a union's logo. Each table row has one emblem and one frame. */
  GetArrayUnionLogoByType(type: ELogoType): LogoPart[] {
    const kind = type === ELogoType.Head ? "UnionLogoPart" : "UnionFramePart";
    return g_game.zdb.unionLogo.rows
      .map((row) => ({
        id: row.Id,
        path1: row[`${kind}0`],
        path2: row[`${kind}1`],
        path3: row[`${kind}2`],
      }))
      .sort((a, b) => a.id - b.id);
  }

  /** Fetches and opens the club's union or, without one, the list of unions. */
  OpenOwnUnion(): void {
    if (this.has_joined_union)
      this.SendGetUnionDetail(() => {
        if (this.has_joined_union) g_game.message.Send(EGameEvent.UnionDetailOpen);
        else this.OpenOwnUnion();
      });
    else this.SendGetUnionList(() => g_game.message.Send(EGameEvent.UnionListOpen));
  }

  /** Closes the union's screens and forgets the union, once the club has been removed from it. */
  SelfKickOutUnion(): void {
    for (const event of CLOSE_EVENTS) g_game.message.Send(event);
    const { mgr_role_info } = g_game;
    const name = nameWithoutTag(mgr_role_info.roleName, this.self_union?.nickName);
    this._union = new Union();
    mgr_role_info.UpdateUnionName(name);
  }

  // Finding a union

  SendGetUnionList(done?: Done, noMask?: "noMask"): void {
    if (this.has_joined_union) {
      g_game.message.Send(EGameEvent.UnionListClose);
      return;
    }
    const request = { TeamId: g_game.mgr_role_info.role_id };
    this.SendRequest(EnumCommandId.GetUnionList, request, {
      onSuccess: (reply) => {
        this.unionList = reply.UnionOverviewArray.map(Union.FromOverview);
        this.UpdateApplicantId(reply.MyUnionApplicantArray);
        g_game.message.Send(EGameEvent.UnionListRefresh);
      },
      onFailure: (code) => {
        if (code !== EUnionError.ListWhileMember) return;
        g_game.message.Send(EGameEvent.UnionListClose);
        g_game.message.Send(EGameEvent.UnionCreatClose);
      },
      done,
      noMask,
    });
  }

  SendSearchUnion(name: string, done?: Done): void {
    const request = { UnionName: name };
    this.SendRequest(EnumCommandId.SearchUnion, request, {
      onSuccess: ({ UnionOverviewArray }) =>
        g_game.message.Send(
          EGameEvent.UnionSearchRefresh,
          UnionOverviewArray.map(Union.FromOverview),
        ),
      done,
    });
  }

  // Joining and leaving

  SendCreateUnion(settings: UnionSettings, done?: Done): void {
    if (this.has_joined_union) {
      g_game.message.Send(EGameEvent.UnionCreatClose);
      return;
    }
    const request = { ...changeableFields(settings), ShortName: settings.shortName };
    this.SendRequest(EnumCommandId.CreateUnion, request, {
      onSuccess: (reply) => {
        this._Enter(reply.Union);
        g_game.mgr_currency.UpdateCurrency(undefined, reply.Diamond);
      },
      onFailure: (code) => {
        if (code === EUnionError.CreateWhileMember) g_game.message.Send(EGameEvent.UnionCreatClose);
      },
      done,
    });
  }

  SendApplicantJoinUnion(unionId: string, done?: Done): void {
    const request = { UnionId: unionId };
    this.SendRequest(EnumCommandId.ApplicantJoinUnion, request, {
      onSuccess: (reply) => this._OnApplied(reply),
      onFailure: (code) => {
        if (code === EUnionError.JoinWhileMember) g_game.message.Send(EGameEvent.UnionCreatClose);
        else this.SendGetUnionList(undefined, "noMask");
      },
      done,
    });
  }

  SendAcceptUnionInvitation(unionId: string, done?: Done): void {
    if (this.has_joined_union) return;
    const request = { UnionId: unionId };
    this.SendRequest(EnumCommandId.AcceptUnionInvitation, request, {
      onSuccess: (reply) => {
        this._Enter(reply.Union);
        g_game.message.Send(EGameEvent.UnionDetailOpen);
      },
      done,
    });
  }

  /** Leaves the union. Even a reply without an error code can be a refusal. */
  SendQuitUnion(done?: Done): void {
    this.SendRequest(EnumCommandId.QuitUnion, this._own, {
      onSuccess: ({ IsSuccess, Name }) => {
        if (IsSuccess !== 1) {
          Application.MessageBoxOk("Oops!", TR("union_quit_failed"));
          return;
        }
        this._union = new Union();
        g_game.mgr_role_info.UpdateUnionName(Name);
        g_game.message.Send(EGameEvent.RankRefresh, UNION_RANKING);
        done?.();
      },
    });
  }

  /**
   * Loads the club's union after the mail of its admission. A union that is already known takes
   * precedence, as the mail may be outdated.
   */
  OnAdmitted(unionId: string): void {
    if (!this.has_joined_union) this._union.unionId = unionId;
    this.SendGetUnionDetail(() => this._EndSearch(), "noMask");
  }

  /** A late mail must not remove the club from the union that it has joined since. */
  OnRemoved(unionId = NO_UNION): void {
    if ([NO_UNION, this.self_union_id].includes(unionId)) this.SelfKickOutUnion();
  }

  // Running the club's union

  SendGetUnionDetail(done?: Done, noMask?: "noMask"): void {
    this.SendRequest(EnumCommandId.GetUnionDetail, this._own, {
      onSuccess: (reply) => this.UpdateFromMessage(reply),
      onFailure: (code) => {
        if (code === EUnionError.NoLongerMember) this.SelfKickOutUnion();
      },
      done,
      noMask,
    });
  }

  SendModifyUnion(settings: UnionSettings, done?: Done): void {
    if (!this.has_joined_union) {
      g_game.message.Send(EGameEvent.UnionCreatClose);
      return;
    }
    const request = { ...this._own, ...changeableFields(settings) };
    this.SendRequest(EnumCommandId.ModifyUnion, request, {
      onSuccess: (reply) => {
        this._union.Update(reply.Union);
        g_game.mgr_currency.UpdateCurrency(undefined, reply.Diamond);
      },
      done,
    });
  }

  SendUnionApprove(teamId: string, done?: Done): void {
    this.SendUnionApproverOrReject(teamId, true, done);
  }

  SendUnionReject(teamId: string, done?: Done): void {
    this.SendUnionApproverOrReject(teamId, false, done);
  }

  SendUnionApproverOrReject(teamId: string, approve: boolean, done?: Done): void {
    const request = { ...this._own, TeamId: teamId, Approve: Number(approve) };
    this.SendRequest(EnumCommandId.UnionApproveOrReject, request, {
      onSuccess: (reply) => {
        this._union.Update(reply.Union);
        g_game.message.Send(EGameEvent.UnionApplicantListRefresh);
        g_game.message.Send(EGameEvent.UnionDetailRefresh);
      },
      onFailure: (code) => {
        const { ApplicationWithdrawn, ApplicantJoinedOther } = EUnionError;
        if (code === ApplicationWithdrawn || code === ApplicantJoinedOther)
          this.SendGetUnionDetail(undefined, "noMask");
      },
      done,
    });
  }

  SendKickOutFromUnion(teamId: string, done?: Done): void {
    const request = { ...this._own, TeamId: teamId };
    this.SendRequest(EnumCommandId.KickOutFromUnion, request, {
      onSuccess: (reply) => {
        this._union.Update(reply.Union);
        g_game.message.Send(EGameEvent.UnionDetailRefresh);
      },
      // The member may have left.
      onFailure: () => this.SendGetUnionDetail(undefined, "noMask"),
      done,
    });
  }

  SendModifyUnionRole(teamId: string, position: number, done?: Done): void {
    if (!this.has_joined_union) return;
    const request = { ...this._own, TeamId: teamId, Role: position };
    this.SendRequest(EnumCommandId.ModifyUnionRole, request, {
      onSuccess: (reply) => {
        this._union.Update(reply.Union);
        g_game.message.Send(EGameEvent.UnionApplicantListRefresh);
      },
      onFailure: () => this.SendGetUnionDetail(undefined, "noMask"),
      done,
    });
  }

  SendUnionInvitation(teamId: string, done?: Done): void {
    if (!this.has_joined_union) return;
    this.SendRequest(EnumCommandId.SendUnionInvitation, { ...this._own, TeamId: teamId }, { done });
  }

  // The board

  SendGetUnionMessageBoard(done?: Done, noMask?: "noMask"): void {
    if (!this.has_joined_union) return;
    this.SendRequest(EnumCommandId.GetUnionMessageBoard, this._own, {
      onSuccess: (reply) => this._union.SetMessages(reply.BarrageArray),
      done,
      noMask,
    });
  }

  SendUnionMessage(text: string, done?: Done): void {
    if (!this.has_joined_union) return;
    const { role_id: TeamId, logo: Icon, roleName: Name, country: Country } = g_game.mgr_role_info;
    const Barrage = {
      Id: "0",
      Sender: { TeamId, Icon, Name, Country },
      Content: text,
      SendTime: "0",
    };
    const request = { ...this._own, Barrage };
    this.SendRequest(EnumCommandId.SendUnionMessage, request, {
      onSuccess: (reply) => {
        // The server's copy has the time, but may lack the sender.
        reply.Barrage.Sender = new Contact(Barrage.Sender);
        this._union.AddMessage(reply.Barrage);
        g_game.message.Send(EGameEvent.UnionMessageBoardRefresh);
      },
      done,
    });
  }

  SendModifyUnionAnnouncement(text: string, done?: Done): void {
    if (!this.has_joined_union) return;
    const request = { ...this._own, Announcement: text };
    this.SendRequest(EnumCommandId.ModifyUnionAnnouncement, request, {
      onSuccess: (reply) => {
        this._union.Update(reply.Union);
        g_game.message.Send(EGameEvent.UnionMessageBoardRefresh);
      },
      done,
    });
  }

  private get _own(): { UnionId: string } {
    return { UnionId: this.self_union_id };
  }

  private SendRequest<C extends CommandId>(
    command: C,
    request: NoInfer<RequestInput<C>>,
    { onSuccess, onFailure, done, noMask }: NoInfer<Handlers<C>>,
  ): void {
    const { net } = g_game;
    const fail: FailureHandler<C> = (code, reply) => {
      onFailure?.(code);
      // The club may have been admitted or removed: a heartbeat brings the mail of it.
      net.ReqHeartJump();
      if (!noMask) net.DefaultErrorFun(reply);
    };
    net.SendHttpExNoMaskIf(noMask, command, request, onSuccess, fail, done);
  }

  /** Applies the union's record, and the name that the union gives the club. */
  private _Enter(record: UnionRecord): void {
    this._union.Update(record);
    const member = this.self_union_member;
    if (member) g_game.mgr_role_info.UpdateUnionName(member.playerName);
  }

  /** Closes the screens for finding or founding a union. */
  private _EndSearch(): void {
    const { message } = g_game;
    message.Send(EGameEvent.UnionListClose);
    message.Send(EGameEvent.UnionCreatClose);
    message.Send(EGameEvent.UnionSearchClose);
    message.Send(EGameEvent.RankRefresh, UNION_RANKING);
  }

  private _OnApplied(reply: S2CUnionApplicantResp): void {
    const { message } = g_game;
    if (reply.Approved === 1) {
      this._Enter(reply.Union);
      this._EndSearch();
    }
    this.UpdateApplicantId(reply.MyUnionApplicantArray);
    message.Send(EGameEvent.UnionListRefresh);
    message.Send(EGameEvent.UnionSearchRefresh);
  }
}

function changeableFields({ name, logo, limitType, limitParam }: UnionSettings) {
  return { Name: name, Logo: logo, LimitType: limitType, LimitParam: limitParam };
}
