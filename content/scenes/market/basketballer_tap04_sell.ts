/*
 * Lays out the window that confirms a player's sale, with the player's head, name and stars in a
 * band above and the question, details and buttons below. Labels without a key have no text of
 * their own in this layout.
 */
import {
  actions,
  avatar,
  button,
  column,
  dialog,
  hero,
  label,
  message,
  row,
  section,
  smallWindow,
  stars,
  well,
} from "../../kit";

/**
 * Without padding or gap the hero band reaches the window's edges and touches the section below.
 * The 160 high head is aligned to the end of the 172 high band, so it stands on the lower edge
 * with 12 free above.
 */
export default dialog(
  smallWindow({ titleKey: "player_details_contract_button_sell", padding: 0, gap: 0 }, [
    hero({ height: 172, padding: [0, 24] }, [
      row({ grow: 1 }, [
        avatar("box_head", 160, { self: "end" }),
        column({ gap: 8 }, [
          label("lb_name", { role: "title", overflow: "hidden" }),
          stars("lst_star", { size: 30 }),
        ]),
      ]),
    ]),
    section({}, [
      label("rlb_tip", {
        key: "player_details_contract_sell_confirmation",
        role: "heading",
        align: "center",
      }),
      well({ padding: [16, 24] }, [
        label("rlb_content", { height: 40 }),
        label("rlb_content1", { height: 40 }),
      ]),
      message("rlb_tip1", { tone: "muted", lines: 2 }),
      actions([
        button("btn_cancel", { key: "Button_cancel", kind: "neutral" }),
        button("btn_confirm", { key: "common_button_confirm" }),
      ]),
    ]),
  ]),
);
