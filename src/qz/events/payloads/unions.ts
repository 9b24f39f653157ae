import type { Union } from "../../data/unions/Union";
import type { UnionMember } from "../../data/unions/UnionMember";
import type { EUnionLimitType } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    /** Shows the results of a search. If they are left out, redraws the previous ones. */
    [EGameEvent.UnionSearchRefresh]: [results?: Union[]];
    [EGameEvent.UnionApplyLimitTypeSelected]: [rule: EUnionLimitType];
    [EGameEvent.UnionChangeAppointOpen]: [member: UnionMember];
    [EGameEvent.UnionAppointTypeSelected]: [position: number];
    [EGameEvent.UnionChangeLogoSelected]: [logo: number];
    [EGameEvent.UnionChangeLogoTab]: [index: number];
  }
}
