import { it } from "vitest";
import { ENewsType as News } from "../../src/qz/QGameEnum";
import { startGame } from "../harness";
import entries from "../support/entries/mail";
import { turnTo } from "../support/mailWindow";
import { follow } from "../support/screenEntry";
it.each(["EN","CN"] as const)("dump", async (language) => {
  const game = await startGame({ everyMail: true, language });
  await follow(game, entries.UIMailMain.open);
  const out=[];
  for (const kind of Object.values(News).filter((it) => typeof it === "number")) {
    const row = await turnTo(game, kind);
    out.push(News[kind]+": "+JSON.stringify(game.texts(row).filter((_, i)=>i!==1)));
  }
  console.log(out.join("\n"));
});
