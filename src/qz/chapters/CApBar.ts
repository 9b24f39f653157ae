import type { Label, ProgressBar, Sprite } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { ConverTimeStr } from "../common/durations";
import { EGameEvent } from "../QGameEvent";

const REFRESH_MS = 250;

/** The club's energy, the time until its next point, and the way to buy more. */
export class CApBar {
  constructor(
    private readonly _scene: UIScene,
    buy: Sprite,
    private readonly _bar: ProgressBar,
    private readonly _number: Label,
    private readonly _time?: Label,
  ) {
    UIScene.EasySetNormalClick(buy, this, () =>
      g_game.message.Send(EGameEvent.PhysicalExchangeOpen),
    );
  }

  /** Keeps the bar up to date until `Stop` is called or the scene closes. */
  Start(): void {
    this._scene.StartCountdown(this.RefreshAllUi, REFRESH_MS);
  }

  Stop(): void {
    this._scene.StopCountdown(this.RefreshAllUi);
  }

  readonly RefreshAllUi = (): void => {
    const { mgr_chapter } = g_game;
    const [energy, most] = [mgr_chapter.GetCurAp(), mgr_chapter.GetMaxAp()];
    this._number.text = `${energy}/${most}`;
    this._scene.SetPgb(this._bar, energy, most);
    if (!this._time) return;
    this._time.text =
      energy < most
        ? TR("pve_level_refresh", ConverTimeStr(mgr_chapter.CalcNextRestoreTime()))
        : "";
  };
}
