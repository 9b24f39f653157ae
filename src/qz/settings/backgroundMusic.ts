/*
 * Starts the background track, also when the settings turn music on again.
 */
import { sound } from "../../engine";

export function playBackgroundMusic(): void {
  sound.playMusic("bgm/ff_kkk.mp3");
}
