import type { NetMessage } from "../net/NetMessage";

export const int8 = "N8";
export const int32 = "N32";
/** A decimal text. The default "" is sent as 0, and a 0 is read as "0". */
export const int64 = "N64";
export const text = "STRING";

export type ScalarKind = typeof int8 | typeof int32 | typeof int64 | typeof text;

/** The operations that all messages of the game protocol have. */
export interface WireMessage extends NetMessage {
  /** Throws an error that names the first field whose value does not fit its kind. */
  checkType(): void;
  /** The class's own fields as a text to be signed. Of records and lists, it has only the names. */
  sign(): string;
}

export interface MessageClass<M extends WireMessage = WireMessage> {
  new (): M;
  readonly prototype: M;
  /** Every field in wire order, those of the base class first. */
  readonly fields: readonly Field[];
  CheckMessageType: boolean;
}

/** A declaration: field names in wire order, each with a scalar kind, a record or `[Element]`. */
export type Schema = Record<string, ScalarKind | MessageClass | readonly [MessageClass]>;

export type Field =
  | { name: string; kind: ScalarKind; type: undefined; shadowed: false }
  | {
      name: string;
      kind: "STRUCT" | "ARRAY";
      type: MessageClass;
      /** Whether a derived class declares this list again. The two then share one property. */
      shadowed: boolean;
    };

type Instance<C> = C extends new () => infer M ? M : never;

type FieldValue<K> = K extends typeof int8 | typeof int32
  ? number
  : K extends ScalarKind
    ? string
    : K extends readonly [infer Element]
      ? Instance<Element>[]
      : Instance<K>;

/** The members that a declaration gives: its fields, and `addX` for each list `XArray`. */
export type Members<S extends Schema> = { -readonly [N in keyof S]: FieldValue<S[N]> } & {
  [N in keyof S as N extends `${infer Element}Array` ? `add${Element}` : never]: (
    element: S[N] extends readonly [infer Element] ? Instance<Element> : never,
  ) => void;
};

type FieldName<M> = Exclude<keyof M, keyof WireMessage | `add${string}`>;

type ElementInit<E> = [FieldName<E>] extends ["Value"]
  ? MessageInit<E> | E[FieldName<E>]
  : MessageInit<E>;

type FieldInit<V> = V extends (infer E)[]
  ? readonly ElementInit<E>[]
  : V extends object
    ? MessageInit<V>
    : V;

/**
 * The initial fields of a message, all optional. A nested record may be a message or an object of
 * initial fields. If the records of a list have only the field `Value`, the list may hold the bare
 * values instead.
 */
export type MessageInit<M> = { readonly [N in FieldName<M>]?: FieldInit<M[N]> };
