/*
 * Checks that unusable values on the device cannot prevent a sign-in: each case lets a game store
 * its values, overwrites them with one misfit, reloads and expects the main state.
 */
import { expect, test } from "vitest";
import { STORAGE_KEY_PREFIX } from "../../src/storage/Store";
import { g_game, startGame } from "../harness";

/** Keys that a short visit does not write. */
const RARER_KEYS = [
  "pvp_team_info",
  "_bided_key",
  "_mark_key",
  "_first_market_wins",
  "contact",
  "online_time",
];
/** Payments are kept for the device, not for a club. */
const PURCHASE_KEYS = ["payments", "payers", "held_offers"];
const MISFITS = [7, "text", [null], { a: null }, { version: "1", data: 7 }, { version: "1" }];

test.each(MISFITS)(
  "a sign-in succeeds even if the values stored on the device unexpectedly hold %j",
  async (misfit) => {
    const game = await startGame();
    const { stored } = game.backend;
    const { role_id, season_id } = g_game.mgr_role_info;
    // The wrapper is well formed and names the current season, so only the value inside is wrong.
    const entry = JSON.stringify({ value: misfit, version: String(season_id) });
    for (const key of RARER_KEYS) stored.set(role_id + key, entry);
    // Replaces only texts that start like a JSON array or object; plain strings stay.
    for (const [key, text] of stored) if (/^[[{]/.test(text)) stored.set(key, entry);
    for (const key of PURCHASE_KEYS) stored.set(STORAGE_KEY_PREFIX + key, JSON.stringify(misfit));
    await game.reload();
    expect(game.state).toBe("Main");
  },
);
