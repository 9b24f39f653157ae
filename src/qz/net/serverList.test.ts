import { expect, it } from "vitest";
import { publicAddress } from "./serverList";

it.each([
  ["http://game_1.example:10080/qz", true, "https://game-1.example/qz"],
  ["https://game.example/a:1", true, "https://game.example/a:1"],
  ["http://game_1.example:10080/qz", false, "http://game_1.example:28002/qz"],
  ["http://game_1.example:8080", false, "http://game_1.example:8080"],
])(
  "the game server listed as %s is reached (over HTTPS: %s) at %s",
  (serverip, useHttps, address) => {
    expect(publicAddress(serverip, useHttps)).toBe(address);
  },
);
