import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { parseSync, Visitor } from "vite";
import { MISSING_METHODS } from "../src/engine/browser/missingMethods";

/**
 * Names that some of the targeted browsers lack. Left out are those that the game or a library also
 * uses for its own members.
 */
const YOUNGER_NAMES = new Set(
  `at findLast findLastIndex fromAsync toReversed toSorted toSpliced with
  hasOwn groupBy getOrInsert getOrInsertComputed withResolvers isWellFormed toWellFormed
  difference intersection isDisjointFrom isSubsetOf isSupersetOf symmetricDifference union
  getBigInt64 getBigUint64 setBigInt64 setBigUint64 getFloat16 setFloat16 f16round sumPrecise
  transfer transferToFixedLength roundRect createConicGradient checkVisibility startViewTransition
  throwIfAborted canParse randomUUID structuredClone reportError`.split(/\s+/),
);
/**
 * Lookbehind, modifiers, and the flags `d` and `v`, in a literal or in a call of `RegExp`. Vite turns
 * most literals that are too new for its targets into such calls.
 */
const YOUNGER_EXPRESSION = /\(\?(<[=!]|[ims-]+:)|\/\w*[dv]\w*$|,\s*(["'`])\w*[dv]\w*\2\)$/;

/**
 * The places where a script needs what the oldest browsers lack and `missingMethods` doesn't add.
 */
export function findYounger(code: string): string[] {
  const found: string[] = [];
  const report = ({ start }: { start: number }) => {
    found.push(code.slice(Math.max(0, start - 40), start + 40));
  };
  const checkName = (node: { type: string; start: number; name?: unknown }) => {
    if (typeof node.name !== "string" || node.name in MISSING_METHODS) return;
    if (YOUNGER_NAMES.has(node.name)) report(node);
  };
  const checkExpression = (node: { start: number; end: number }) => {
    if (YOUNGER_EXPRESSION.test(code.slice(node.start, node.end))) report(node);
  };
  let functions = 0;
  const enter = () => functions++;
  const leave = () => functions--;

  new Visitor({
    MemberExpression: ({ property }) => checkName(property),
    CallExpression: (node) => {
      checkName(node.callee);
      if ("name" in node.callee && node.callee.name === "RegExp") checkExpression(node);
    },
    Literal: (node) => {
      if ("regex" in node) checkExpression(node);
    },
    PropertyDefinition: report,
    AccessorProperty: report,
    StaticBlock: report,
    PrivateIdentifier: report,
    ImportAttribute: report,
    AwaitExpression: (node) => {
      if (functions === 0) report(node);
    },
    FunctionDeclaration: enter,
    "FunctionDeclaration:exit": leave,
    FunctionExpression: enter,
    "FunctionExpression:exit": leave,
    ArrowFunctionExpression: enter,
    "ArrowFunctionExpression:exit": leave,
  }).visit(parseSync("chunk.js", code).program);
  return found;
}

/**
 * Fails if the oldest browsers can't run one of the scripts, even if only a library is to blame.
 */
export function checkBrowserSupport(folder: string): void {
  for (const file of readdirSync(folder).filter((name) => name.endsWith(".js"))) {
    const [younger] = findYounger(readFileSync(join(folder, file), "utf8"));
    if (younger) throw new Error(`${file} is too new for the oldest browsers, at: ${younger}`);
  }
}
