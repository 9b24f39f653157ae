// The production build of the client, with the benchmarks' probes beside it.
import * as game from "./game";
import * as gestures from "./gestures";
import { graphics } from "./graphics";
import * as match from "./match";
import * as rest from "./rest";
import * as screens from "./screens";
import * as tables from "./tables";

const probes = { ...game, ...gestures, ...match, ...rest, ...screens, ...tables, graphics };

export type Probes = typeof probes;

Object.assign(window, { probes });
