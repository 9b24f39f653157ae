/*
 * Turns three messages into the opening and closing of a dialog, which acts on a single comment
 * through g_game.mgr_bullet_screen. The comment comes with MatchBulletReportOpen, passes through
 * the controller to OnOpen, and is bound there to the buttons that need it, so no field holds it.
 * The close button takes the same road back: it sends a message that the controller answers.
 */
import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { UIController, UIScene } from "../../../game/manager/UIManager";
import type { Layout } from "../../../ui";
import { literal } from "../../../utils/literal";
import type { CBullet } from "../../data/match/CBullet";
import { EGameEvent } from "../../QGameEvent";

/** Lets the user copy or report another club's comment, or block the club or a word. */
export class UIMatchBulletReport extends UIController<[bullet: CBullet]> {
  readonly name = "UIMatchBulletReport";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/game_match_message.scene", UIMatchBulletReprotScene);
    this.On(EGameEvent.MatchBulletReportOpen, this.Open);
    this.On(EGameEvent.MatchBulletReportClose, this.Close);
    // A dialog about a comment must not outlive the match it was made in.
    this.On(EGameEvent.MatchClose, this.Close);
  }
}

class UIMatchBulletReprotScene extends UIScene<Layout<"scene/game_match_message">> {
  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_close, this, () =>
      g_game.message.Send(EGameEvent.MatchBulletReportClose),
    );
    // Bound once, unlike the other action buttons, because blocking a word needs no comment.
    UIScene.EasySetNormalClick(this.ui.btn_block_word, this, this._BlockWord);
  }

  override OnOpen(bullet: CBullet): void {
    const { ui } = this;
    ui.btn_copy.label = TR("live_tip7");
    ui.btn_report.label = TR("live_tip8");
    ui.btn_block_club.label = TR("live_tip9");
    ui.lb_desc.text = TR("live_tip10");
    ui.btn_block_word.label = TR("live_tip11");
    ui.rlb_name.text = literal(bullet.GetSenderName());
    ui.lb_content.text = bullet.GetContent();
    // These handlers carry the comment as an argument, so they are bound on each opening and not
    // in OnInitialize.
    UIScene.EasySetNormalClick(ui.btn_copy, this, this._Copy, [bullet]);
    UIScene.EasySetNormalClick(ui.btn_report, this, this._Report, [bullet]);
    UIScene.EasySetNormalClick(ui.btn_block_club, this, this._BlockClub, [bullet]);
  }

  /**
   * Without this, the labels and handlers would keep the comment of the previous opening.
   */
  override OnReOpen(bullet: CBullet): void {
    this.OnOpen(bullet);
  }

  private _Copy(bullet: CBullet): void {
    const text = bullet.GetContent();
    g_game.tools.CopyStrToClipboard(text, () => announce("Friends_invitation_copy_success"));
    // Sent at once with the copied text, without waiting for the clipboard's callback.
    g_game.message.Send(EGameEvent.MatchLiveBulletCOPY, text);
  }

  private _Report(bullet: CBullet): void {
    g_game.mgr_bullet_screen.SendReportBarrage(bullet, () => announce("live_tip14"));
  }

  private _BlockClub(bullet: CBullet): void {
    g_game.mgr_bullet_screen.AddBlackList(bullet.GetSenderTeamId());
    announce("live_tip16");
  }

  private _BlockWord(): void {
    const input = this.ui.textInput_cotent;
    // With an empty box nothing happens: no word is added and no message appears.
    if (input.text === "") return;
    g_game.mgr_bullet_screen.AddBlackVocabulary(input.text);
    input.text = "";
    announce("live_tip15");
  }
}

function announce(key: string): void {
  Application.MessageBoxOk("", TR(key));
}
