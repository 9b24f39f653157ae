import {
  avatar,
  type BarOptions,
  caption,
  color,
  facePlate,
  glyph,
  label,
  list,
  type Piece,
  progressBar,
  row,
  stack,
} from "../../../kit";

const ROW_HEIGHT = 44;

/** A player's face on a pale plate, for `RefreshPlayerAvatar`. */
export function face(size: number): Piece {
  return facePlate(size, [avatar("box_head", size)]);
}

/** A bar whose filled part is a picture, which code may change. */
export function pictureBar(
  name: string,
  skin: string,
  { tint, ...options }: BarOptions = {},
): Piece {
  const track = progressBar(name, options);
  const children = track.children.map(({ props: { fill: _, ...props }, ...bar }) => ({
    ...bar,
    props: { ...props, skin, ...(tint && { tint }) },
  }));
  return { ...track, children };
}

/** A value, with its change beside it. */
function change(role: "strong" | "heading"): Piece[] {
  return [
    label("lb_old", { role, align: "right", width: 44 }),
    label("lb_add", { role, width: 44 }),
  ];
}

export function keyAttribute(): Piece {
  return row({ width: 188, gap: 8 }, [
    caption("common_player_overall", { role: "small", tone: "muted", align: "right" }),
    change("heading"),
  ]);
}

/** The minutes of video analysis, or the player's age. */
export function studyTime(): Piece[] {
  return [
    glyph("clock", { name: "img_time", size: 24, tint: color.muted }),
    label("lb_time", { role: "small", width: 84 }),
  ];
}

/** The changes of a player's attributes. It is one row high until code fills it. */
export function attributeRows(name: string, title: string): Piece {
  const at = { left: 0, right: 0, centerY: 0 };
  return list(
    name,
    { height: ROW_HEIGHT, empty: false, mouseEnabled: false },
    row({ height: ROW_HEIGHT, gap: 8 }, [
      label(title, { width: 212 }),
      stack({ grow: 1, height: ROW_HEIGHT }, [
        pictureBar("pgb_bg", "ui/basic/jindutiao01_b01progress.png", { tint: "#82D264", at }),
        pictureBar("pgb_bar", "ui/basic/jindutiao01_b02progress.png", { fill: undefined, at }),
      ]),
      change("strong"),
    ]),
  );
}
