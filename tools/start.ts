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
// Created only once the server is running, as it may replace the kept world by a new one.
standin = createStandin(options);
standin.save();
console.log(`Hardwood Club is running at ${url} (day ${dayOfSeason(standin.at())} of the season)`);
