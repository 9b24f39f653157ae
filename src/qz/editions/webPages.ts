import { shell } from "../../shell";
import { env } from "../../utils/env";

const WEB_VIEW_INSET = 5;

/** Shows a web page over the game. Only the native shell can do this. */
export function OpenWebView(url: string): void {
  const { clientWidth, clientHeight } = shell.page;
  const inset = WEB_VIEW_INSET;
  shell.native?.OpenWebView?.(url, inset, inset, clientWidth - 2 * inset, clientHeight - 2 * inset);
}

export function OpenAgreement(): void {
  OpenWebView(`${env.resourceHost}qzh5/agreement_cn.htm?v=0`);
}

export function OpenPrivacyPolicy(): void {
  OpenWebView(`${env.resourceHost}qzh5/privacy_policy_cn.htm?v=1`);
}
