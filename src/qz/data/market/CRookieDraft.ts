import { g_game } from "../../../game/globals";
import type { DraftInfo } from "../../../proto/msgprotoclass_qz";
import { ETransferMarketSortType as Sort } from "../../QGameEnum";
import { CMarketPlayerInfo } from "./CMarketPlayerInfo";
import { FilterTable, PLAYER_RULES } from "./listRules";

/** The prospects of the coming draft. */
export class CRookieDraft {
  private _draft_info?: DraftInfo;
  private _map_player_draft = new Map<string, CMarketPlayerInfo>();

  /** Called at every full sync of the market. */
  UpdateDraftInfo(info: DraftInfo): void {
    this._draft_info = info;
    this._RefreshDraftPlayerList();
  }

  /** Scouted prospects come first. Of the others only the height is known, and can be sorted by. */
  ListDraftPlayers(sort = Sort.Scouted, mask?: number): CMarketPlayerInfo[] {
    const prospects = FilterTable(
      this._map_player_draft.values(),
      PLAYER_RULES.GetFilterFunc(mask),
    );
    const compare = PLAYER_RULES.GetSortFunc(sort);
    if (!compare) return prospects;
    const isByHeight = sort === Sort.HeightUp || sort === Sort.HeightDown;
    return prospects.sort((a, b) => {
      if (a.scouted !== b.scouted) return a.scouted ? -1 : 1;
      return a.scouted || isByHeight ? compare(a, b) : a.finishTime - b.finishTime;
    });
  }

  private _RefreshDraftPlayerList(): void {
    if (!this._draft_info) return;
    const known = this._map_player_draft;
    this._map_player_draft = new Map();
    const entryOf = (id: string) => {
      const entry = this._map_player_draft.get(id) ?? known.get(id) ?? new CMarketPlayerInfo();
      this._map_player_draft.set(id, entry);
      return entry;
    };
    for (const [place, rookie] of this._draft_info.RookieArray.entries()) {
      const entry = entryOf(rookie.Id);
      entry.UpdateFromDraftRookie(rookie);
      entry.nameMask = `${g_game.is_cn_strict ? "选手" : "PLAYER"}${place + 1}`;
      entry.finishTime = place;
    }
    for (const report of this._draft_info.ProbeResultArray) {
      entryOf(report.Id).UpdateFromDraftRookieResult(report);
    }
  }
}
