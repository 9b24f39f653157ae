import { Application } from "../../../game/Application";
import { g_game } from "../../../game/globals";
import { type ProtoPlayer, ProtoRoster, type RookieForSign } from "../../../proto/msgprotoclass_qz";
import { sumOf } from "../../../utils/numbers";
import { EPlayerAttr, EPlayerRosterType } from "../../QGameEnum";
import { MAX_ATTR_CALC_PLAYER_NUM } from "../players/attributes";
import { type CPlayerData, readPlayer } from "../players/CPlayerData";
import { CRosterData } from "./CRosterData";
import { CRosterDataEdit } from "./CRosterDataEdit";
import { LineupEdit } from "./LineupEdit";
import { MATCH_MINUTES, NO_PLAYER } from "./lineup";

const NOT_OWN_PLAYER = 6901;
const TRANSFER_RULES = 1;

export interface ShownPlayer {
  player_data: CPlayerData;
  roster_type: EPlayerRosterType;
}

/**
 * A lineup in two copies: the saved one, and the one being edited. While they differ, there are
 * unsaved changes, which a reload keeps. `MgrRoster` syncs both copies with the server.
 */
export class ClubRoster {
  protected readonly _rosterData = new CRosterData();
  protected readonly _edit_roster = new CRosterDataEdit();
  protected _arr_rookie_for_sign: RookieForSign[] = [];

  /** `squad` holds the club's players by id. All its lineups share it. */
  constructor(readonly squad = new Map<string, CPlayerData>()) {}

  /** Updates known players in place, so that every reference to their records sees the change. */
  HandleUpdateProtoPlayers(players: readonly ProtoPlayer[]): void {
    const current = players.map((msg) => readPlayer(msg, this.FindPlayerData(msg.PlayerId)));
    this.squad.clear();
    for (const player of current) this.AddNewPlayer(player);
  }

  /**
   * Applies a loaded lineup, but keeps unsaved changes in the edited copy. Without `isSaved`, the
   * lineup itself counts as an unsaved change.
   */
  HandleUpdateTeamRoster(roster: ProtoRoster, isSaved = true): void {
    if (!this.IsEdited()) this._edit_roster.InitFromMsg(roster);
    if (isSaved) this._rosterData.InitFromMsg(roster);
  }

  AddNewPlayer(player: CPlayerData | undefined): void {
    if (player) this.squad.set(player.playerId, player);
  }

  // The rosters

  GetRosterData(): CRosterData {
    return this._rosterData;
  }

  GetEditRosterData(): CRosterDataEdit {
    return this._edit_roster;
  }

  IsEdited(): boolean {
    return !this._edit_roster.IsEqual(this._rosterData);
  }

  /**
   * Removes players who may not stay from both copies, so that this alone is no change to save. Then,
   * as far as possible, fills up the edited copy: the starting five, and the roster to its smallest
   * size. Returns whether anybody was removed.
   */
  Repair(mayStay: (player: CPlayerData | undefined) => boolean = isStaying): boolean {
    const find = (id: string) => {
      const player = this.FindPlayerData(id);
      return mayStay(player) ? player : undefined;
    };
    this._rosterData.RemovePlayers((id) => !find(id));
    const hasLeft = this._edit_roster.RemovePlayers((id) => !find(id));
    const outside = this.GetEditRosterUnderPlayerIdArr();
    new LineupEdit(this._edit_roster, { find, outside, reserveLimit: 0 }).FillUp();
    return hasLeft;
  }

  /** The edited roster, as it would be sent. */
  GetNewProtoRoster(): ProtoRoster {
    return this._edit_roster.FillMsg(new ProtoRoster());
  }

  /** Whether a substitute in the edited roster would have to play more than a whole match. */
  CheckBenchPlayerTime(): boolean {
    const { arrBenchPlayerId, arrStaminaPer } = this._edit_roster;
    const minutes = new Map<string, number>();
    for (const [slot, id] of arrBenchPlayerId.entries()) {
      if (id === NO_PLAYER) continue;
      minutes.set(id, (minutes.get(id) ?? 0) + MATCH_MINUTES - arrStaminaPer[slot]);
    }
    return [...minutes.values()].some((total) => total > MATCH_MINUTES);
  }

  // The players

  FindPlayerData(id: string | undefined): CPlayerData | undefined {
    return id === undefined ? undefined : this.squad.get(id);
  }

  /** Whether the club has this player. If not, shows a message. */
  CheckIsSelfPlayer(id: string): boolean {
    if (this.squad.has(id)) return true;
    Application.MessageBoxOk("", g_game.tools.GetErrorDecByCode(NOT_OWN_PLAYER));
    return false;
  }

  GetAllPlayerMap(): ReadonlyMap<string, CPlayerData> {
    return this.squad;
  }

  GetArrayPlayerId(): string[] {
    return [...this.squad.keys()];
  }

  GetAllPlayerList(): CPlayerData[] {
    return [...this.squad.values()];
  }

  GetPlayerDataArrByIds(ids: readonly string[]): CPlayerData[] {
    return ids.flatMap((id) => this.FindPlayerData(id) ?? []);
  }

