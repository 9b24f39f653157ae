/*
 * Draws one box for each kind of coach, filled from the club's present staff. An occupied box
 * shows the coach, and a tap on it asks for his details; a vacant one shows an add sign and leads
 * to the trainer market. Two bars on a common scale compare the training limit without a coach and
 * with him. Everything is drawn again on opening and on reopening.
 */
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { EParameter } from "../../parameter_def";
import type { Layout } from "../../ui";
import { PERCENT, ratio } from "../../utils/numbers";
import { trainerTypeName } from "../data/market/CMarketTrainer";
import { type CTrainer, uncoachedLimit } from "../data/training/CTrainer";
import { EMarketTab, type ETrainerType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { drawFace } from "../tools/avatars";
import { drawFlag } from "../tools/flags";

type Post = Layout<"scene/playertraining_tap04">["box_1"];

/**
 * The numbers are also the endings of the layout's names `box_1` to `box_6`. `as const` keeps them
 * as literal types, so that the lookup by name in `RefreshUI` type-checks.
 */
const KINDS = [1, 2, 3, 4, 5, 6] as const satisfies ETrainerType[];

/** The six posts of the coaching staff, each with its training limit. */
export class UITrainingTrainerScene extends UIScene<Layout<"scene/playertraining_tap04">> {
  override OnOpen(): void {
    this.RefreshUI();
  }

  override OnReOpen(): void {
    this.RefreshUI();
  }

  RefreshUI(): void {
    const staff = g_game.mgr_trainer.GetTrainersListInSelfTeam();
    for (const kind of KINDS) this._DrawPost(this.ui[`box_${kind}`], kind, staff.get(kind));
  }

  private _DrawPost(post: Post, kind: ETrainerType, coach: CTrainer | undefined): void {
    const person = post.box_player;
    post.lb_name.text = trainerTypeName(kind);
    this._DrawLimits(post, coach);
    post.spt_add.visible = !coach;
    person.visible = coach !== undefined;
    if (coach) this._DrawCoach(person, coach);

    // Set at each drawing, because the handler holds the coach who has the post at that time.
    UIScene.EasySetNormalClick(post, this, () => {
      if (coach) g_game.message.Send(EGameEvent.TrainingTrainerTipOpen, coach.playerId);
      else goHiring();
    });
  }

  private _DrawLimits(post: Post, coach: CTrainer | undefined): void {
    const ownLimit = uncoachedLimit();
    // A vacant post falls back to the limit without a coach; its second number and bar are hidden
    // below anyway.
    const coachedLimit = coach?.GetTrainingLimit() ?? ownLimit;
    const ownShare = g_game.GetParamVal(EParameter.CoachLimitBarFill) / PERCENT;
    const { lb_old_num: own, lb_new_num: coached, pgb_new: coachedBar } = post;
    own.text = String(ownLimit);
    own.visible = !coach;
    post.pgb_old.value = ownShare;
    coached.text = String(coachedLimit);
    // Scales the first bar's share by the relation of the two limits, so equal limits give bars of
    // equal length.
    coachedBar.value = ownShare * ratio(coachedLimit, ownLimit);
    coached.visible = coachedBar.visible = coach !== undefined;
  }

  private _DrawCoach(person: Post["box_player"], coach: CTrainer): void {
    // The coach's level is the key into the trainer table, whose row supplies the name of the
    // grade.
    const grade = g_game.zdb.trainer.GetData(coach.GetTrainerLevel());
    drawFlag(coach.GetNational(), person.spt_country, person.lb_lv_name);
    person.lb_lv_name.text = TR(grade?.Key ?? "");
    // Chinese would wrap anywhere, so a foreign name is broken between its parts.
    person.lb_name.text = coach.playerName.replace("·", "·\n");
    drawFace(person.box_head, coach?.playerFace);
  }
}

function goHiring(): void {
  g_game.message.Send(EGameEvent.MarketOpen, EMarketTab.Trainer);
  g_game.message.Send(EGameEvent.TrainingClose);
}
