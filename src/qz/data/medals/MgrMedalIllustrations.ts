import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type {
  ProtoPlayer,
  S2CPlayerFundamentalLevelUpResp,
  S2CPlayerSkillSelectResp,
} from "../../../proto/msgprotoclass_qz";
import { EColorType } from "../../../utils/EColorType";
import { ConvertUnit } from "../../../utils/numbers";
import type { ColorRGB } from "../../../utils/QColorRGBA";
import type { CZdbHonorskill } from "../../../zdb/rows";
import { EMedalsAscriptionType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { tableColor } from "../../tools/tint";
import { HUNDREDTHS } from "../players/attributes";
import { BASIC_MEDAL_TYPE, CBaiscMedal } from "./CBaiscMedal";
import { CMedal } from "./CMedal";
import { CSAMedal } from "./CSAMedal";
import { GetMedalTypeAndLevelById } from "./medals";

/** What the user is told once the basic medal has gone up. */
export enum EBasicMedalMessage {
  OneClick = 0,
  Unlocked = 1,
  OneLevel = 2,
}

/** Sent in place of a level's id, to make every upgrade that the club can pay for. */
export const ONE_CLICK_UPGRADE = 0;

/** The catalogue of all medals, and the requests that change those of a player. */
export class MgrMedalIllustrations {
  private _is_built = false;
  private readonly _skill_medals = new Map<number, CMedal>();
  private readonly _sa_medals = new Map<number, CSAMedal>();
  private readonly _basic_medal = new CBaiscMedal();
  private readonly _auras = new Map<number, boolean>();

  /** Builds the catalogue from the tables, the first time it is called. */
  InitZDB(): void {
    if (this._is_built) return;
    this._is_built = true;
    const { honorskill, honorskill_fundamental, honorskillspec } = g_game.zdb;
    for (const { InHonorType: type, Id, SkillType } of honorskill.rows) {
      if (this._skill_medals.has(type)) continue;
      this._skill_medals.set(type, new CMedal(type, Id, SkillType));
    }
    for (const { Place, Id } of honorskill_fundamental.rows) {
      if (this._sa_medals.has(Place)) continue;
      this._sa_medals.set(Place, new CSAMedal(Place, Id, EMedalsAscriptionType.SixAttribute));
    }
    for (const row of honorskillspec.rows) this._auras.set(row.SpecialSkillID, row.IsAura === 1);
  }

  GetMedalByMedalType(type: number, ascription?: EMedalsAscriptionType): CMedal | undefined {
    if (ascription === EMedalsAscriptionType.SixAttribute) return this.GetSAMedalBySAType(type);
    const isBasic = ascription === EMedalsAscriptionType.Fundamental || type === BASIC_MEDAL_TYPE;
    return isBasic ? this._basic_medal : this._skill_medals.get(type);
  }

  GetSAMedalBySAType(place: number): CSAMedal | undefined {
    return this._sa_medals.get(place);
  }

  GetBaiscMedal(): CBaiscMedal {
    return this._basic_medal;
  }

  /**
   * The skill medals of a group. If a player or a slot is given, the medals that fit come first.
   * Empty for a player whose details have not been fetched.
   */
  GetMedalsListByType(ascription: number, playerId?: string, slot?: number): CMedal[] {
    const details = g_game.mgr_team_player_team_info;
    if (playerId !== undefined && !details.GetPlayerData(playerId)) return [];
    const slots = playerId === undefined ? [] : details.GetPlayerSkillSlots(playerId);
    const learned = slots.map((id) => GetMedalTypeAndLevelById(id).medal_type);
    const medals = [...this._skill_medals.values()]
      .filter((medal) => medal.GetAscriptionType() === ascription)
      .sort((a, b) => a.GetMedalType() - b.GetMedalType());
    for (const medal of medals) medal.SetLearnedStatusTmp(learned.includes(medal.GetMedalType()));
    if (playerId === undefined && slot === undefined) return medals;
    return medals.sort(
      (a, b) =>
        Number(b.IsCanAbleSlot(slot)) - Number(a.IsCanAbleSlot(slot)) ||
        Number(b.IsCanLearnedByPlayerId(playerId)) - Number(a.IsCanLearnedByPlayerId(playerId)) ||
        Number(b.IsCanLearnedTmp()) - Number(a.IsCanLearnedTmp()),
    );
  }

  GetSingleSkill(id: number): CZdbHonorskill | undefined {
    return g_game.zdb.honorskill.GetData(id);
  }

  IsAuraBySpecialSkillId(id: number): boolean {
    return this._auras.get(id) ?? false;
  }

  /**
   * The color of a medal's level, or white if no level is given. Set `fundamental` for the basic
   * and the six-attribute medals.
   */
  GetMedalColorByLevel(level: number | undefined, fundamental: boolean): ColorRGB {
    if (level === undefined) return EColorType.White;
    const { honorskill_fundamentallevelup, honorskilllevelup } = g_game.zdb;
    const row = fundamental
      ? honorskill_fundamentallevelup.GetData(this._basic_medal.GetIdByLevel(level || 1))
      : honorskilllevelup.GetData(level || 1);
    return tableColor(row?.SkillLevelColor);
  }

  SendPlayerUnlockSlot(PlayerId: string, Slot: number): void {
    g_game.net.SendHttpEx(EnumCommandId.UnlockSlot, { PlayerId, Slot }, (reply) => {
      g_game.mgr_currency.UpdateCurrency(reply.Money, reply.Diamond, reply.SkillMoney);
      this._HandlePlayerMedalInfo(reply.ProtoPlayer);
    });
  }

  /** `SkillId` is the id of the level to learn or to reach, or `EMPTY_SLOT` to forget the medal. */
  SendPlayerMedalSelectAndUpdate(
    PlayerId: string,
    Slot: number,
    SkillId: number,
    learnedOrForgotten?: boolean,
  ): void {
    const request = { PlayerId, Slot, SkillId };
    g_game.net.SendHttpEx(EnumCommandId.SkillUpgradeOrForget, request, (reply) => {
      this._ApplyUpgrade(reply);
      g_game.message.Send(EGameEvent.TeamPlayerMedalCostRefresh, learnedOrForgotten);
    });
  }

  SendBasicMedalUnlock(PlayerId: string): void {
    g_game.net.SendHttpEx(EnumCommandId.BasicMedalUnlock, { PlayerId }, (reply) => {
      announce(EBasicMedalMessage.Unlocked, this._basic_medal.GetStartId());
      g_game.mgr_currency.UpdateCurrency(reply.Money);
      this._HandlePlayerMedalInfo(reply.ProtoPlayer);
    });
  }

  SendBasicMedalUpgrade(PlayerId: string, FundamentalId: number, said: EBasicMedalMessage): void {
    const request = { PlayerId, FundamentalId };
    g_game.net.SendHttpEx(EnumCommandId.FundamentalLevelUp, request, (reply) => {
      const { gold, skill_money } = g_game.mgr_currency;
      this._ApplyUpgrade(reply);
      const spent = [
        gold - g_game.mgr_currency.gold,
        skill_money - g_game.mgr_currency.skill_money,
      ];
      announce(said, FundamentalId, spent);
      g_game.message.Send(EGameEvent.TaskUpgradeHornor);
    });
  }

  SendSixAttributeUpgrade(PlayerId: string, FundamentalSubId: number): void {
    const request = { PlayerId, FundamentalSubId };
    g_game.net.SendHttpEx(EnumCommandId.FundamentalSubLevelUp, request, (reply) => {
      this._ApplyUpgrade(reply);
      g_game.message.Send(EGameEvent.TeamPlayerMedalCostRefresh);
    });
  }

  private _ApplyUpgrade(reply: S2CPlayerSkillSelectResp | S2CPlayerFundamentalLevelUpResp): void {
    g_game.mgr_currency.UpdateCurrency(reply.Money, reply.Diamond, reply.SkillMoney);
    g_game.mgr_material_list.InitFromMessage(reply.HaveMaterialList);
    this._HandlePlayerMedalInfo(reply.ProtoPlayer);
  }

  private _HandlePlayerMedalInfo(player: ProtoPlayer): void {
    g_game.mgr_roster.UpdatePlayerRecords(player);
    g_game.message.Send(EGameEvent.TeamPlayerUpgradeSuccess);
  }
}

/**
 * Tells the user that the basic medal has been unlocked or upgraded. Only the text of the
 * one-click upgrade names what was `spent`, as he could not know its cost before.
 */
function announce(message: EBasicMedalMessage, levelId: number, spent: number[] = []): void {
  const bonus = g_game.zdb.honorskill_fundamentallevelup.GetData(levelId)?.AttributePlus ?? 0;
  const key = {
    [EBasicMedalMessage.OneClick]: "Honorskill_one_click_success",
    [EBasicMedalMessage.Unlocked]: "Honor_success_unlock_fundamental",
    [EBasicMedalMessage.OneLevel]: "Honor_success_fundamental_promoted",
  }[message];
  Application.MessageBoxOk(
    "",
    TR(key, bonus / HUNDREDTHS, ...spent.map(ConvertUnit)),
    TR("Button_confirm"),
  );
}
