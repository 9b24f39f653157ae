/*
 * Types the arguments of the player, medal and details window events by declaration merging. Most
 * windows receive the player or a prepared argument object, while `TeamPlayersOpen` takes a long
 * positional list.
 */
import type { MedalCost } from "../../data/medals/medalCosts";
import type { CPlayerData } from "../../data/players/CPlayerData";
import type { PlayerTip } from "../../data/players/MgrPlayerTip";
import type {
  MedalDetailsArgs,
  MedalListArgs,
  SixAttributeUpgradeArgs,
  SkillMedalUpgradeArgs,
} from "../../medals/medalArgs";
import type { EPlayerHistoryBtnType, EPlayerTab, ESportsmanType } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.PlayerGetOpen]: [tip: PlayerTip];
    [EGameEvent.PlayerGetRefresh]: [tip: PlayerTip];
    [EGameEvent.PlayerInjureRecoverOpen]: [playerId: string];
    [EGameEvent.TeamPlayersPowOpen]: [player: CPlayerData];
    /**
     * Only the list is required. To reach a later argument, fill the earlier ones: `players, 0,
     * null, null, ESportsmanType.Player, view` opens the first player's history in a chosen view.
     * Null won't do for `kind` there, since it selects coaches, and `historyView` accepts
     * undefined but not null.
     */
    [EGameEvent.TeamPlayersOpen]: [
      players: readonly CPlayerData[],
      index?: number | null,
      tab?: EPlayerTab | null,
      /** 1 (the default) shows the tab bar, any other number hides it. */
      getPotential?: number | null,
      /** Whether to show players, the default, or coaches. Null also means coaches. */
      kind?: ESportsmanType | null,
      /** How the history tab begins. */
      historyView?: EPlayerHistoryBtnType,
    ];
    [EGameEvent.TeamPlayerChangeTab]: [tab: EPlayerTab];
    [EGameEvent.TeamPlayerHistoryShowChange]: [view: EPlayerHistoryBtnType];
    /**
     * All three are required, unlike the optional view in `TeamPlayersOpen`.
     */
    [EGameEvent.TeamPlayerHistoryMoreOpen]: [
      player: CPlayerData,
      seasonPosition: number,
      view: EPlayerHistoryBtnType,
    ];
    [EGameEvent.TeamPlayerChangeNumOpen]: [player: CPlayerData];
    [EGameEvent.TeamPlayerMedalListOpen]: [choice: MedalListArgs];
    [EGameEvent.MedalListTabFunSelect]: [tabIndex: number];
    [EGameEvent.TeamPlayerMedalDetailsOpen]: [shown: MedalDetailsArgs];
    [EGameEvent.TeamPlayerMedalCostNormalOpen]: [medal: SkillMedalUpgradeArgs];
    [EGameEvent.TeamPlayerMedalCostSpecialOpen]: [medal: SixAttributeUpgradeArgs];
    [EGameEvent.TeamPlayerMedalCostRefresh]: [learnedOrForgotten?: boolean];
    /**
     * Takes a list, so that one window can show several costs.
     */
    [EGameEvent.ResourceNotEnoughOpen]: [costs: MedalCost[]];
  }
}
