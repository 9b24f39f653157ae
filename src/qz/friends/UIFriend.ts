/*
 * Builds the friend window from a frame with tabs, two content scenes and a hidden dialog for
 * changing the inviter. The frame never touches the content scenes: it sends FriendTabChange, and
 * the controller answers by showing one scene and hiding the other. Closing puts the tab and the
 * unfolded contact list back, so the next opening starts from the contacts.
 */
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { onTabChosen, selectQuietly } from "../common/tabs";
import { EGameEvent } from "../QGameEvent";
import { UIFriendContactScene } from "./UIFriendContactScene";
import { UIFriendInviteScene, UIModifyInviterScene } from "./UIFriendInviteScene";

enum EFriendTab {
  Contacts = 0,
  Invitation = 1,
}

/** The club's contacts, and its invitation code. */
export class UIFriend extends UIController {
  readonly name = "UIFriend";
  private _contacts!: UIFriendContactScene;
  private _invitation!: UIFriendInviteScene;

  Initialize(): void {
    this.AddSceneEx("scene/friend.scene", UIFriendScene);
    this._contacts = this.AddSceneEx("scene/friend_tap01.scene", UIFriendContactScene);
    this._invitation = this.AddSceneEx("scene/friend_tap02.scene", UIFriendInviteScene);
    this.AddSceneEx("scene/modify_inviter_input.scene", UIModifyInviterScene).visible = false;
    // Has to follow the two assignments above, since it sets the visibility of both scenes.
    this._ShowTab(EFriendTab.Contacts);
    this.OnWaitOpen(EGameEvent.FriendOpen, g_game, g_game.RequestGameData, [g_game.mgr_friend]);
    this.On(EGameEvent.FriendClose, this._OnClose);
    this.On(EGameEvent.FriendTabChange, this._ShowTab);
  }

  private _ShowTab(tab: EFriendTab): void {
    this._contacts.visible = tab === EFriendTab.Contacts;
    this._invitation.visible = tab === EFriendTab.Invitation;
  }

  private _OnClose(): void {
    // The contact scene outlives a closing and would otherwise keep the list that was last
    // unfolded.
    this._contacts.ForgetOpenList();
    this.Close();
  }
}

class UIFriendScene extends UIScene<Layout<"scene/friend">> {
  override OnInitialize(): void {
    const { btn_close, tab_change } = this.ui;
    tab_change.selectedIndex = EFriendTab.Contacts;
    onTabChosen(tab_change, (tab) => g_game.message.Send(EGameEvent.FriendTabChange, tab));
    this.SetCloseFun(btn_close, this, () => {
      // The tab is set without relying on its handler, so the change is sent by hand on the next
      // line to switch the scenes too.
      selectQuietly(tab_change, EFriendTab.Contacts);
      g_game.message.Send(EGameEvent.FriendTabChange, EFriendTab.Contacts);
      g_game.message.Send(EGameEvent.FriendClose);
    });
  }

  override OnOpen(): void {
    this.ui.tab_change.visible = g_game.mgr_role_info.is_active_code_enable;
  }
}
