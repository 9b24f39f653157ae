import type { NetClientMessageBuffer, ReadResult } from "../net/NetClient";
import { NetMessage } from "../net/NetMessage";
import type { Field, MessageClass, WireMessage } from "./schema";

/** A message's values by field name. `checkFields` checks the types of all but the texts. */
export type Values = Record<string, unknown>;

function build(type: MessageClass, init: unknown): WireMessage {
  if (init instanceof type) return init;
  const fields = init === undefined || typeof init === "object" ? init : { Value: init };
  return Reflect.construct(type, [fields]);
}

/** The field's default, or the given value with every record turned into its declared class. */
export function initialValue(field: Field, init: unknown): unknown {
  switch (field.kind) {
    case "N8":
    case "N32":
      return init ?? 0;
    case "N64":
    case "STRING":
      return init ?? "";
    case "STRUCT":
      return build(field.type, init);
    case "ARRAY":
      return Array.isArray(init) ? init.map((element) => build(field.type, element)) : [];
  }
}

function isRecordOf(type: MessageClass, value: unknown): boolean {
  if (!(value instanceof type)) return false;
  value.checkType();
  return true;
}

function fits(field: Field, value: unknown): boolean {
  switch (field.kind) {
    case "N8":
      return NetMessage.CheckInt8(value);
    case "N32":
      return NetMessage.CheckInt32(value);
    case "N64":
      return NetMessage.CheckInt64(value);
    case "STRING":
      return true;
    case "STRUCT":
      return isRecordOf(field.type, value);
    case "ARRAY":
      return Array.isArray(value) && [...value].every((element) => isRecordOf(field.type, element));
  }
}

export function checkFields(values: Values, fields: readonly Field[]): void {
  for (const field of fields) {
    const value = values[field.name];
    if (!fits(field, value)) {
      throw new Error(`Write ${field.name} type ${field.kind} error:${value}`);
    }
  }
}

function writeField(field: Field, value: unknown, buffer: NetClientMessageBuffer): void {
  switch (field.kind) {
    case "N8":
      buffer.writeInt8(value as number);
      break;
    case "N32":
      buffer.writeInt32(value as number);
      break;
    case "N64":
      buffer.writeInt64(value as string);
      break;
    case "STRING":
      buffer.writeString(value as string);
      break;
    case "STRUCT":
      (value as WireMessage).Write(buffer);
      break;
    case "ARRAY": {
      // If a message declares a list twice, its elements are written only the second time.
      const elements = field.shadowed ? [] : (value as WireMessage[]);
      buffer.writeInt32(elements.length);
      for (const element of elements) element.Write(buffer);
    }
  }
}

export function writeFields(
  values: Values,
  fields: readonly Field[],
  buffer: NetClientMessageBuffer,
): void {
  for (const field of fields) writeField(field, values[field.name], buffer);
}

/** Reads one message, and stops at the first read that lacks bytes. */
export class MessageReader implements ReadResult {
  error = false;

  constructor(private readonly buffer: NetClientMessageBuffer) {}

  /** Reads the fields into `values`: fills the records that it holds, and appends to its lists. */
  readInto(values: Values, fields: readonly Field[]): boolean {
    for (const field of fields) {
      const { name } = field;
      if (field.kind === "STRUCT") this.readInto(values[name] as Values, field.type.fields);
      else if (field.kind === "ARRAY") this.readList(field.type, values[name] as unknown[]);
      else values[name] = this.readValue(field);
      if (this.error) return false;
    }
    return true;
  }

  private readValue(field: Field): unknown {
    switch (field.kind) {
      case "N8":
        return this.buffer.readInt8(this);
      case "N32":
        return this.buffer.readInt32(this);
      case "N64":
        return this.buffer.readInt64(this);
      case "STRING":
        return this.buffer.readString(this);
      case "STRUCT":
        return this.readRecord(field.type);
      case "ARRAY":
        return this.readList(field.type, []);
    }
  }

  /** Doesn't reserve memory by the count, which may be wrong: the list grows as it is read. */
  private readList(type: MessageClass, list: unknown[]): unknown[] {
    for (let left = this.buffer.readInt32(this); left > 0; left--) {
      const element = this.readRecord(type);
      if (this.error) break;
      list.push(element);
    }
    return list;
  }

  /**
   * Reads an element without calling its constructor, to save time in large replies. No default
   * values are needed, as incomplete elements are dropped. An element's class must not redeclare a
   * list of its base class: the second list would replace the first, while `readInto` joins them.
   */
  private readRecord(type: MessageClass): Values {
    const record: Values = Object.create(type.prototype);
    const { fields } = type;
    // A fast path for wrapped scalars, the most frequent records: a fixed field name is quicker.
    if (fields.length === 1 && fields[0].name === "Value") {
      record.Value = this.readValue(fields[0]);
      return record;
    }
    for (const field of fields) {
      record[field.name] = this.readValue(field);
      if (this.error) break;
    }
    return record;
  }
}

/** A list is named after its element: `MailArray` holds `Mail`. */
export function elementName(list: Field): string {
  return list.name.replace(/Array$/, "");
}

export function signingText(values: Values, fields: readonly Field[]): string {
  const parts = fields.map((field) => {
    if (field.kind === "ARRAY") return `${elementName(field)}=`;
    return field.kind === "STRUCT" ? `${field.name}=` : `${field.name}=${values[field.name]}`;
  });
  return parts.join("");
}
