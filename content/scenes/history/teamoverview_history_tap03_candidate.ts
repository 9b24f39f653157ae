/*
 * Lays out the window for choosing who joins the hall of fame: one list of headings and players,
 * and a confirm button below. The list has two templates, so a heading scrolls along with its
 * players.
 */
import {
  actions,
  avatar,
  button,
  color,
  column,
  dialog,
  divider,
  glyph,
  label,
  largeWindow,
  listPanel,
  listRow,
  radius,
  row,
  sectionHead,
  stack,
} from "../../kit";
import { nameAndFeats } from "./parts/fame";

/**
 * No text key is passed, because the heading's text is set by name. The info glyph is named like a
 * button and is found by that name.
 */
const heading = sectionHead("title", undefined, [
  glyph("info", { name: "btn_tip", size: 36, tint: color.action }),
]);

const FACE = 128;

/** A round ground, as in the hall, would need a mask and so further draw calls in every row. */
const portrait = stack(
  { width: FACE, height: FACE, fill: color.highlight, radius: [radius.card, radius.card, 0, 0] },
  [avatar("box_face", FACE)],
);

/**
 * The join button and the time with its clock are grouped in box_join, and the face and feats in
 * box_player, so each group can be reached as a whole. Passing false picks the text colours for a
 * light ground.
 */
const player = column({}, [
  listRow({ height: 160 }, [
    row({ name: "box_player", grow: 1, self: "stretch" }, [portrait, nameAndFeats(false)]),
    column({ name: "box_join", width: 176, gap: 8 }, [
      button("btn_join", {
        key: "Team_history_team_hall_of_fame_in",
        kind: "claim",
        size: "medium",
        width: 176,
      }),
      row({}, [
        glyph("clock", { name: "img_clock", size: 22, tint: color.muted }),
        label("lb_time", { role: "small", tone: "muted" }),
      ]),
    ]),
  ]),
  divider(),
]);

export default dialog(
  largeWindow({ title: "lb_title", titleKey: "Team_history_team_hall_of_fame" }, [
    listPanel("list", { empty: false }, [heading, player]),
    actions([button("btn_ok", { key: "Button_confirm", width: 360 })]),
  ]),
);
