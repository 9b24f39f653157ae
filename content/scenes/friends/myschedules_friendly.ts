/*
 * Lays out the window for friendly matches: a picture, three tabs, one list of clubs and a line of
 * text at the foot. The note for a user without friends, with its button, is placed over the page
 * at 480 from the top and so does not push the list about.
 */
import {
  button,
  column,
  dialog,
  divider,
  emptyNote,
  image,
  label,
  largeWindow,
  list,
  listRow,
  space,
  tabBar,
  tapArea,
} from "../../kit";
import { flaggedLogo } from "./parts/club";

const small = { size: "medium", width: 112 } as const;

/**
 * The label lb_sended is meant to stand exactly where the two buttons do: 112 + 12 + 112 = 236,
 * which is its width. A change to the button width or to the row's gap must be carried over to it.
 * The time is also placed by coordinates, so it keeps its spot whatever the length of the name.
 */
const club = listRow({ height: 148, gap: 12 }, [
  tapArea("btn_player", { direction: "row", items: "center", gap: space.gap, self: "stretch" }, [
    flaggedLogo(),
    column({ margin: [0, 0, 8, 0] }, [
      label("rlb_name", { overflow: "hidden", role: "heading" }),
      label("lb_league", { role: "small", tone: "muted" }),
    ]),
  ]),
  label("lb_time", { role: "small", tone: "accent", width: 420, at: { left: 120, bottom: 12 } }),
  button("btn_1", small),
  button("btn_2", small),
  label("lb_sended", {
    key: "Scrimmages_search_button_buff",
    role: "strong",
    tone: "gain",
    align: "center",
    width: 236,
    at: { right: space.margin, centerY: 0 },
  }),
]);

export default dialog(
  largeWindow({ title: "rlb_title", titleKey: "Scrimmages_tab_scrimmages" }, [
    image(undefined, { skin: "ui/friend/friendly.png" }),
    tabBar("tab_fun", [
      "Scrimmages_tab_search",
      "Friend_fright_button",
      "Scrimmages_tab_invitation",
    ]),
    list("lst_team", { striped: true, emptySubject: "users-three", halfCourt: true }, club),
    divider(),
    label("lb_bottom", { role: "strong", tone: "accent", align: "center", height: 72 }),
    column({ width: 560, gap: space.margin, at: { centerX: 0, top: 480 } }, [
      emptyNote("lb_desc", "users-three", { key: "friend_search_tips4" }),
      button("btn_friend", { key: "friend_button2", width: 320, self: "center" }),
    ]),
  ]),
);
