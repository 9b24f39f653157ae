import { localStore } from "../../../engine";
import { g_game } from "../../../game/globals";
import { KeyDefence, ProtoRoster } from "../../../proto/msgprotoclass_qz";
import { parseJsonObject } from "../../../utils/common_func";
import { EDefensiveInstensity, ERosterType } from "../../QGameEnum";
import type { ChallengeBattle } from "../chapters/ChallengeBattle";
import { CRosterData, type RosterJSON } from "./CRosterData";
import { MgrRoster } from "./MgrRoster";

const KEY_DEFENCE_GROUPS = 2;

interface StoredRoster {
  version: number;
  chapter_id: number;
  roster: RosterJSON;
}

/** The lineup for chapter challenges. It lives on the device, and is sent with each battle. */
export class MgrChallengeRoster extends MgrRoster {
  override readonly type = ERosterType.ChallengeRoster;
  private readonly _version = 1;
  /** The opposing key players that were chosen for earlier stages, by stage id. */
  private readonly _key_players = new Map<number, string[][]>();

  /** `chapter_id` is the stage that the lineup is set for. */
  constructor(public chapter_id = 0) {
    super(g_game.mgr_roster.squad);
    this._InitLocalSaveChallengeRoster();
  }

  override get match(): undefined {
    return undefined;
  }

  private get _save_str(): string {
    return `challenge_roster_${g_game.mgr_role_info.role_id}`;
  }

  GetChallenge(): ChallengeBattle | undefined {
    return g_game.mgr_chapter.FindChallengeBattle(this.chapter_id);
  }

  /** Changes the stage. Each stage keeps its own key players, while the defenders stay the same. */
  OnChangeChapter(stageId: number): void {
    if (stageId === this.chapter_id) return;
    const groups = this._edit_roster.arrKeyDefence;
    this._key_players.set(
      this.chapter_id,
      groups.map((group) => group.arr_key_player),
    );
    this._edit_roster.ForgetKeyPlayers();
    for (const [index, ids] of this._key_players.get(stageId)?.entries() ?? [])
      groups[index].arr_key_player = ids;
    this.chapter_id = stageId;
  }

  override SendSynGetRoster(done?: () => void): void {
    done?.();
  }

  protected override _CopyToEdit(lineup: ProtoRoster): void {
    adapt(lineup);
    super._CopyToEdit(lineup);
  }

  protected override _HandleSaveRoster(done?: () => void): void {
    const { _version: version, chapter_id, _edit_roster: roster } = this;
    const stored: StoredRoster = { version, chapter_id, roster };
    localStore.set(this._save_str, JSON.stringify(stored));
    this._rosterData.UpdateByRosterData(roster);
    done?.();
  }

  private _InitLocalSaveChallengeRoster(): void {
    const stored = parseJsonObject(localStore.get(this._save_str));
    const restored = this._CheckLocalData(stored) ? this._Restore(stored) : undefined;
    const lineup = restored ?? g_game.mgr_roster.GetRosterData().FillMsg(new ProtoRoster());
    adapt(lineup);
    const isStored = restored !== undefined && stored?.chapter_id === this.chapter_id;
    this.HandleUpdateTeamRoster(lineup, isStored);
  }

  private _CheckLocalData(stored: Partial<StoredRoster> | undefined): stored is StoredRoster {
    return stored?.version === this._version;
  }

  /** The stored roster as a message; undefined if it is damaged. */
  private _Restore(stored: StoredRoster): ProtoRoster | undefined {
    try {
      const roster = new CRosterData();
      roster.UpdateByRosterData(stored.roster);
      if (stored.chapter_id !== this.chapter_id) roster.ForgetKeyPlayers();
      const msg = roster.FillMsg(new ProtoRoster());
      msg.checkType();
      return msg;
    } catch {
      return undefined;
    }
  }
}

/**
 * Sets the normal defensive intensity, which is fixed here: a challenge costs no morale. Also adds
 * the key-defence groups that the server may have left out.
 */
function adapt(lineup: ProtoRoster): void {
  lineup.MoraleLevel = EDefensiveInstensity.Normal;
  const { KeyDefenceArray: groups } = lineup;
  while (groups.length < KEY_DEFENCE_GROUPS) groups.push(new KeyDefence());
}
