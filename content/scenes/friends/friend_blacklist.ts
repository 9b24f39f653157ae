/*
 * Lays out the window of blocked clubs: a picture, an explanation and a count stand above a
 * striped list whose rows carry an unblock button. The count lb_num has no text key here, so its
 * text has to come from outside the layout.
 */
import { button, dialog, hero, image, label, largeWindow, list, space } from "../../kit";
import { clubRow } from "./parts/club";

export default dialog(
  largeWindow({ title: "lb_title", titleKey: "friend_button1" }, [
    hero({ direction: "row", items: "center", padding: space.margin, gap: space.gap }, [
      image(undefined, { skin: "ui/friend/blocked.png" }),
      label("lb_desc", { key: "friend_blacklist_tips1", lines: 2, valign: "middle" }),
      label("lb_num", { role: "heading", align: "right", width: 88 }),
    ]),
    list(
      "lst_player",
      {
        striped: true,
        empty: "friend_blacklist_empty",
        emptySubject: "users-three",
        halfCourt: true,
        margin: [0, 0, space.gap, 0],
      },
      clubRow({}, [button("btn", { key: "friend_unblock", size: "medium", width: 144 })]),
    ),
  ]),
);
