import type { Feature } from "./feature";
import { session } from "./handlers/session";

export const FEATURES: Feature[] = [
  // One line for each file of handlers.
  session,
];
