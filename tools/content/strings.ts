/*
 * Finds text keys and image paths in source code that the content does not have.
 * `findFalseStrings` parses the source, gathers its top-level constants, then visits the tree:
 * `stringsOf` traces an expression back to the literals it may yield, `spelling` turns each into a
 * name or a pattern, and `exists` compares that with the known names. What cannot be traced is
 * passed over rather than reported.
 */
import { type ESTree, parseSync, Visitor } from "vite";

export interface ContentNames {
  texts: string[];
  images: string[];
}

export interface FalseString {
  line: number;
  problem: string;
}

type Written = ESTree.StringLiteral | ESTree.TemplateLiteral;
type Constants = Map<string, ESTree.Expression>;

const TRANSLATORS = new Set(["TR", "TRArray"]);
/** Fields such as `titleKey` and `name_key` carry a language key to a `TR` elsewhere. */
const KEY_FIELD = /[a-z](Key|_key)$/;
/**
 * A folder must come first, so a bare `.png` is not taken for an image. A template that begins
 * with a computed part is not checked either, since `*` does not fit the folder.
 */
const IMAGE_PATH = /^[\w-]+\/.*\.(png|jpg)$/;
/** Stands for the computed part of a template. */
const ANYTHING = "*";

/**
 * `round${n}` becomes `round*`, while a template without computed parts becomes plain text and is
 * compared exactly.
 */
function spelling(node: Written): string {
  return node.type === "Literal"
    ? node.value
    : node.quasis.map((it) => it.value.raw).join(ANYTHING);
}

/** The string literals that an expression may result in, as far as its own file shows. */
function stringsOf(node: ESTree.Node | null, constants: Constants): Written[] {
  const within = (...nodes: (ESTree.Node | null)[]) =>
    nodes.flatMap((it) => stringsOf(it, constants));
  switch (node?.type) {
    case "Literal":
      return typeof node.value === "string" ? [node as ESTree.StringLiteral] : [];
    case "TemplateLiteral":
      return [node];
    case "ConditionalExpression":
      return within(node.consequent, node.alternate);
    case "LogicalExpression":
      return within(node.left, node.right);
    case "ParenthesizedExpression":
    case "TSAsExpression":
    case "TSSatisfiesExpression":
      return within(node.expression);
    case "Identifier":
      // A name that is not a top-level constant leads to null, and so to no strings.
      return within(constants.get(node.name) ?? null);
    case "MemberExpression":
      // `KEYS[result]` may pick any entry, so all strings of the object count. `KEYS.a` yields
      // nothing and stays unchecked.
      return node.computed ? within(node.object) : [];
    case "ArrayExpression":
      return within(...node.elements);
    case "ObjectExpression":
      return within(...node.properties.map((it) => (it.type === "Property" ? it.value : null)));
    default:
      return [];
  }
}

function topLevelConstants({ body }: ESTree.Program): Constants {
  const constants: Constants = new Map();
  for (const statement of body) {
    const node = statement.type === "ExportNamedDeclaration" ? statement.declaration : statement;
    if (node?.type !== "VariableDeclaration") continue;
    for (const { id, init } of node.declarations) {
      // Destructured names and declarations without a value are left out. `let` counts like
      // `const`, with its initial value.
      if (id.type === "Identifier" && init) constants.set(id.name, init);
    }
  }
  return constants;
}

/** A template passes if any name fits it. */
function exists(written: string, names: readonly string[]): boolean {
  if (!written.includes(ANYTHING)) return names.includes(written);
  // Escaping keeps the dot literal: `ui/cup*.png` becomes `^ui/cup.*\.png$`.
  const parts = written.split(ANYTHING).map((part) => part.replace(/[^\w/]/g, "\\$&"));
  const pattern = new RegExp(`^${parts.join(".*")}$`);
  return names.some((name) => pattern.test(name));
}

/** The language keys and image paths that a source file writes out and the content lacks. */
export function findFalseStrings(source: string, names: ContentNames): FalseString[] {
  const { program } = parseSync("source.ts", source);
  const constants = topLevelConstants(program);
  // Keyed by node, so a literal reached by several routes is reported once, at the place where it
  // is written rather than used.
  const problems = new Map<Written, string>();

  const checkKeys = (expression: ESTree.Node) => {
    for (const node of stringsOf(expression, constants)) {
      const key = spelling(node);
      if (key && !exists(key, names.texts)) problems.set(node, `there is no text "${key}"`);
    }
  };
  const checkImage = (node: Written) => {
    const path = spelling(node);
    if (IMAGE_PATH.test(path) && !exists(path, names.images)) {
      problems.set(node, `there is no image "${path}"`);
    }
  };

  new Visitor({
    CallExpression({ callee, arguments: [key] }) {
      if (callee.type === "Identifier" && TRANSLATORS.has(callee.name) && key) checkKeys(key);
    },
    Property({ key, value }) {
      if (key.type === "Identifier" && KEY_FIELD.test(key.name)) checkKeys(value);
    },
    // The visitor also passes numbers and other literals here; `stringsOf` drops those that are
    // not strings.
    Literal: (node) => stringsOf(node, constants).forEach(checkImage),
    TemplateLiteral: checkImage,
  }).visit(program);

  return [...problems].map(([{ start }, problem]) => ({
    line: source.slice(0, start).split("\n").length,
    problem,
  }));
}
