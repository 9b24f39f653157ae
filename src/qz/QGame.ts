import { Game } from "../game/Game";
import { setGame } from "../game/globals";
import { EventManager } from "../game/manager/EventManager";
import { GameTimer } from "../game/manager/GameTimer";
import { LanguageManager } from "../game/manager/LanguageManager";
import { ScheduleManager } from "../game/manager/ScheduleManager";
import { UIArray, UIManager, UIStack } from "../game/manager/UIManager";
import { type DataManagerShortcuts, GameDataManagers, shortcutsOf } from "./GameDataManagers";
import { QGameStateManager } from "./QGameStateManager";

/** Something that awaits a late callback, which must do nothing once the game has restarted. */
export interface GameResertListener {
  OnGameResert(): void;
}

export interface QGame extends DataManagerShortcuts {}

/** The game object, `g_game`: the directory through which everything else is found. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: `Initialize` assigns the shortcuts
export class QGame extends Game {
  // Made anew by `Initialize` at every start and restart.
  declare mgr: GameDataManagers;
  declare ui: UIManager;
  declare ui_stack: UIStack;
  declare ui_array: UIArray;
  declare timer: GameTimer;
  declare message: EventManager;
  declare state: QGameStateManager;
  declare language: LanguageManager;
  declare schedule: ScheduleManager;

  private _arr_game_resert: GameResertListener[] = [];

  constructor() {
    super();
    setGame(this);
  }

  override Initialize(): void {
    this.mgr = new GameDataManagers();
    Object.assign(this, shortcutsOf(this.mgr));
    this._frame = 0;

    this.ui = this.AddManager(UIManager);
    this.ui_stack = this.AddManager(UIStack);
    this.ui_array = this.AddManager(UIArray);
    this.timer = this.AddManager(GameTimer);
    this.message = this.AddManager(EventManager);
    this.state = this.AddManager(QGameStateManager);
    this.language = this.AddManager(LanguageManager);
    this.schedule = this.AddManager(ScheduleManager);

    super.Initialize();
  }

  override Destroy(): void {
    super.Destroy();
    for (const listener of this._arr_game_resert.splice(0).reverse()) listener.OnGameResert();
  }

  AddGameResert(listener: GameResertListener | undefined): void {
    if (listener) this._arr_game_resert.push(listener);
  }

  RemoveGameResert(listener: GameResertListener): void {
    this._arr_game_resert = this._arr_game_resert.filter((it) => it !== listener);
  }
}
