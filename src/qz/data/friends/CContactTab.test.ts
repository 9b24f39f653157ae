/*
 * Checks the order and the limits of contact lists, and the order of messages in a conversation.
 * The helpers fill a list through server records and add messages the way restored ones are added,
 * so that each test sets the unread state itself.
 */
import { expect, test } from "vitest";
import { Contact } from "../../../proto/msgprotoclass_qz";
import type { CContactMsgBox } from "./CContactMsgBox";
import { CContactTab, CRecentContactTab } from "./CContactTab";
import { CMessage } from "./CMessage";

const ids = (boxes: CContactMsgBox[]) => boxes.map(({ role }) => role.id);

function filled<Tab extends CContactTab>(tab: Tab, clubs: [id: string, name?: string][]): Tab {
  tab.UpdateFromMsg(clubs.map(([TeamId, Name]) => new Contact({ TeamId, Name })));
  return tab;
}

/**
 * Passes false for `isNew`, so the box stays read and keeps its name.
 */
function write(box: CContactMsgBox, time: number): void {
  const message = new CMessage();
  message.InitFromLocal({ sender: box.role.id, receiver: "1", content: "", time });
  box.AddMessage(message, false);
}

test("contacts with ids below 4294967295 come first, sorted by id, and the others follow in the server's order", () => {
  // An object lists integer keys up to 4294967294 in ascending order and all others as they were
  // added. The second "70" is ignored, as its club is already listed.
  const tab = filled(new CContactTab(9), [["9000000001"], ["4294967295"], ["70"], ["8"], ["70"]]);
  expect(ids(tab.arr_contact)).toEqual(["8", "70", "9000000001", "4294967295"]);
});

test("contacts sorted by name begin with the unread ones, then come Chinese names descending, then the rest ascending", () => {
  // Each name's index becomes its id. The empty name has no first code unit, so it doesn't count
  // as Chinese and sorts before "A".
  const names = ["b", "中", "", "z", "龙", "A"];
  const tab = filled(
    new CContactTab(9),
    names.map((name, id) => [String(id), name]),
  );
  tab.arr_contact[3].all_read = false;
  expect(tab.arr_contact_by_name.map(({ role }) => role.name)).toEqual([
    "z",
    "龙",
    "中",
    "",
    "A",
    "b",
  ]);
});

test.each([
  ["the list of recent contacts is shortened to its limit", CRecentContactTab, ["2", "4"]],
  ["any other list of contacts may exceed its limit", CContactTab, ["1", "2", "3", "4"]],
])("%s", (_name, Tab, left) => {
  // Club 1 gets no message and is the first to go. Of the other three, two fit: club 2 stays
  // because it is unread, despite having the oldest message, and club 4 because it is later than
  // club 3.
  const tab = filled(new Tab(2), [["1"], ["2"], ["3"], ["4"]]);
  const [, unread, older, newer] = tab.arr_contact;
  for (const [time, box] of [unread, older, newer].entries()) write(box, time);
  unread.all_read = false;
  // For recent contacts, counting is what shortens the list, so this has to come before the ids
  // are compared.
  expect(tab.GetContactNum()).toBe(left.length);
  expect(tab.is_full).toBe(true);
  expect(ids(tab.arr_contact)).toEqual(left);
});

test("a chat message that arrives late is listed by its time", () => {
  const [box] = filled(new CContactTab(1), [["1"]]).arr_contact;
  for (const time of [10, 30, 20]) write(box, time);
  expect([box.arr_msg.map(({ time }) => time), box.last_msg_time]).toEqual([[10, 20, 30], 30]);
});
