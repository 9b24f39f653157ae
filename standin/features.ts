import type { Feature } from "./feature";
import { guide } from "./handlers/guide";
import { materialBag } from "./handlers/materials";
import { match } from "./handlers/match";
import { session } from "./handlers/session";
import { accounts } from "./services/accounts";
import { platformCentre } from "./services/platformCentre";

export const FEATURES: Feature[] = [
  // One line for each file of handlers.
  accounts,
  platformCentre,
  session,
  match,
  guide,
  materialBag,
];
