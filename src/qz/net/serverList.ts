import { GameChannel } from "../../game/GameChannel";
import { EChannel } from "../../game/GameEnum";
import { type ServiceData, textOf } from "../../net/serviceReply";
import { shell } from "../../shell";
import { env } from "../../utils/env";
import { QGameChannel } from "../QGameChannel";
import type { ZvConfig } from "./ZvConfig";

export interface ServerEntry {
  id: number;
  name: string;
  http_url: string;
}

const OPENING_NOTICE = "Server_start_notice";
/** The value of `is_open` while the server is closed. */
const SERVER_CLOSED = 2;
const WESTERN_STORES = [EChannel.Google, EChannel.IOS];
const CHINESE_STORES = [EChannel.HWGame, EChannel.UCGame, EChannel.YYBGame];

/** Whether this user may enter whenever the platform centre says that the server is open. */
function followsTheCentre(channel: EChannel): boolean {
  if (WESTERN_STORES.includes(channel)) return true;
  if (CHINESE_STORES.includes(channel) || QGameChannel.IsWeixinZezer()) {
    return QGameChannel.GetAppStr("tishenVersion") === env.reviewMarker;
  }
  return GameChannel.IsKolpWeb() && env.allowedUserIds.includes(shell.query("euid") ?? "");
}

/** The notice that keeps the user out, as a text or a language key; undefined if he may enter. */
export function noticeOf(reply: ServiceData): string | undefined {
  const channel = QGameChannel.GetChannel();
  if (followsTheCentre(channel)) {
    if (Number(reply.is_open) !== SERVER_CLOSED) return undefined;
    return textOf(reply.notice) || OPENING_NOTICE;
  }
  const hasAccess = channel === EChannel.Html5 && shell.query("zvkey") === env.accessCode;
  return hasAccess ? undefined : OPENING_NOTICE;
}

/** Turns the internal server address that the centre names into the public one of its gateway. */
export function publicAddress(serverip: string, useHttps: boolean): string {
  if (!useHttps) return serverip.replace(/^(http:\/\/[^/:]+):10080(?!\d)/, "$1:28002");
  return serverip
    .replaceAll("_", "-")
    .replace(/^http:\/\//, "https://")
    .replace(/^((?:https:\/\/)?[^/:]+):\d+/, "$1");
}

/** The one server to play on: a test server if one is set, or else the one in the reply, if any. */
export function serverOf(
  reply: ServiceData,
  { EnableTestService, TestServer }: ZvConfig,
  useHttps: boolean,
): ServerEntry | undefined {
  const packaged = QGameChannel.GetAppStr("TestServer_Url");
  if (packaged) return { id: 0, name: "D0", http_url: packaged };
  if (EnableTestService && TestServer) {
    const { ServerID, Url, Urls } = TestServer;
    return { id: ServerID, name: `T${ServerID}`, http_url: useHttps ? Urls : Url };
  }
  const [id, serverip] = [Number(reply.serverid), textOf(reply.serverip)];
  if (!serverip || Number.isNaN(id)) return undefined;
  return { id, name: String(id), http_url: publicAddress(serverip, useHttps) };
}
