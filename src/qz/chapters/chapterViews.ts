// Code shared by the screens of the chapter challenges.

import type { Label, ProgressBar, Sprite } from "../../engine";
import { GameChannel } from "../../game/GameChannel";
import { g_game } from "../../game/globals";
import type { UIScene } from "../../game/manager/UIManager";
import type { CZdbChallengeEnemy, CZdbChallengeGroup } from "../../zdb/rows";
import { STARS_PER_STAGE } from "../data/chapters/challengeStars";
import { type LogoBox, RefreshLogo } from "../tools/logos";
import { EFAQSection } from "../vendors/helpshift/Helpshift";
import { bindHelpButton } from "../vendors/helpshift/helpButton";
import { CApBar } from "./CApBar";

interface ListHead {
  btn_help: Sprite;
  btn_buy_physical: Sprite;
  pgb_physical: ProgressBar;
  lb_physical_num: Label;
  lb_physical_time: Label;
}

/** Binds the help button and the energy bar above a list of chapters or stages. */
export function bindListHead(scene: UIScene, ui: ListHead): CApBar {
  bindHelpButton(ui.btn_help, EFAQSection.PVE_CHALLENGE, GameChannel.IsKolpWeb());
  return new CApBar(
    scene,
    ui.btn_buy_physical,
    ui.pgb_physical,
    ui.lb_physical_num,
    ui.lb_physical_time,
  );
}

export function chapterPicture({ LogoType1 }: CZdbChallengeGroup): string {
  return `ui/challenge/${LogoType1}.png`;
}

export function starsText(chapterId: number): string {
  const { cur, max } = g_game.mgr_chapter.GetChapterStarNum(chapterId);
  return `${cur}/${max}`;
}

export function opponentAt(stageId: number): CZdbChallengeEnemy | undefined {
  const stage = g_game.zdb.challenge_bonus.GetData(stageId);
  return stage && g_game.zdb.challenge_enemy.GetData(stage.Serial);
}

export function drawOpponentLogo(logo: LogoBox, stageId: number): void {
  const opponent = opponentAt(stageId);
  logo.visible = opponent !== undefined;
  if (opponent) RefreshLogo(opponent.TeamIcon, logo);
}

export function hasAllStars(stageId: number): boolean {
  return g_game.mgr_chapter.GetChallengeStarNum(stageId) === STARS_PER_STAGE;
}

/** Sweeps a stage that has all its stars, as often as `sweeps` says. Plays any other stage once. */
export function playStage(stageId: number, sweeps = 1): void {
  if (hasAllStars(stageId)) g_game.mgr_chapter.SendChapterSweep(stageId, sweeps);
  else g_game.mgr_chapter.SendStartChapterBattle(stageId);
}
