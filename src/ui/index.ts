import { Dialog, registerClass, Scene, View, type WithCells } from "../engine";
import { UGridPanel, UList, UListPanel, URichLabel } from "../ui_ext";
import { ani_rotateUI } from "./ani_rotateUI";
import { SCENES, type SceneMembers } from "./scenes.generated";

/** A scene's folder and name, such as "scene/nogold_tips". */
export type ScenePath = keyof SceneMembers;

/** The type of a scene's `ui`. A union of paths gives the controls that those scenes share. */
export type Layout<Path extends ScenePath> = Scene & SceneMembers[Path];

type CellsOf<List> = List extends WithCells<infer Cells> ? Cells : never;

/** The names of the lists in a scene or a cell. */
type ListName<Holder> = {
  [Name in keyof Holder]: "cellTypes" extends keyof Holder[Name] ? Name : never;
}[keyof Holder];

/** A cell of a list that is itself in a cell. */
export type InnerCell<
  Holder,
  Name extends ListName<Holder>,
  Template extends number = number,
> = CellsOf<Holder[Name]>[Template];

/**
 * A cell of a scene's list, with its named controls as properties. For a list with several
 * templates this is the union of their cells. Narrow it by `"lb_name" in cell`, or pick one cell by
 * `Template`.
 */
export type Cell<
  Path extends ScenePath,
  Name extends ListName<SceneMembers[Path]>,
  Template extends number = number,
> = InnerCell<SceneMembers[Path], Name, Template>;

const CONTROLS = { URichLabel, UList, UListPanel, UGridPanel };
const KINDS = { Scene, View, Dialog };

/** Makes the extended controls, the effects and the scenes' classes known to scene files. */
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
