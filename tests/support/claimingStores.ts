/*
 * Gives tests a table of stores to run through, each row pairing a title with a function that
 * makes the host from a till and the path of the claiming request. Variants of one store share the
 * same path.
 */
import type { Target } from "../../standin/Faults";
import type { FakeHost } from "../hosts";
import * as stores from "../hosts/stores";
import type { Till } from "../hosts/Till";

type Row = [name: string, store: (till: Till) => FakeHost, claim: Target];

/** Stores where the client itself claims a purchase, each with the request that does it. */
export const CLAIMING_STORES: Row[] = [
  ["the App Store", stores.appStore, "/iosRechargeOrderByDic.aspx"],
  ["the App Store in the web shell", stores.appStoreInWebShell, "/iosRechargeOrderByDic.aspx"],
  ["the App Store on an older shell", stores.olderAppStore, "/iosRechargeOrderByDic.aspx"],
  ["Google Play", stores.googlePlay, "/ggrechargeorder.aspx"],
  ["Google Play in the web shell", stores.googlePlayInWebShell, "/ggrechargeorder.aspx"],
  ["Huawei", stores.huawei, "/huawei_client_notify.aspx"],
];
