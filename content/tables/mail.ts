import { range, tables } from "./lib/tables";

const Tab = { League: 1, Transfers: 2, System: 3 } as const;

/**
 * A mail's sub-type is its type times 1000 plus a running number. Mails of a sub-type without a row
 * are not listed.
 */
const mailTypes: [type: number, name: string, subTypes: number, tab: number][] = [
  [1, "Transfer", 9, Tab.Transfers],
  [2, "Injury", 3, Tab.League],
  [4, "Cup", 5, Tab.League],
  [5, "Regular season", 1, Tab.League],
  [6, "League", 3, Tab.League],
  [7, "Friendly match", 2, Tab.League],
  [8, "Purchase", 3, Tab.System],
  [9, "Gift pack", 2, Tab.System],
  [10, "Announcement", 1, Tab.System],
  [11, "Draft", 3, Tab.Transfers],
  [12, "Bankruptcy", 6, Tab.System],
  [13, "Grant", 1, Tab.System],
  [14, "Finance", 5, Tab.System],
  [15, "Friends", 3, Tab.System],
  [16, "Betting", 4, Tab.System],
  [17, "Union", 5, Tab.System],
];

/** Mails that only report something, and so need no red corner. */
const QUIET = [1009, 2003, 6003, 8003, 14001, 14004, 14005, 15001, 15002];
const GIFT_KINDS = range(1, 2);

export default tables({
  notice_notification: mailTypes.flatMap(([type, Desc, subTypes, Type]) =>
    range(1000 * type + 1, 1000 * type + subTypes).map((ID) => ({
      ID,
      Desc,
      Type,
      Notify: QUIET.includes(ID) ? 0 : 1,
    })),
  ),
  pingtailibaotype: GIFT_KINDS.map((ID) => ({ ID, TypeIDKey: `gift_mail_title${ID}` })),
  pingtailibaotip: GIFT_KINDS.map((ID) => ({ ID, TipKey: `gift_mail_text${ID}` })),
});
