import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int64 } from "../schema";
import { C2SMessage, S2CMessage } from "./envelope";
import { ObjN32 } from "./wrappers";

/** Finished guides as signed words of 32 flags; guide 1 is bit 0 of the first. */
export class Guide extends message(NetMessage, { ObjN32Array: [ObjN32] }) {}

export class C2SSetGuide extends message(C2SMessage, { TeamId: int64, Guide }) {}

export class S2CSetGuideResp extends message(S2CMessage, { Guide }) {}
