import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import { EParameter } from "../../../parameter_def";
import { EGameEvent } from "../../QGameEvent";
import type { MatchLayout } from "../screen/MatchView";

/** The box in which the user comments on a live match, and switches comments on and off. */
export class TalkBox {
  /** Kept from one match to the next. */
  private _comments_shown = true;

  constructor(private readonly _ui: MatchLayout) {
    UIScene.EasySetNormalClick(_ui.btn_send, this, this._Send);
    UIScene.EasySetNormalClick(_ui.box_bullet_on_off, this, this._Switch);
  }

  Start(isLive: boolean): void {
    const ui = this._ui;
    ui.box_talk.visible = isLive;
    ui.btn_send.label = TR("live_tip1");
    ui.btn_on.label = TR("live_tip2");
    ui.btn_off.label = TR("live_tip3");
    this._ShowSwitch();
  }

  Write(text: string): void {
    this._ui.textInput_talk.text = text;
  }

  private _Send(): void {
    const { text } = this._ui.textInput_talk;
    const objection = objectionTo(text);
    if (objection) Application.MessageBoxOk("", objection);
    else
      g_game.mgr_bullet_screen.SendBarrage(text, () => {
        this.Write("");
        this._ui.textInput_talk.refocus();
      });
  }

  private _Switch(): void {
    this._comments_shown = !this._comments_shown;
    g_game.mgr_bullet_screen.IsShield(!this._comments_shown);
    this._ShowSwitch();
    if (!this._comments_shown) g_game.message.Send(EGameEvent.MatchLiveBulletClear);
    g_game.message.Send(EGameEvent.MatchLiveBulletOnOff, this._comments_shown);
  }

  private _ShowSwitch(): void {
    this._ui.btn_on.visible = this._comments_shown;
    this._ui.btn_off.visible = !this._comments_shown;
  }
}

/** The most important reason not to send a comment, if there is one. */
function objectionTo(text: string): string | undefined {
  const comments = g_game.mgr_bullet_screen;
  const pause = g_game.GetParamVal(EParameter.LiveCommentInterval);
  const longest = g_game.GetParamVal(EParameter.LiveCommentMaxLength);
  if (g_game.mgr_dfa_pattern.IsContainIllegal(text)) return TR("live_tip17");
  if (text.length > longest) return TR("live_tip4", longest);
  if (g_game.GetServerTime() - comments.GetLastSendTime() < pause) return TR("live_tip5", pause);
  // Must precede the check for repeats: the last comment is also empty until one has been sent.
  if (!text.trim()) return TR("live_tip13");
  return text === comments.GetLastSendContant() ? TR("live_tip6") : undefined;
}
