/*
 * Pins down how listed addresses are rewritten: HTTPS drops the host's port and turns underscores
 * into hyphens, while HTTP only replaces port 10080, leaving 8080 alone.
 */
import { expect, it } from "vitest";
import { publicAddress } from "./serverList";

it.each([
  ["HTTPS", "http://game_1.example:10080/qz", true, "https://game-1.example/qz"],
  ["HTTPS", "https://game.example/a:1", true, "https://game.example/a:1"],
  ["HTTP", "http://game_1.example:10080/qz", false, "http://game_1.example:28002/qz"],
  ["HTTP", "http://game_1.example:8080", false, "http://game_1.example:8080"],
])("over %s, the game server listed as %s is reached at $3", (_, serverip, useHttps, address) => {
  expect(publicAddress(serverip, useHttps)).toBe(address);
});
