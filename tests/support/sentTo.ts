import type { TestGame } from "../harness";

/** The data of every request to a service's path. */
export function sentTo(game: TestGame, path: string): Record<string, unknown>[] {
  return game.backend.requests
    .filter(({ url }) => url.endsWith(path))
    .map(({ body }) => JSON.parse(new TextDecoder().decode(body)).data);
}
