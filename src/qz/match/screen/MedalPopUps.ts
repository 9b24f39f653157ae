/*
 * Keeps a queue of medals per player and plays its first entry on the image it is handed. Add
 * appends, while Draw starts, fades and finally removes that entry, so the next one begins on a
 * later call. Time is counted in match frames, so a pop-up stands still when they do.
 */
import type { Image } from "../../../engine";
import { g_game } from "../../../game/globals";
import { EParameter } from "../../../parameter_def";
import { tableColor } from "../../tools/tint";
import type { MedalChange } from "../record/Frame";
import { FRAMES_PER_SECOND } from "../record/format";

interface PopUp {
  skill_id: number;
  /** The frame at which it began to show. */
  start_time?: number;
}

/** Medals that took effect, shown one after another on their player while he is on the court. */
export class MedalPopUps {
  /** By player index. */
  private readonly _queues = new Map<number, PopUp[]>();
  private readonly _fade_in_ms = g_game.GetParamVal(EParameter.MedalEffectFadeInMs);
  private readonly _fade_out_ms = g_game.GetParamVal(EParameter.MedalEffectFadeOutMs);
  private readonly _total_ms =
    this._fade_in_ms + g_game.GetParamVal(EParameter.MedalEffectStayMs) + this._fade_out_ms;

  Add(changes: readonly MedalChange[]): void {
    for (const { index, list } of changes) {
      const added = list.map((skill_id) => ({ skill_id }));
      // Builds a new array around the same entries, so a pop-up already showing keeps its
      // start_time.
      this._queues.set(index, [...(this._queues.get(index) ?? []), ...added]);
    }
  }

  Clear(): void {
    this._queues.clear();
  }

  Draw(playerIndex: number, image: Image, frame: number): void {
    const queue = this._queues.get(playerIndex);
    const popUp = queue?.[0];
    image.visible = popUp !== undefined;
    if (!popUp) return;
    // Must run before start_time is set, as that marks the image as prepared.
    if (popUp.start_time === undefined) showMedal(image, popUp.skill_id);
    popUp.start_time ??= frame;
    const ms = ((frame - popUp.start_time) * 1000) / FRAMES_PER_SECOND;
    image.alpha = this._AlphaAt(ms);
    if (ms > this._total_ms) queue.shift();
  }

  /**
   * With fades of 200 ms and a total of 1000, 50 ms gives 0.25, 500 gives 1 and 900 gives 0.5.
   */
  private _AlphaAt(ms: number): number {
    const left = this._total_ms - ms;
    if (left <= 0) return 0;
    if (ms < this._fade_in_ms) return ms / this._fade_in_ms;
    return left < this._fade_out_ms ? left / this._fade_out_ms : 1;
  }
}

function showMedal(image: Image, skillId: number): void {
  const { honorskill, honorskilllevelup } = g_game.zdb;
  const medal = honorskill.GetData(skillId);
  image.skin = medal ? `ui/honorskill/${medal.SkillIcon}.png` : "";
  // A skill without a row in honorskill has no level either.
  const level = medal && honorskilllevelup.GetData(medal.SkillLV);
  g_game.tools.AddColorFilterToItem(tableColor(level?.SkillLevelColor), image);
}
