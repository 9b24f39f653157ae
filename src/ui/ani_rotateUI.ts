import { EffectAnimation, type EffectData } from "./EffectAnimation";

/** Turns its target once in a second, as a spinner does. */
export class ani_rotateUI extends EffectAnimation {
  // biome-ignore format: keyframes read best on one line
  static readonly uiView: EffectData = { frameRate: 30, tracks: { rotation: [[0, 0], [30, 360]] } };

  constructor() {
    super(ani_rotateUI.uiView);
  }
}
