import { Dialog, registerClass, Scene, View } from "../engine";
import { UGridPanel, UList, UListPanel, URichLabel } from "../ui_ext";
import { ani_rotateUI } from "./ani_rotateUI";
import { SCENES, type SceneMembers } from "./scenes.generated";

/** A scene's folder and name, such as "scene/nogold_tips". */
export type ScenePath = keyof SceneMembers;

/** The type of a scene's `ui`. A union of paths gives the controls that those scenes share. */
export type Layout<Path extends ScenePath> = Scene & SceneMembers[Path];

const CONTROLS = { URichLabel, UList, UListPanel, UGridPanel };
const KINDS = { Scene, View, Dialog };

/** Makes the extended controls, the effects and the scenes' classes known to the engine's loader. */
export function registerSceneClasses(): void {
  for (const [name, control] of Object.entries(CONTROLS)) registerClass(name, control);
  registerClass("ui.animation.ani_rotateUI", ani_rotateUI);
  for (const [folder, scenes] of Object.entries(SCENES)) {
    for (const [name, kind] of Object.entries<keyof typeof KINDS>(scenes)) {
      const Kind: typeof Scene = KINDS[kind];
      registerClass(`ui.${folder}.${name}UI`, class extends Kind {});
    }
  }
}
