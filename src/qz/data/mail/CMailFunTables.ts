import type { CMail } from "./CMail";
import { make_check_overtime_fun } from "./check_overtime_fun";
import { make_excute_mail_fun } from "./excute_mail_fun";
import { make_get_mail_bouns_fun } from "./get_mail_bouns_fun";
import { make_new_mail_handler } from "./new_mail_handler";

export type MailFunTable<Key> = Map<Key, (mail: CMail) => void>;

/** The functions that handle each kind of mail. A kind without an entry needs no handling. */
export class CMailFunTables {
  /** Called once for each mail that arrives. */
  readonly map_new_mail_handler = make_new_mail_handler();
  /** Called at the end of every update of a mail. */
  readonly map_check_overtime_fun = make_check_overtime_fun();
  /** Presents a mail's award. All cup mails share one entry. */
  readonly map_excute_mail_fun = make_excute_mail_fun();
  /** Called after a mail's bonus has been collected. */
  readonly map_get_mail_bouns_fun = make_get_mail_bouns_fun();
}
