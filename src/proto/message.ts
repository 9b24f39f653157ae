/*
 * Turns a table of field names and types into a message class. Reading, writing and type checking
 * work through the inherited and own fields as one list, while construction and signing handle
 * only the class's own part, the base constructor having set the rest. The conversions are left to
 * the codec, which gets the instance itself as its record of values.
 */
import type { NetClientMessageBuffer } from "../net/NetClient";
import type { NetMessage } from "../net/NetMessage";
import {
  checkFields,
  elementName,
  initialValue,
  MessageReader,
  signingText,
  type Values,
  writeFields,
} from "./codec";
import type { Field, Members, MessageClass, MessageInit, Schema, WireMessage } from "./schema";

interface BaseClass<B extends NetMessage> {
  new (): B;
  readonly fields?: readonly Field[];
}

export interface DeclaredClass<M extends WireMessage> {
  new (init?: MessageInit<M>): M;
  readonly prototype: M;
  readonly fields: readonly Field[];
  CheckMessageType: boolean;
}

/**
 * A bare class stands for one record and a class in brackets for a list: `MyBet` becomes a STRUCT,
 * `[MatchInfo]` an ARRAY of `MatchInfo`.
 */
function toField([name, kind]: [string, Schema[string]]): Field {
  if (typeof kind === "string") return { name, kind, type: undefined, shadowed: false };
  return typeof kind === "function"
    ? { name, kind: "STRUCT", type: kind, shadowed: false }
    : { name, kind: "ARRAY", type: kind[0], shadowed: false };
}

/**
 * Declares a message. The order of `schema` is the wire format: the base's fields, then these,
 * with no tags or lengths between them.
 *
 *     class C2SBet extends message(C2SMessage, { BetCount: int32, MyBet }) {}
 *     new C2SBet({ BetCount: 3, MyBet: { ObjN32Array: [1, 2, 1] } });
 */
export function message<B extends NetMessage, const S extends Schema>(
  base: BaseClass<B>,
  schema: S,
): DeclaredClass<B & WireMessage & Members<S>> {
  const own = Object.entries(schema).map(toField);
  // A list that is declared again keeps its earlier place in the format, where it is then written
  // with count 0. The flag goes on a copy, so the base class still writes its own list in full.
  const inherited = (base.fields ?? []).map((field) =>
    field.kind === "ARRAY" && field.name in schema ? { ...field, shadowed: true } : field,
  );
  const fields = [...inherited, ...own];

  class Declared extends (base as new (init?: Values) => NetMessage & Values) {
    static readonly fields = fields;

    constructor(init?: Values) {
      super(init);
      // Must follow `super`, which fills the inherited fields from the same `init`. Records that
      // already have the declared class are kept, not copied, so two messages can share one.
      for (const field of own) {
        (this as Values)[field.name] = initialValue(field, init?.[field.name]);
      }
    }

    checkType(): void {
      checkFields(this, fields);
    }

    override Read(buffer: NetClientMessageBuffer): boolean {
      return new MessageReader(buffer).readInto(this, fields);
    }

    override Write(buffer: NetClientMessageBuffer): boolean {
      // Looked up on the instance's class, so a flag set on a base class applies to its subclasses
      // too. Checking first means that a refused message leaves the buffer untouched.
      if ((this.constructor as MessageClass).CheckMessageType) this.checkType();
      writeFields(this, fields, buffer);
      return true;
    }

    sign(): string {
      return signingText(this, own);
    }
  }

  for (const list of own.filter((field) => field.kind === "ARRAY")) {
    Object.defineProperty(Declared.prototype, `add${elementName(list)}`, {
      value(this: Record<string, unknown[]>, element: unknown) {
        this[list.name].push(element);
      },
    });
  }

  return Declared as unknown as DeclaredClass<B & WireMessage & Members<S>>;
}

/** The bare values of a list of wrapped scalars, such as an `ObjN32Array`. */
export function valuesOf<V>(list: readonly { Value: V }[]): V[] {
  return list.map((element) => element.Value);
}
