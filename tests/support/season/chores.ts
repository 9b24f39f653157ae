// What a user does on any day. Each chore begins and ends on the home screen.
import { List } from "../../../src/engine";
import type { CMail } from "../../../src/qz/data/mail/CMail";
import type { ENewsType } from "../../../src/qz/QGameEnum";
import { TR } from "../../harness";
import { bannerOf } from "../entries/activities";
import { MAIL_LIST } from "../mailWindow";
import { Fold, HOME, type Manager } from "./Manager";

export const LOGIN_DAYS = 7;

const LOGIN = "activity_login";
const MISSIONS = "questsandachievements_tap01/lst_mission";
const MAIL_TABS = [0, 1, 2];

export async function claimLoginGift(manager: Manager, loginDay: number): Promise<void> {
  // Days 1 to 6 are rows counted from zero, so day 3 taps `lst_item/#2`. Day 7 and anything above
  // it go to `box_bottom`.
  const card = loginDay < LOGIN_DAYS ? `lst_item/#${loginDay - 1}` : "box_bottom";
  await manager.tap(`${HOME}/btn_activity`, bannerOf("login"), `${LOGIN}/${card}/img_cost`);
  await manager.agree();
  await manager.tap(`${LOGIN}/btn_close`, "activity/btn_close");
}

export async function collectTraining(manager: Manager): Promise<void> {
  // Without a report to collect, the chore does nothing, so it can be called on any day.
  if (!manager.game.isShown(`${HOME}/btn_training_report`)) return;
  await manager.tap(`${HOME}/btn_training_report`);
  await manager.agree();
  await manager.tap("playertraining_result/btn_ok");
}

/** Returns the names of the missions that paid. */
export async function claimMissions(manager: Manager): Promise<string[]> {
  const { game } = manager;
  const done = `${MISSIONS}/~${TR("MA_reward")}`;
  const names: string[] = [];
  await manager.tap(`${HOME}/box_sub_task`);
  // Ends only when no row carries the reward label any more, so each claim has to take that label
  // off its row.
  while (game.isShown(done)) {
    // Read before the claim, because afterwards the same path may lead to another mission or to
    // none.
    names.push(game.text(`${done}/lb_name`));
    await manager.tap(`${done}/btn_exec`);
    await manager.agree();
  }
  await manager.tap("questsandachievements/btn_close");
  return names;
}

/** Returns the kinds of the mails that paid. */
export async function claimMail(manager: Manager): Promise<ENewsType[]> {
  const { game } = manager;
  // Reads the list anew at each call, since its content changes with the tab.
  const listed = () => game.control(MAIL_LIST, List).array as CMail[];
  const kinds: ENewsType[] = [];
  await manager.visit(Fold.Mail, async () => {
    for (const tab of MAIL_TABS) {
      await manager.tap(`mailbox/tab_fun/item${tab}`);
      // The filter yields a separate array, so the loop keeps its mails even if the list changes.
      // The row is looked up again just before each tap.
      for (const mail of listed().filter((it) => it.is_can_execute && !it.is_execute)) {
        await manager.tap(`${MAIL_LIST}/#${listed().indexOf(mail)}/btn_fun`);
        await manager.agree();
        if (game.isShown("mailbox_getawards")) await manager.tap("mailbox_getawards/btn_close");
        // The filter let in only mails with this flag unset, so if it is set now, the claim went
        // through.
        if (mail.is_execute) kinds.push(mail.mail_sub_type);
      }
    }
    // `visit` taps the home screen's fold button next, so the mailbox must be closed by then.
    await manager.tap("mailbox/btn_close");
  });
  return kinds;
}
