/*
 * Checks the exact JSON and signature of a service request, computing the expected MD5 with Node's
 * own crypto instead of the project's digest.
 */
import { createHash } from "node:crypto";
import { expect, it } from "vitest";
import { NetClientSigner } from "./NetClientSigner";
import { NetMessageSDK } from "./NetMessageSDK";

const md5 = (text: string) => createHash("md5").update(text).digest("hex");

it("the signature of a service request covers all fields except those marked as unsigned, in their original order or sorted by name", () => {
  const message = new NetMessageSDK("/x", "service", { roleid: 1, ptype: "", param1: "球" });
  message.setData("tokentype", 2, true);
  // Setting `roleid` again changes its value but keeps its first place in both the data and the
  // signature.
  message.setData("roleid", 42);
  message.sign = new NetClientSigner("3", "K");
  const data = '{"roleid":42,"ptype":"","param1":"球","tokentype":2}';
  const sign = md5("3roleid=42ptype=param1=球K");
  expect(message.WriteJson()).toBe(`{"id":0,"service":"service","data":${data},"sign":"${sign}"}`);

  message.sortKeys();
  // Sorting moves `param1` to the front of the signed text.
  expect(message.WriteJson()).toContain(md5("3param1=球ptype=roleid=42K"));
});
