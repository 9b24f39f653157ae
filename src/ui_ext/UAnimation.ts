import type { Scene } from "../engine";
import { g_game } from "../game/globals";

/** The entrance animation that a scene file may attach to its root. */
export interface UAnimation {
  /** Steps as "kind,delay in seconds,member,argument", with ",1" added to loop an effect. */
  aniArr?: string[];
  autoPlayAni?: boolean;
}

const SET_VISIBLE = "1";
const PLAY_EFFECT = "2";
const REQUIRED_FIELDS = 4;

/** Plays the scene's entrance animation, or nothing at all if one of its steps is incomplete. */
export function playEntrance(scene: Scene): void {
  const steps = scene.getComponent<UAnimation>("UAnimation")?.aniArr?.map((it) => it.split(","));
  if (!steps || steps.some((fields) => fields.length < REQUIRED_FIELDS)) return;
  const sequence = g_game.animation.PlayComplex();
  for (const [kind, delay, member, argument, loops] of steps) {
    const node = scene.members.get(member);
    if (!node) continue;
    if (kind === SET_VISIBLE) sequence.PlayVisible(Number(delay), node, argument === "1");
    if (kind === PLAY_EFFECT) {
      sequence.PlayAnimationEffect(Number(delay), node, `${argument}UI`, loops === "1");
    }
  }
  sequence.Play();
}
