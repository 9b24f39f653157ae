/*
 * Lists the activities as a column of picture banners in one window. `banner` draws the common
 * frame, and each call adds its own lines, things laid over the picture, and things in the foot.
 * The banners repeat names such as `lb_title` and `lb_time`, so a name alone does not tell which
 * banner is meant. Two round arrows sit on the upper and lower edges of the list.
 */
import {
  type Anchors,
  avatar,
  BUTTON_SKINS,
  box,
  type Children,
  COVER,
  caption,
  color,
  column,
  dialog,
  type Glyph,
  glyph,
  helpButton,
  image,
  label,
  largeWindow,
  listPanel,
  radius,
  row,
  sprite,
  stack,
  stars,
} from "../../kit";
import { discountSticker } from "./parts/offer";

const BANNER = { width: 640, height: 216 };
const FOOT_HEIGHT = 64;
const LINE = { role: "small", tone: "light" } as const;
/**
 * At 48 high in a foot of 64, the pill has 8 above and below it. The second banner places its own
 * pill with `bottom: 8` and `right: 12` to land on the same spot.
 */
const PILL = { role: "strong", tone: "light", align: "center", width: 148, height: 48 } as const;

/** The texts lie over the left of the picture, and a time and a price in its dark foot. */
function banner(
  lines: Children,
  { over = [] as Children, foot = [] as Children, isPriced = false } = {},
) {
  // A banner that sells something directly gets the skin of a cost button, the others that of a
  // primary one.
  const skin = isPriced ? BUTTON_SKINS.cost : BUTTON_SKINS.primary;
  const tag = { width: 72, height: 36, fill: color.redDot, radius: radius.badge };
  const footAt = { left: 24, right: 12, bottom: 0 };
  // The 16 beyond the banner's height keep it apart from the next one and leave room for the tag,
  // which sticks out by 6 at the top.
  return stack({ height: BANNER.height + 16 }, [
    box("box_main", BANNER, [
      // The dark fill keeps the white texts readable until the picture has loaded.
      sprite("img_bg", { at: COVER, fill: color.head, radius: radius.card }, [
        image("img_art", BANNER),
      ]),
      column({ width: 396, at: { left: 24, top: 16 } }, [
        label("lb_title", { role: "title", tone: "light", caps: true }),
        lines,
      ]),
      over,
      foot,
      row({ height: FOOT_HEIGHT, at: footAt }, [
        label("lb_time", { role: "small", bold: true, tone: "gold" }),
        label("lb_price", { ...PILL, skin }),
      ]),
      stack({ name: "box_new", ...tag, mouseEnabled: false, at: { top: -6, right: -8 } }, [
        label("lb_new", { ...LINE, bold: true, align: "center" }),
      ]),
    ]),
  ]);
}

/**
 * Odd places stand on the left and grow by 4, even ones on the right by 3. Both rows thus split
 * their width alike, and the texts line up in two columns.
 */
const perk = (place: number) =>
  label(`lb_desc${place}`, {
    ...LINE,
    key: `Activity_supporter_word${place}`,
    grow: place % 2 ? 4 : 3,
  });

function arrow(name: string, symbol: Glyph, at: Anchors) {
  const disc = {
    size: 44,
    radius: 22,
    fill: color.white,
    borderColor: color.track,
    borderWidth: 2,
  };
  // A radius of half the size makes the disc round. With an offset of -16, 16 of its 44 lie
  // outside the edge and 28 inside.
  return sprite(name, { ...disc, at }, [glyph(symbol, { size: 28, tint: color.head })]);
}

export default dialog(
  largeWindow(
    {
      title: "rlb_title",
      titleKey: "Activity_title",
      tools: [helpButton()],
      fill: color.stripe,
      padding: [12, 0],
    },
    [
      listPanel("pan_list", { empty: false }, [
        banner(
          [label("lb_name", { ...LINE, role: "body" }), stars("lst_star", { margin: [8, 0] })],
          {
            isPriced: true,
            over: [
              avatar("box_head", 148, { at: { right: 40, bottom: FOOT_HEIGHT } }),
              discountSticker({ right: 172, top: 52 }),
            ],
          },
        ),
        banner([caption("Activity_login_tips1", { ...LINE, lines: 2 })], {
          // Its price is never shown, so it has a button of its own.
          foot: [
            caption("Activity_login_banner", {
              ...LINE,
              tone: "gold",
              bold: true,
              at: { left: 24, right: 176, bottom: 17 },
            }),
            caption("Activity_growth_funds_banner2", {
              ...PILL,
              skin: BUTTON_SKINS.primary,
              at: { right: 12, bottom: 8 },
            }),
          ],
        }),
        banner([
          label("lb_desc1", { ...LINE, role: "strong", key: "Activity_growth_funds_banner3" }),
          label("lb_desc2", { ...LINE, key: "Activity_growth_funds_banner1" }),
        ]),
        banner([row({}, [perk(1), perk(2)]), row({}, [perk(3), perk(4)])]),
        banner([caption("gaming_banner", { ...LINE, lines: 2 })]),
      ]),
      arrow("spt_up", "caret-up", { centerX: 0, top: -16 }),
      arrow("spt_down", "caret-down", { centerX: 0, bottom: -16 }),
    ],
  ),
);
