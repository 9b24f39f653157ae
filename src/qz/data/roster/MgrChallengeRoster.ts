import { localStore } from "../../../engine";
import { g_game } from "../../../game/globals";
import { ProtoRoster } from "../../../proto/msgprotoclass_qz";
import { parseJsonObject } from "../../../utils/common_func";
import type { ChallengeBattle } from "../chapters/ChallengeBattle";
import { CheckRosterIsUsable } from "./CheckRosterIsUsable";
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
  private readonly _version = 1;

  /** `chapter_id` is the stage that the lineup is set for. */
  constructor(public chapter_id = 0) {
    super();
    this._InitLocalSaveChallengeRoster();
  }

  private get _save_str(): string {
    return `challenge_roster_${g_game.mgr_role_info.role_id}`;
  }

  GetChallenge(): ChallengeBattle | undefined {
    return g_game.mgr_chapter.FindChallengeBattle(this.chapter_id);
  }

  OnChangeChapter(): void {
    forgetOpponents(this._edit_roster);
  }

  override SendSynGetRoster(done?: () => void): void {
    done?.();
  }

  protected override _HandleSaveRoster(done?: () => void): void {
    const { _version: version, chapter_id, _edit_roster: roster } = this;
    const stored: StoredRoster = { version, chapter_id, roster };
    localStore.set(this._save_str, JSON.stringify(stored));
    this._rosterData.UpdateByRosterData(roster);
    done?.();
  }

  /** Whatever differs from what is stored is left unsaved, so that the next save writes it. */
  private _InitLocalSaveChallengeRoster(): void {
    const parsed = parseJsonObject(localStore.get(this._save_str));
    const stored = this._CheckLocalData(parsed) ? parsed : undefined;
    const roster = stored && this._Restore(stored);
    if (roster) CheckRosterIsUsable(roster);
    else localStore.remove(this._save_str);
    const isSaved = roster && stored.chapter_id === this.chapter_id;
    this.UpdateRosterData(g_game.mgr_roster.GetAssemblingRosterResp(roster), !isSaved);
  }

  private _CheckLocalData(stored: Partial<StoredRoster> | undefined): stored is StoredRoster {
    return stored?.version === this._version;
  }

  /** Undefined when the stored roster is damaged. */
  private _Restore(stored: StoredRoster): ProtoRoster | undefined {
    try {
      const roster = new CRosterData();
      roster.UpdateByRosterData(stored.roster);
      if (stored.chapter_id !== this.chapter_id) {
        if (roster.arrKeyDefence.length < KEY_DEFENCE_GROUPS) return undefined;
        forgetOpponents(roster);
      }
      const msg = roster.FillMsg(new ProtoRoster());
      msg.checkType();
      return msg;
    } catch {
      return undefined;
    }
  }
}

/** The key players were another stage's; the own defenders stay. */
function forgetOpponents(roster: CRosterData): void {
  for (const group of roster.arrKeyDefence.slice(0, KEY_DEFENCE_GROUPS)) group.InitKeyPlayerArray();
}
