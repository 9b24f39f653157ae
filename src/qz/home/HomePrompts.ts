/*
 * Attaches the red dots of the home screen's lower half, pairing each kind of prompt with the
 * control that it marks. The dots form one group, so that they can be disposed of together when
 * `Create` runs again, as it does at each opening and change of language.
 */
import { g_game } from "../../game/globals";
import type { Cell, Layout } from "../../ui";
import { PromptActivity } from "../prompt/activityPrompts";
import { PromptAllMatch, PromptPVE, PromptSchedule } from "../prompt/competitionPrompts";
import { PromptFinance } from "../prompt/financePrompts";
import { PromptMail } from "../prompt/mailPrompts";
import { PromptMarket } from "../prompt/marketPrompts";
import { PromptExtension } from "../prompt/PromptExtension";
import { PromptGroup } from "../prompt/PromptGroup";
import { PromptTeamManager } from "../prompt/rosterPrompts";
import { PromptFriend, PromptUnion } from "../prompt/socialPrompts";
import { PromptTrain } from "../prompt/trainingPrompts";

/** The home screen's red dots. */
export class HomePrompts {
  private _group?: PromptGroup;

  /** Disposes of any earlier dots first, as their polls would otherwise go on. */
  Create(ui: Layout<"scene/gamescene_main2">): void {
    this._group?.Dispose();
    const group = new PromptGroup();
    this._group = group;
    const cells = ui.list_exbtn.cells as Cell<"scene/gamescene_main2", "list_exbtn">[];
    // The buttons are told apart only by their position, so this order has to match the entries
    // that fill the list. A change there without one here would put dots on the wrong buttons.
    const [schedule, competitions, union, mail, friends] = cells.map((cell) => cell.btn_fun);

    g_game.mgr_finance.business_activity.SendGetBusinessActivity();
    // `AddToCorner` takes the button to be marked, while the market and the challenge pass a
    // corner sprite of their own to `Add`.
    group.AddToCorner(PromptFinance, ui.btn_economy);
    group.AddToCorner(PromptTrain, ui.box_training);
    group.AddToCorner(PromptUnion, union);
    group.AddToCorner(PromptFriend, friends);
    group.Add(PromptMarket, ui.spt_market_corner);
    group.AddToCorner(PromptTeamManager, ui.btn_roster);
    group.AddToCorner(PromptAllMatch, competitions);
    group.AddToCorner(PromptSchedule, schedule);
    group.Add(PromptPVE, ui.spt_challenge_corner);
    group.AddToCorner(PromptActivity, ui.btn_activity);
    group.AddToCorner(PromptExtension, ui.btn_switch);
    group.AddToCorner(PromptMail, mail);
  }
}
