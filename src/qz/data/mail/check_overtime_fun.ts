import type { EMailType } from "../../QGameEnum";
import type { MailFunTable } from "./CMailFunTables";

/** No kind of mail is hidden for its age: the server decides how long the box keeps it. */
export function make_check_overtime_fun(): MailFunTable<EMailType> {
  return new Map();
}
