import { isRecord, parseJsonObject } from "../utils/common_func";

/** The members of a JSON object that an outside party wrote: nothing is known of their types. */
export type ServiceData = Readonly<Record<string, unknown>>;

export interface ServiceState {
  code: number;
  msg: string;
}

export enum EServiceCode {
  Unreadable = -3,
  NoReply = -1,
  Success = 1,
  UnknownAccount = 30,
}

const NO_MESSAGE = "????";

/** Whether there was no readable answer. The service may still have carried out the request. */
export function isUnanswered({ code }: ServiceState): boolean {
  return code === EServiceCode.NoReply || code === EServiceCode.Unreadable;
}

export function asData(value: unknown): ServiceData | undefined {
  return isRecord(value) ? value : undefined;
}

/** The value as a text, or "" if it is neither text nor number. Ids from outside may be either. */
export function textOf(value: unknown): string {
  return typeof value === "string" || typeof value === "number" ? String(value) : "";
}

export function readServiceReply(body: unknown): { state: ServiceState; data?: ServiceData } {
  if (typeof body !== "string" || !body) {
    return { state: { code: EServiceCode.NoReply, msg: NO_MESSAGE } };
  }
  const reply = parseJsonObject(body);
  const state = asData(reply?.state);
  if (!state) return { state: { code: EServiceCode.Unreadable, msg: NO_MESSAGE } };
  return { state: { code: Number(state.code), msg: textOf(state.msg) }, data: asData(reply?.data) };
}
