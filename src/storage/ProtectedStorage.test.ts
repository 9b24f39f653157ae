/*
 * Checks that an error from the callback of `Load` surfaces while frames run, not out of `Load`
 * itself.
 */
import { expect, it } from "vitest";
import { runFrames, startHeadless } from "../../tests/headless";
import { plainWeb } from "../../tests/hosts";
import { setHost } from "../shell";
import { ProtectedStorage } from "./ProtectedStorage";
import { StorageNormal } from "./StorageNormal";

it("an error after the passwords have loaded is thrown in the frame loop, where it is reported, and not in the vault", () => {
  startHeadless();
  const { page, globals } = plainWeb();
  // Answers within `load`, so a callback run directly would throw before `expect` is reached.
  page.vault = { load: (done) => done([]), save() {} };
  setHost({ page, globals });
  new ProtectedStorage(new StorageNormal()).Load(() => {
    throw new Error("The start failed");
  });
  expect(() => runFrames()).toThrow("The start failed");
});
