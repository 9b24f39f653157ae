/*
 * Lays out the tab page of known clubs: a header, the list, a second header and two buttons at the
 * foot. A picture and a message for a page without friends are placed by coordinates, at 260 and
 * 440 from the top, so they take no room in the flow.
 */
import {
  actions,
  button,
  color,
  divider,
  emptyPicture,
  glyph,
  inner,
  label,
  list,
  listRow,
  message,
  type Piece,
  space,
  tabPage,
  tapArea,
} from "../../kit";
import { clubRow } from "./parts/club";

const ARROW = 28;

/**
 * The inner names lb_title, lb_num and img are the same in both headers, so they must be looked up
 * within box_my or box_recent.
 */
function header(name: string, key: string): Piece {
  // The pivot is at 28 / 2 = 14 on both axes, so that the arrow turns about its own centre and
  // stays in place.
  const turning = {
    size: ARROW,
    pivotX: ARROW / 2,
    pivotY: ARROW / 2,
    at: { right: space.margin, centerY: 0 },
  };
  // The right padding of 72 keeps the count clear of the arrow, which is placed by its own
  // coordinates.
  return listRow({ name, height: 72, fill: color.idleTab, padding: [0, 72, 0, space.margin] }, [
    inner(label("lb_title", { key, role: "heading", color: color.head, caps: true })),
    inner(label("lb_num", { tone: "muted", align: "right", width: 120 })),
    inner(glyph("caret-right", { name: "img", tint: color.head, ...turning })),
    divider({ fill: color.white, at: { left: 0, right: 0, top: 0 } }),
  ]);
}

export default tabPage({}, [
  header("box_my", "friend_bookmarks_myfriends"),
  list(
    "lst",
    {
      striped: true,
      empty: "friend_recent_empty",
      emptySubject: "chat-circle-dots",
      halfCourt: true,
    },
    clubRow({ gap: 20 }, [
      tapArea("btn_schedule", { skin: "ui/friend/schedule.png", width: 64, height: 64 }),
      tapArea("btn", { skin: "ui/basic/button_mail_read.png", width: 64, height: 64 }),
    ]),
  ),
  header("box_recent", "friend_bookmarks_contacts"),
  actions([
    button("btn_blacklist", { key: "friend_button1", kind: "neutral", width: 240 }),
    button("btn_add", { key: "friend_button2", width: 320 }),
  ]),
  emptyPicture("users-three", { name: "img_nobody", at: { centerX: 0, top: 260 } }),
  message("lb_desc", {
    key: "friend_search_tips4",
    tone: "muted",
    lines: 2,
    width: 480,
    at: { centerX: 0, top: 440 },
  }),
]);
