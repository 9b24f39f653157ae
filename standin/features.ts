import type { Feature } from "./feature";
import { chapters } from "./handlers/chapters";
import { comments } from "./handlers/comments";
import { giftCodes } from "./handlers/giftCodes";
import { guide } from "./handlers/guide";
import { identity } from "./handlers/identity";
import { mailbox } from "./handlers/mail";
import { match } from "./handlers/match";
import { materialBag } from "./handlers/materials";
import { medals } from "./handlers/medals";
import { missions } from "./handlers/missions";
import { overviews } from "./handlers/overviews";
import { playerDetails } from "./handlers/playerDetails";
import { realName } from "./handlers/realName";
import { roster } from "./handlers/roster";
import { schedule } from "./handlers/schedule";
import { session } from "./handlers/session";
import { shop } from "./handlers/shop";
import { skillMoney } from "./handlers/skillMoney";
import { training } from "./handlers/training";
import { accounts } from "./services/accounts";
import { bindings } from "./services/bindings";
import { payments } from "./services/payments";
import { platformCentre } from "./services/platformCentre";

export const FEATURES: Feature[] = [
  // One line for each file of handlers.
  accounts,
  platformCentre,
  bindings,
  realName,
  session,
  identity,
  overviews,
  giftCodes,
  mailbox,
  missions,
  roster,
  playerDetails,
  schedule,
  chapters,
  match,
  comments,
  training,
  shop,
  payments,
  guide,
  materialBag,
  medals,
  skillMoney,
];
