import type { HSlider } from "../../../engine";
import { g_game } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import type { Layout } from "../../../ui";
import { MATCH_MINUTES } from "../../data/roster/lineup";
import { EGameEvent } from "../../QGameEvent";

type Page = Layout<"scene/gameteam_tap01">;
type Badge = Page[Extract<keyof Page, `spt_show${number}`>];

const TWELVE_O_CLOCK = -90;
const FULL_TURN = 360;

/**
 * Splits one position's minutes between its starter and its substitute: a badge shows them, and a
 * slider sets them.
 */
export class MinutesEditor {
  private readonly _slider: HSlider;

  /** `onChange` is told the starter's minutes. */
  constructor(
    private readonly _badge: Badge,
    private readonly _editor: Page["img_change0"],
    onChange: (minutes: number) => void,
  ) {
    this._slider = this._editor.slid_change;
    this._slider.changeHandler = (minutes) => {
      this._UpdateStaminaTime();
      onChange(minutes);
    };
    UIScene.EasySetNormalClick(this._editor.btn_sub, this, () => this._slider.value--);
    UIScene.EasySetNormalClick(this._editor.btn_add, this, () => this._slider.value++);
    UIScene.EasySetNormalClick(this._badge, this, () =>
      g_game.message.Send(EGameEvent.TeamRosterChangeTime, !this._editor.visible),
    );
  }

  SetMinutes(minutes: number): void {
    this._slider.value = minutes;
    this._UpdateStaminaTime();
  }

  SetEditing(isEditing: boolean): void {
    this._editor.visible = isEditing;
  }

  /** Updates the badge: the minutes of both players, and a pie for the substitute's share. */
  private _UpdateStaminaTime(): void {
    const starter = this._slider.value;
    const substitute = MATCH_MINUTES - starter;
    this._badge.lb_start_time.text = String(starter);
    this._badge.lb_back_time.text = String(substitute);
    const pie = this._badge.spt_back;
    pie.visible = substitute > 0;
    pie.sectorMask = {
      from: TWELVE_O_CLOCK,
      to: TWELVE_O_CLOCK + (FULL_TURN * substitute) / MATCH_MINUTES,
    };
  }
}
