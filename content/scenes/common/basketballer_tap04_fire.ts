/*
 * Passes a question of two messages to the shared typed-code dialog, the second one muted.
 */
import { message } from "../../kit";
import { typedCodeDialog } from "./parts/typedCode";

export default typedCodeDialog([
  message("rlb_content", { lines: 2 }),
  message("rlb_content1", { lines: 2, tone: "muted" }),
]);
