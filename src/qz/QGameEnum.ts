// The numbers are shared with the game server and the data tables: never renumber a member.
export * from "../game/GameEnum";
export * from "./enums/application";
export * from "./enums/attributes";
export * from "./enums/betting";
export * from "./enums/finance";
export * from "./enums/history";
export * from "./enums/market";
export * from "./enums/matches";
export * from "./enums/medals";
export * from "./enums/players";
export * from "./enums/rewards";
export * from "./enums/roster";
export * from "./enums/shop";
export * from "./enums/statistics";
export * from "./enums/training";
export * from "./enums/unions";
