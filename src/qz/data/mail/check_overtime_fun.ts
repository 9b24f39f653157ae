import type { EMailType } from "../../QGameEnum";
import type { MailFunTable } from "./CMailFunTables";

/** Empty, as the server decides how long a mail stays in the box. */
export function make_check_overtime_fun(): MailFunTable<EMailType> {
  return new Map();
}
