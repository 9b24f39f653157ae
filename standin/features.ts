// Every export is a `Feature` of the stand-in.

export { chapters } from "./handlers/chapters";
export { comments } from "./handlers/comments";
export { giftCodes } from "./handlers/giftCodes";
export { guide } from "./handlers/guide";
export { identity } from "./handlers/identity";
export { injuries } from "./handlers/injuries";
export { mailbox } from "./handlers/mail";
export { match } from "./handlers/match";
export { materialBag } from "./handlers/materials";
export { medals } from "./handlers/medals";
export { missions } from "./handlers/missions";
export { overviews } from "./handlers/overviews";
export { playerDetails } from "./handlers/playerDetails";
export { realName } from "./handlers/realName";
export { roster } from "./handlers/roster";
export { schedule } from "./handlers/schedule";
export { session } from "./handlers/session";
export { shop } from "./handlers/shop";
export { skillMoney } from "./handlers/skillMoney";
export { training } from "./handlers/training";
export { accounts } from "./services/accounts";
export { bindings } from "./services/bindings";
export { payments } from "./services/payments";
export { platformCentre } from "./services/platformCentre";
