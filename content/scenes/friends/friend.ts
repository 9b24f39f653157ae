/*
 * Builds the friends window, which holds nothing but a bar of two tabs.
 */
import { dialog, largeWindow, tabBar } from "../../kit";

export default dialog(
  largeWindow({ title: "rlb_title", titleKey: "friend_title" }, [
    tabBar("tab_change", ["friend_bookmarks_myfriends", "friend_friends_invitation"]),
  ]),
);
