export { copyToClipboard } from "./clipboard";
export type * from "./files";
export type * from "./Host";
export * from "./kolp";
export type * from "./miniGames";
export * from "./NativeBridge";
export type * from "./payments";
export { isNativeShell, perPage, setHost, shell } from "./shell";
export * from "./webShell";
