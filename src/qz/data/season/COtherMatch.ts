import { CMatch, type MatchSpec } from "./CMatch";

/** A calendar entry that is no match: a training day, a friendly window or the cup's draw. */
export class COtherMatch extends CMatch {
  /** `start_time` places the entry in the schedule; `fake_time` is only shown. */
  constructor(
    spec: MatchSpec,
    readonly fake_time = 0,
  ) {
    super(spec);
  }

  override get is_self_match(): boolean {
    return false;
  }
}
