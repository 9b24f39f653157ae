import { createStandin, type Standin } from "../standin";
import { dayOfSeason } from "../standin/world/state";
import { buildClient } from "./client";
import { buildContent } from "./content/build";
import { choosePort, claimWorld, readCommandLine } from "./localGame";
import { serve } from "./serve";

const options = readCommandLine("npm start");
await claimWorld();
await buildContent();
await buildClient();
// Chosen only now, as another folder's game may have taken a port during the build.
const port = await choosePort();

let standin: Standin;
const { url } = await serve({ port, standin: { handle: (request) => standin.handle(request) } });
// Created only once the server is running, as it may replace the kept world by a new one.
standin = createStandin(options);
standin.save();
console.log(`Hardwood Club is running at ${url} (day ${dayOfSeason(standin.at())} of the season)`);
