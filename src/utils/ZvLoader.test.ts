/*
 * Checks that `ZvLoader` inflates exactly the files that carry its signature and recovers from
 * failed loads. Files come from a headless backend, and results are read back from the loader's
 * cache.
 */
import { strFromU8, strToU8, zlibSync } from "fflate";
import { expect, test, vi } from "vitest";
import { runFrames, startHeadless } from "../../tests/headless";
import { loader } from "../engine/services/loader";
import { COMPRESSED_SIGNATURE, contentOf, ZvLoader } from "./ZvLoader";

const CONTENT = '{"greeting":"hello"}';
const compressed = Uint8Array.from([...COMPRESSED_SIGNATURE, ...zlibSync(strToU8(CONTENT))]);

/**
 * Runs a few frames so that the callback can fire; the result stays undefined if it does not.
 */
function load(...files: string[]): boolean | undefined {
  let result: boolean | undefined;
  ZvLoader.loadBin(files, (ok) => {
    result = ok;
  });
  runFrames(3);
  return result;
}

function cached(path: string): string {
  return strFromU8(loader.get(path, "bytes") ?? new Uint8Array());
}

test("only a file that begins with the complete signature of compressed files is decompressed", () => {
  // Differs only in the last signature byte. `with` copies, so `compressed` stays intact.
  const lookalike = compressed.with(3, 0);
  startHeadless({ files: { packed: compressed, plain: CONTENT, lookalike } });
  expect(load("packed", "plain", "lookalike")).toBe(true);
  expect([cached("packed"), cached("plain")]).toEqual([CONTENT, CONTENT]);
  expect(loader.get("lookalike", "bytes")).toEqual(lookalike);
});

test("a compressed file is decompressed completely, however high its compression ratio", () => {
  // Long runs shrink far beyond the expected 16 times, so `inflate` must retry with larger
  // buffers.
  for (const length of [0, 1, 192, 500, 100_000]) {
    const content = "a".repeat(length);
    const file = Uint8Array.from([...COMPRESSED_SIGNATURE, ...zlibSync(strToU8(content))]);
    expect(strFromU8(contentOf(file))).toBe(content);
  }
});

test("loading a missing or damaged file fails, and a retry downloads it again", () => {
  vi.spyOn(console, "warn").mockImplementationOnce(() => {});
  // Keeps the signature and 12 bytes of the stream, so inflating starts but fails.
  const backend = startHeadless({ files: { packed: compressed.slice(0, 16) } });
  expect(load("absent")).toBe(false);
  expect(load("packed")).toBe(false);

  backend.files.set("packed", compressed);
  expect(load("packed")).toBe(true);
  expect(cached("packed")).toBe(CONTENT);
});
