import { EffectAnimation, type EffectData } from "./EffectAnimation";

const SPINNER = {
  skin: "ui/u_v01_gametuankuan_zhuangt_1.png.png",
  width: 26,
  height: 26,
  pivotX: 13,
  pivotY: 13,
  scaleX: -1,
};

/** Turns its target once in a second, as a spinner does. */
export class ani_rotateUI extends EffectAnimation {
  static readonly uiView: EffectData = {
    frameRate: 30,
    sprite: SPINNER,
    // biome-ignore format: keyframes read best on one line
    tracks: { rotation: [[0, 0], [30, 360]] },
  };

  constructor() {
    super(ani_rotateUI.uiView);
  }
}
