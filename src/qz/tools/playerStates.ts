/*
 * Works out which states of a player deserve an icon, and gives each one its picture and text. The
 * functions for form and injury return undefined when there is nothing to show, and `playerStates`
 * drops those gaps. Nothing is drawn or stored here.
 */
import { g_game, TR } from "../../game/globals";
import { DNumberOfSecondsPerDay, spansLeft } from "../common/durations";
import type { CPlayerData } from "../data/players/CPlayerData";

export interface PlayerState {
  icon: string;
  text: string;
}

const _STATE_ROOT_PATH = "ui/basic/";
/** The usual form, which gets no icon. */
export const USUAL_FORM = 3;

function stateIcon(name: string): string {
  return `${_STATE_ROOT_PATH}${name}.png`;
}

/**
 * An injury without a row in the table counts as one that keeps the player from playing.
 */
export function CheckCanInjuryPlay(injuryId: number): boolean {
  return g_game.zdb.injury.GetData(injuryId)?.Enter === 1;
}

export function formState({ playerStatus }: CPlayerData): PlayerState | undefined {
  // A status of 0 is treated as form 1, so it does get an icon.
  const form = playerStatus || 1;
  if (form === USUAL_FORM) return undefined;
  return { icon: stateIcon(`icon_sta0${form}`), text: TR(`Game_Shape_${form}`) };
}

/** The days until the player is fit, at least 1. */
export function injuredDays(player: CPlayerData): number {
  // An injury whose end has already passed still counts as one day.
  return Math.max(1, spansLeft(player.injureTime, DNumberOfSecondsPerDay));
}

export function injuryState(player: CPlayerData): PlayerState | undefined {
  const { playerInjure } = player;
  if (playerInjure === 0) return undefined;
  const name = TR(`Injury_name${playerInjure}`);
  const days = injuredDays(player);
  return {
    icon: stateIcon(CheckCanInjuryPlay(playerInjure) ? "icon_injury2" : "icon_injury1"),
    text:
      days > 1 ? TR("Game_Shape_injury", name, days, days + 1) : TR("Game_Shape_injury_0", name),
  };
}

export function onSaleState(): PlayerState {
  return { icon: stateIcon("icon_transfer"), text: TR("Game_Shape_on_sale") };
}

/** The states to show for a player: unusual form, an injury, being on sale. */
export function playerStates(player: CPlayerData): PlayerState[] {
  const sale = player.playerInSell === 1 ? onSaleState() : undefined;
  // The order here is the order of the icons on screen.
  return [formState(player), injuryState(player), sale].filter((state) => state !== undefined);
}
