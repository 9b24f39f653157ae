import { Application } from "../../game/Application";
import { TR } from "../../game/globals";
import { asData, type ServiceData, type ServiceState } from "../../net/serviceReply";
import { CBase64Tool } from "../../utils/CBase64Tool";
import { parseJsonObject } from "../../utils/common_func";
import { literal } from "../../utils/literal";

// The stores' answers hold receipts and tokens, so they are never written to the console.

/** The account service will never accept this receipt. */
const RECEIPT_REJECTED = 20;

/** Reads a nested object, which the shells send either as it is or as a JSON text. */
export function objectOf(value: unknown): ServiceData | undefined {
  return typeof value === "string" ? parseJsonObject(value) : asData(value);
}

/** Reads a list of nested objects, and leaves out those that cannot be read. */
export function objectsOf(list: unknown): ServiceData[] {
  return Array.isArray(list) ? list.map(objectOf).filter((entry) => entry !== undefined) : [];
}

/** The native shell's notices are the base64 of a JSON text. */
export function decodeNotice(text: string): ServiceData | undefined {
  try {
    return parseJsonObject(CBase64Tool.decodeToStr(text));
  } catch {
    return undefined;
  }
}

/** Shows the text without reading markup, as it may hold a store's or a service's own words. */
export function showProblem(text: string): void {
  Application.MessageBoxOk("", literal(text));
}

export function showUnreadableReply(): void {
  showProblem(TR("recharge_unreadable_reply"));
}

export function showRejectedPurchase(): void {
  showProblem(TR("Recharge_failed_notice2"));
}

export function showComingByMail(): void {
  showProblem(TR("recharge_by_mail"));
}

export enum EReceiptVerdict {
  Accepted,
  Rejected,
  /** No final answer. The payment is claimed again later. */
  Undecided,
}

export type VerdictHandler = (verdict: EReceiptVerdict) => void;

export function judgeReceipt(failure: ServiceState | undefined): EReceiptVerdict {
  if (!failure) return EReceiptVerdict.Accepted;
  if (failure.code === RECEIPT_REJECTED) return EReceiptVerdict.Rejected;
  console.error(`CommitReceiptFailed Message Error Code:${failure.code} Msg:${failure.msg}`);
  return EReceiptVerdict.Undecided;
}
