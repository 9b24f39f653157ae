export { UIArray } from "./UIArray";
export { UIClickSound } from "./UIClickSound";
export { type AnyScreen, UIController } from "./UIController";
export { UIManager } from "./UIManager";
export { EUISceneState, UIScene } from "./UIScene";
export { EUIScaleType } from "./UISceneLayout";
export { childOf } from "./UISceneLookup";
export { UIStack } from "./UIStack";
