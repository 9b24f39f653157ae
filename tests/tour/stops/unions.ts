/*
 * Follows a member through a union's screens, then out of the union and on to the list, the search
 * and the form for founding a new one. The stop starts with a union, and leaving it halfway
 * divides the visit: the first half needs membership, and the second shows the screens for a
 * player without one. The emblem editor is opened from the founding form and returns to it.
 */
import entries from "../../support/entries/unions";
import { follow } from "../../support/screenEntry";
import { stops } from "../stop";

/**
 * The editor's frame, with the tabs and the OK button. The contents of a tab are windows of their
 * own, named by a suffix such as _1 or _3.
 */
const EDITOR = "teamoverview_tap01_logo";

export default stops({
  unions: {
    union: true,
    async play(visitor) {
      await follow(visitor, entries.UIUnionDetail.open);
      await visitor.photograph("union");
      await visitor.tap("union/btn_approve");
      await visitor.photograph("union-applicants");
      await follow(visitor, ["union_appliance/btn_close", "union/member_lsit/#1/btn_arrange"]);
      await visitor.photograph("union-appoint");
      await follow(visitor, ["union_appoint/btn_close", "union/btn_board"]);
      await visitor.type("union_messageboard/txt_input", "Thanks for having us!");
      await visitor.tap("union_messageboard/btn_send");
      await visitor.photograph("union-board");

      // Leaving asks for confirmation, so the route ends with the OK button of the message box.
      await follow(visitor, [
        "union_messageboard/btn_close",
        "union/btn_quit",
        "messagebox_ok_cancel/btn_ok",
      ]);
      await follow(visitor, [
        "gamescene_main2/list_exbtn/item2/btn_fun",
        "union_list/list_panel/item2",
      ]);
      await visitor.photograph("union-list");
      await visitor.tap("union_list/btn_search");
      await visitor.type("union_search/elb_name", "er");
      await visitor.tap("union_search/btn_search");
      await visitor.photograph("union-search");

      await follow(visitor, [
        "union_search/btn_close",
        "union_list/btn_create",
        "union_setup/btn_logo",
      ]);
      await visitor.tap(`${EDITOR}_1/lst_head_logo/#2`);
      await visitor.photograph("union-logo");
      await visitor.tap(`${EDITOR}/tab_change/item1`);
      await visitor.photograph("union-logo-banners");
      await follow(visitor, [`${EDITOR}/tab_change/item2`, `${EDITOR}_3/lst_frame/#5`]);
      await visitor.photograph("union-logo-colours");
      // Confirms the emblem and uncovers the form again, whose name field is filled next.
      await visitor.tap(`${EDITOR}/btn_ok`);
      await visitor.type("union_setup/elb_name1", "Night Owls");
      // The visit ends with the form filled in but not sent, so no union is founded.
      await visitor.photograph("union-founding");
    },
  },
});
