import type { TestGame } from "../harness";

/** The kind of each mail that the stand-in holds for the user's club. */
export function mailKinds(game: TestGame) {
  return game.standin.at().club.mails.map((mail) => mail.SubType);
}
