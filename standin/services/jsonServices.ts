import { createHash } from "node:crypto";
import { zvconfig } from "../../content/files/zvconfig";
import { parseJsonObject } from "../../src/utils/common_func";
import { type Feature, type HttpRequest, Refusal, refuse } from "../feature";
import type { Moment } from "../world/state";

export interface ServiceRequest {
  service: string;
  data: Record<string, string | number>;
  game: { cpid: number; gameid: number; channelid: number; serverid: number };
  sign: string;
  deviceid?: string;
}

/** Returns the reply's data, or calls `refuse`. */
export type ServiceHandler = (
  request: ServiceRequest,
  at: Moment,
  headers: HttpRequest["headers"],
) => object;

/**
 * By path, such as "/centre/getloginuid.aspx"; a function of the game API adds "#" and its number.
 */
export type ServiceHandlers = Record<string, ServiceHandler>;

const BAD_REQUEST = 10;
const BAD_SIGNATURE = 11;
export const BAD_CREDENTIAL = 20;
const IOS_CLIENT = 2;

/** These are signed in the order of sending, all others sorted. */
const UNSORTED_PATHS = [
  "/centre/gameapi.aspx",
  "/centre/getloginuid.aspx",
  "/centre/createorder.aspx",
  "/account/register.aspx",
  "/account/userloginv2.aspx",
];
const UNSIGNED_KEYS = ["sub_channel", "tokentype", "pemail", "amount_multiple", "param"];

export function md5(text: string): string {
  return createHash("md5").update(text).digest("hex");
}

/** The world uses user ids as keys of plain objects, where only digits are sure to be safe. */
export function userIdOf(value: unknown): string {
  return /^\d+$/.test(String(value)) ? String(value) : refuse(BAD_CREDENTIAL, "not a user id");
}

function isFlatRecord<T>(value: T): value is T & object {
  if (typeof value !== "object" || value === null) return false;
  return Object.values(value).every((it) => it === null || typeof it !== "object");
}

function keyOf(path: string, cpid: number): string {
  if (path.startsWith("/centre/")) return zvconfig.zvCenter.key;
  return cpid === IOS_CLIENT ? zvconfig.zvSdk.key_ios : zvconfig.zvSdk.key;
}

function checked(path: string, request: Partial<ServiceRequest>): ServiceRequest {
  const { service, data, game, sign } = request;
  if (!service || !sign || !isFlatRecord(data) || !isFlatRecord(game)) {
    refuse(BAD_REQUEST, "unreadable request");
  }
  const keys = Object.keys(data).filter((key) => !UNSIGNED_KEYS.includes(key));
  if (!UNSORTED_PATHS.includes(path)) keys.sort();
  const pairs = keys.map((key) => `${key}=${data[key]}`).join("");
  if (sign !== md5(`${game.cpid}${pairs}${keyOf(path, game.cpid)}`)) {
    refuse(BAD_SIGNATURE, "bad signature");
  }
  return { ...request, service, data, game, sign };
}

function answer(work: () => object): object {
  try {
    return { state: { code: 1, msg: "ok" }, data: work() };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return { state: { code: error.code, msg: error.message }, data: error.data };
  }
}

/** A feature's `serve` for signed JSON requests to the platform centre and the account service. */
export function jsonServices(handlers: ServiceHandlers): Feature["serve"] {
  return (path, { body, headers }, at) => {
    const request: Partial<ServiceRequest> = parseJsonObject(new TextDecoder().decode(body)) ?? {};
    const number = isFlatRecord(request.data) ? request.data.function : undefined;
    const handler = handlers[path] ?? handlers[`${path}#${number}`];
    if (!handler) return undefined;
    const reply = answer(() => handler(checked(path, request), at, headers));
    return {
      status: 200,
      headers: { "Content-Type": "application/json" },
      // Ids are sent as numbers, even if `JSON.parse` would round them.
      body: JSON.stringify(reply).replace(/(id":)"([1-9]\d*)"/g, "$1$2"),
    };
  };
}
