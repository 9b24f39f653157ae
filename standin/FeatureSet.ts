import { EnumCommandId as Command } from "../src/proto/msgCommandId";
import type { C2SMessage } from "../src/proto/msgprotoclass_qz";
import { C2SUserLogin } from "../src/proto/msgprotoclass_qz";
import type { Feature } from "./feature";
import type { ClubMoment } from "./world/state";

type Handler = (request: C2SMessage, at: ClubMoment) => object;

/** The features as one server. No two of them may claim the same command or login field. */
export class FeatureSet {
  /** In the order of their names, so that nothing depends on how they were listed. */
  readonly all: readonly Feature[];
  readonly handlers: Partial<Record<number, Handler>>;
  private readonly named: [name: string, Feature][];

  constructor(byName: Record<string, Feature>) {
    this.named = Object.entries(byName).sort(([a], [b]) => (a < b ? -1 : 1));
    this.all = this.named.map(([, feature]) => feature);
    this.handlers = this.merge(
      (feature) => feature.commands,
      (key) => `the command ${Command[Number(key)]}`,
    );
  }

  loginFields(at: ClubMoment, request = new C2SUserLogin()): object {
    return this.merge(
      (feature) => feature.login?.(at, request),
      (key) => `the login field ${key}`,
    );
  }

  private merge(shareOf: (feature: Feature) => object | undefined, word: (key: string) => string) {
    const owners = new Map<string, string>();
    const merged = {};
    for (const [name, feature] of this.named) {
      const share = shareOf(feature) ?? {};
      for (const key of Object.keys(share)) {
        const owner = owners.get(key);
        if (owner) throw new Error(`Both ${owner} and ${name} claim ${word(key)}`);
        owners.set(key, name);
      }
      Object.assign(merged, share);
    }
    return merged;
  }
}
