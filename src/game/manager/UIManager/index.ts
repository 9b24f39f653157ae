export { type ScreenMemory, scrollBack } from "./ScreenMemory";
export { UIArray } from "./UIArray";
export { UIClickSound } from "./UIClickSound";
export { type AnyScreen, UIController } from "./UIController";
export { UIManager } from "./UIManager";
export { EUISceneState, UIScene } from "./UIScene";
export { EUIScaleType } from "./UISceneLayout";
export { UIStack } from "./UIStack";
