/*
 * Draws the mail, friend and union buttons for one club and binds their clicks. Visibility and
 * skin come from the friend, union and role managers at the time of drawing, so a later change
 * shows only after another call. A chat opens through an event that carries the contact, while
 * friendship and invitations go out as requests with callbacks. Only the friend button's path uses
 * `redraw`.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { literal } from "../../utils/literal";
import { confirmThen } from "../common/confirmThen";
import type { CTeam } from "../data/club/CTeam";
import type { CContactMsgBox } from "../data/friends/CContactMsgBox";
import { NO_UNION } from "../data/unions/Union";
import { EGameEvent } from "../QGameEvent";

type Buttons = Pick<Layout<"scene/teamoverview_tap01">, "btn_mail" | "btn_friend" | "btn_union">;

/**
 * Draws the buttons to contact another club. They are hidden for the user's own club and for
 * computer clubs.
 */
export function drawContactButtons(buttons: Buttons, team: CTeam, redraw: () => void): void {
  const { btn_mail, btn_friend, btn_union } = buttons;
  const { mgr_friend, mgr_union, mgr_role_info } = g_game;
  const teamId = team.GetTeamId();
  const hasManager = teamId !== mgr_role_info.role_id && !team.IsAI();
  // The friends list shows the club as it was when it was last met.
  if (mgr_friend.CheckIsFriend(teamId)) updateContact(team);
  // Can be undefined, as when there is no member record, so the visibility below compares it with
  // `true` to get a plain boolean.
  const mayInvite = mgr_union.has_joined_union && mgr_union.self_union_member?.HasInvitePermission;

  // Blacklisting a club hides only the mail button; the friend button stays.
  btn_mail.visible = hasManager && !mgr_friend.CheckInBlackList(teamId);
  btn_friend.visible = hasManager;
  btn_friend.skin = mgr_friend.CheckIsFriend(teamId)
    ? "ui/basic/button_delfriend.png"
    : "ui/basic/button_addfriend.png";
  btn_union.visible = hasManager && team.unionId === NO_UNION && mayInvite === true;

  UIScene.EasySetNormalClick(btn_mail, buttons, () => openChat(team));
  UIScene.EasySetNormalClick(btn_friend, buttons, () => toggleFriendship(team, redraw));
  UIScene.EasySetNormalClick(btn_union, buttons, () => inviteToUnion(team));
}

function openChat(team: CTeam): void {
  g_game.message.Send(EGameEvent.FriendChatOpen, updateContact(team));
}

/** Gives the contact with the club its latest name and logo, and returns it. */
function updateContact(team: CTeam): CContactMsgBox {
  const contact = g_game.mgr_friend.role_contact.GetContact(team.GetTeamId());
  contact.role.UpdateFromTeam(team);
  return contact;
}

/**
 * Tests the friendship again at the click, so the action follows the manager's state and not the
 * skin drawn earlier. Adding is sent at once, while deleting asks first.
 */
function toggleFriendship(team: CTeam, redraw: () => void): void {
  const { mgr_friend } = g_game;
  const teamId = team.GetTeamId();
  // Builds a callback: the text is fixed now, but the message and the redraw wait until the
  // request's callback runs.
  const report = (text: string) => () => {
    Application.MessageBoxOk("", text);
    redraw();
  };
  if (!mgr_friend.CheckIsFriend(teamId)) {
    mgr_friend.SendAddFriend(teamId, report(TR("friend_send_success")));
    return;
  }
  const question = TR("friend_delete_tips", literal(team.name));
  confirmThen(question, () =>
    mgr_friend.SendDeleteFriend(teamId, report(TR("error_code_zhanken10"))),
  );
}

function inviteToUnion(team: CTeam): void {
  // Read once, so the question and the later success message show the same name.
  const name = literal(team.name);
  confirmThen(TR("union_invite_confirm", name), () =>
    g_game.mgr_union.SendUnionInvitation(team.GetTeamId(), () =>
      Application.MessageBoxOk("", TR("union_invite_send_success", name)),
    ),
  );
}
