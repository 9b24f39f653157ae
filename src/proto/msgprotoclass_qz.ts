// Every message of the game protocol. Unless a field says otherwise: times are server seconds, an
// id of "0" means none, a flag is 1 or 0, and the gold (`Money`), `Diamond` and `SkillMoney` that
// stand directly in a reply are the club's totals after the action.

export * from "./messages/account";
export * from "./messages/activities";
export * from "./messages/betting";
export * from "./messages/challenge";
export * from "./messages/club";
export * from "./messages/commonRecords";
export * from "./messages/draft";
export * from "./messages/envelope";
export * from "./messages/finance";
export * from "./messages/friendlyMatch";
export * from "./messages/friends";
export * from "./messages/guide";
export * from "./messages/history";
export * from "./messages/league";
export * from "./messages/login";
export * from "./messages/mail";
export * from "./messages/market";
export * from "./messages/match";
export * from "./messages/matchRecords";
export * from "./messages/missions";
export * from "./messages/playerRecords";
export * from "./messages/players";
export * from "./messages/roster";
export * from "./messages/serverToServer";
export * from "./messages/training";
export * from "./messages/union";
export * from "./messages/wrappers";
