/*
 * Fills a message of any type from its field list, for tests that need varied but repeatable
 * content. `record` and `value` call each other down through nested types and share one counter,
 * so the values depend on field order.
 */
import type { Field, MessageClass, WireMessage } from "../../src/proto/schema";

const NAMES = ["Marcus", "Okafor", "Harbor City Hawks", "深圳飞鹰", "Petrović", "128", "37"];

/** A message in which every field differs from its neighbours, the same on every run. */
export function sampleMessage<M extends WireMessage>(
  type: MessageClass<M>,
  listLength: (list: string, owner: string) => number = () => 2,
): M {
  let serial = 0;

  function value(field: Field, owner: string): unknown {
    serial++;
    switch (field.kind) {
      case "N8":
        return serial % 128;
      case "N32":
        // The third value, for example, is 23757 % 20000 = 3757.
        return (serial * 7919) % 20_000;
      case "N64":
        // Kept as a string, since numbers this far above 2^53 lose their last digits.
        return String(72_057_594_037_927_936n + BigInt(serial));
      case "STRING":
        return NAMES[serial % NAMES.length];
      case "STRUCT":
        return record(field.type);
      case "ARRAY":
        // A type that lists itself ends only where `listLength` returns 0.
        return Array.from({ length: listLength(field.name, owner) }, () => record(field.type));
    }
  }

  function record<R extends WireMessage>(of: MessageClass<R>): R {
    const entries = of.fields.map((field) => [field.name, value(field, of.name)]);
    return Object.assign(new of(), Object.fromEntries(entries));
  }

  return record(type);
}