  /**
   * The squad from the starters down, each under his most important role. Players on sale are left
   * out unless they are in the roster.
   */
  GetShowPlayerList(): ShownPlayer[] {
    const lineup = this._edit_roster;
    const roles: [EPlayerRosterType, string[]][] = [
      [EPlayerRosterType.Starting, lineup.arrStartPlayerId],
      [EPlayerRosterType.Bench, lineup.arrBenchPlayerId],
      [EPlayerRosterType.Reserve, lineup.arrAllPlayerId],
      [EPlayerRosterType.DNP, this._IdsNotOnSale()],
    ];
    const shown = new Map<CPlayerData, ShownPlayer>();
    for (const [roster_type, ids] of roles) {
      for (const player_data of this.GetPlayerDataArrByIds(ids)) {
        if (!shown.has(player_data)) shown.set(player_data, { player_data, roster_type });
      }
    }
    return [...shown.values()];
  }

  GetShowPlayerIdList(): string[] {
    return this.GetShowPlayerList().map(({ player_data }) => player_data.playerId);
  }

  /** The players outside the saved roster. */
  GetRosterUnderPlayerIdArr(): string[] {
    return this.GetArrayPlayerId().filter((id) => !this._rosterData.arrAllPlayerId.includes(id));
  }

  /** The players outside the edited roster who aren't on sale. */
  GetEditRosterUnderPlayerIdArr(): string[] {
    return this._IdsNotOnSale().filter((id) => !this._edit_roster.arrAllPlayerId.includes(id));
  }

  /** The least important player, by his role in the lineup. */
  GetLastPlayerInRoster(): CPlayerData | undefined {
    const { arrStartPlayerId, arrBenchPlayerId, arrSubsPlayerId } = this._rosterData;
    const outside = this.GetRosterUnderPlayerIdArr();
    const byRole = [...arrStartPlayerId, ...arrBenchPlayerId, ...arrSubsPlayerId, ...outside];
    return this.GetPlayerDataArrByIds(byRole).at(-1);
  }

  /** Whether a player may be released. The roster must keep its minimum size. */
  GetIsEnableFireById(id: string | undefined): boolean {
    if (id === undefined) return false;
    const limit = g_game.zdb.transfers.GetData(TRANSFER_RULES)?.PlayerLimit ?? 0;
    const { arrAllPlayerId } = this._rosterData;
    return arrAllPlayerId.length > limit || !arrAllPlayerId.includes(id);
  }

  GetTeamOverall(): number {
    return this.GetPlayerArrOverall(this.GetAllPlayerList());
  }

  GetEditRosterStartPlayerOverall(): number {
    return this.GetPlayerArrOverall(this.GetPlayerDataArrByIds(this._edit_roster.arrStartPlayerId));
  }

  /** The mean rating of the best eight, in points cut to three decimals; 0 for nobody. */
  GetPlayerArrOverall(players: readonly CPlayerData[]): number {
    const best = players
      .map((player) => player.playerAttr[EPlayerAttr.Overall] ?? 0)
      .sort((a, b) => b - a)
      .slice(0, MAX_ATTR_CALC_PLAYER_NUM);
    if (best.length === 0) return 0;
    const hundredths = sumOf(best) / best.length;
    return Math.floor(hundredths * 10) / 1000;
  }

  private _IdsNotOnSale(): string[] {
    return this.GetAllPlayerList()
      .filter((player) => player.playerInSell !== 1)
      .map((player) => player.playerId);
  }

  // Rookies awaiting signing

  GetRookieForSignList(): RookieForSign[] {
    return this._arr_rookie_for_sign;
  }

  GetRookieById(id: string | undefined): RookieForSign | undefined {
    return this._arr_rookie_for_sign.find((rookie) => rookie.ProtoPlayer.PlayerId === id);
  }

  GetPlayerInRookieForSignById(id: string): RookieForSign | undefined {
    return this.GetRookieById(id);
  }

  AddPlayerInRookieForSign(rookie: RookieForSign): void {
    if (!this.GetRookieById(rookie.ProtoPlayer.PlayerId)) this._arr_rookie_for_sign.push(rookie);
  }

  RemovePlayerInRookieForSignById(id: string | undefined): void {
    const rookie = this.GetRookieById(id);
    if (rookie) this._arr_rookie_for_sign.splice(this._arr_rookie_for_sign.indexOf(rookie), 1);
  }

  /** Makes a listed rookie a player of the club, with his jersey number. */
  UpdateRosterForRookieSign(id: string, number: number): void {
    const rookie = this.GetRookieById(id);
    if (!rookie) return;
    rookie.ProtoPlayer.Number = number;
    this.AddNewPlayer(readPlayer(rookie.ProtoPlayer));
    this.RemovePlayerInRookieForSignById(id);
  }
}

/** A player may stay in the lineup, even if injured, while he is in the club and not on sale. */
function isStaying(player: CPlayerData | undefined): boolean {
  return player !== undefined && !player.IsInSell();
}
