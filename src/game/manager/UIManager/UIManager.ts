import { type Sprite, stage } from "../../../engine";
import { GameManager } from "../GameManager";
import type { AnyScreen } from "./UIController";
import type { UIScene } from "./UIScene";
import { keepTopSpace } from "./UISceneLayout";

/** Keeps every screen under its name and lays their scenes out when the window changes. */
export class UIManager extends GameManager {
  private readonly _ui_map = new Map<string, AnyScreen>();

  /** Sets whether a strip at the top stays free for a notch or for the host's bar. */
  static SetKeepTopSpace(on: boolean): void {
    keepTopSpace(on);
  }

  /** Every screen, in the order of registration. */
  get screens(): AnyScreen[] {
    return [...this._ui_map.values()];
  }

  Initialize(): void {
    stage.on("resize", this, this._OnResize);
    stage.on("blur", this, this._OnResize);
    this._OnResize();
  }

  Destroy(): void {
    stage.off("resize", this).off("blur", this);
    for (const screen of this._ui_map.values()) screen.Destroy();
    this._ui_map.clear();
  }

  AddUI<Screen extends AnyScreen>(screen: Screen): Screen {
    if (this._ui_map.has(screen.name)) throw new Error(`AddUI with same name:${screen.name}`);
    this._ui_map.set(screen.name, screen);
    screen.Initialize();
    return screen;
  }

  FindUI(name: string): AnyScreen | undefined {
    return this._ui_map.get(name);
  }

  FindScene(screen: AnyScreen | undefined, name: string): UIScene | undefined {
    return screen?.FindScene(name);
  }

  /** The control at "scene/child/child". */
  FindItem(screen: AnyScreen | undefined, path: string): Sprite | undefined {
    const [scene, ...names] = path.split("/");
    return this.FindScene(screen, scene)?.FindItem(names);
  }

  /**
   * Finds a control below a member of a scene. `scenePath` is "scene/member", and `itemPath` is
   * "child/child", or "" for the member itself.
   */
  FindItemEx(
    screen: AnyScreen | undefined,
    scenePath: string,
    itemPath: string,
  ): Sprite | undefined {
    const [scene, ...members] = scenePath.split("/");
    if (members.length === 0) return undefined;
    const member = members.length === 1 ? members[0] : undefined;
    return this.FindScene(screen, scene)?.FindItemEx(member, itemPath ? itemPath.split("/") : []);
  }

  private _OnResize(): void {
    for (const screen of this._ui_map.values()) screen.OnUIManagerResize();
  }
}
