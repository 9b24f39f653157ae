import { createStandin, type Standin } from "../standin";
import { dayOfSeason } from "../standin/world/state";
import { buildClient } from "./client";
import { buildContent } from "./content/build";
import { choosePort, claimWorld, readCommandLine } from "./localGame";
import { serve } from "./serve";

const options = readCommandLine("npm start");
await claimWorld();
const port = await choosePort();
await buildContent();
await buildClient();

let standin: Standin;
const { url } = await serve({ port, standin: { handle: (request) => standin.handle(request) } });
// Only now, as it may put a new world in the place of the kept one.
standin = createStandin(options);
standin.save();
console.log(`Hardwood Club is running at ${url} (day ${dayOfSeason(standin.at())} of the season)`);
