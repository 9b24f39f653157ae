/*
 * Draws the pictures for mail, chat and invitations between friends. The small buttons come from
 * shared disc and roundel helpers, while the bubbles and the wide banners are composed here. Two
 * pictures of a pair differ in one argument, so a change to their function keeps them alike.
 */
import { art, icon, type Picture, picture } from "../define";
import { color } from "../kit";
import { verticalGradient } from "./lib/gradient";
import { roundel, symbolOnDisc } from "./lib/plates";
import { clipped, fill, transformed } from "./lib/shapes";
import { SHIRT, TRIM } from "./lib/shirt";

/**
 * The mail buttons have paths under ui/basic, and this option names the friend atlas for them
 * instead.
 */
const OWN_ATLAS = { atlas: "ui/friend" };

/** White, to be tinted. The square corner points at the sender. */
function bubble(cornerX: number): Picture {
  // At 0 the small square fills the top left rounding, at 28 the top right one.
  const shape = `<rect width="56" height="56" rx="22" fill="#FFF"/>
    <rect x="${cornerX}" width="28" height="28" rx="4" fill="#FFF"/>`;
  // Margins of 24 hold the corners' radius of 22, so just the 8 units in the middle stretch.
  return picture(56, 56, shape, { sizeGrid: [24, 24, 24, 24] });
}

/** Two shirts on the centre circle, and a symbol between them. */
function meeting(symbol: string): Picture {
  // Transforms apply from the right: the shirt is scaled, moved to x and then tilted about x + 60,
  // 96. The clip's name includes x, because ids must be unique within a picture and two shirts
  // share this one.
  const shirt = (x: number, lean: number, ink: string) =>
    transformed(
      `rotate(${lean} ${x + 60} 96) translate(${x} 32) scale(1.25)`,
      fill(SHIRT, ink) +
        clipped(`shirt${x}`, SHIRT, TRIM) +
        icon("basketball", { x: 30, y: 40, size: 36 }),
    );
  // The shirts' pivots at 190 and 498 both lie 154 from the middle line at 344. The symbol is
  // drawn last and centred on the circle, so it lies over anything it meets.
  return picture(
    688,
    184,
    `${verticalGradient("night", color.backdropTop, color.backdropBottom)}
     <rect width="688" height="184" fill="url(#night)"/>
     <g fill="none" stroke="#FFF" stroke-opacity=".1" stroke-width="4">
       <path d="M344 0v184M0 66h56v52H0M688 66h-56v52h56M56 66a26 26 0 0 1 0 52M632 66a26 26 0 0 0 0 52M0 8h28a84 84 0 0 1 0 168H0M688 8h-28a84 84 0 0 0 0 168h28"/>
       <circle cx="344" cy="92" r="76"/>
     </g>
     ${shirt(130, -8, color.accent)}${shirt(438, 8, color.action)}
     ${icon(symbol, { x: 296, y: 44, size: 96, color: color.gold })}`,
  );
}

export default art({
  "ui/basic/button_mail_read.png": picture(
    64,
    64,
    symbolOnDisc("chat-circle-dots", color.idleTab, 64, color.head),
    OWN_ATLAS,
  ),
  "ui/basic/button_mail_unread.png": picture(
    64,
    64,
    `${symbolOnDisc("chat-circle-dots", color.action, 64, color.white)}
     <circle cx="53" cy="11" r="11" fill="#FFF"/><circle cx="53" cy="11" r="8.5" fill="${color.redDot}"/>`,
    OWN_ATLAS,
  ),
  "ui/friend/schedule.png": roundel("calendar-dots", color.idleTab, 64, color.head),
  "ui/friend/blocked.png": roundel("prohibit", "#FBE3E3", 72, color.loss),
  "ui/friend/share_friend.png": roundel("chat-circle-dots", color.gain, 128, color.white),
  "ui/friend/share_all.png": roundel("users-three", color.action, 128, color.white),
  "ui/friend/bubble_left.png": bubble(0),
  "ui/friend/bubble_right.png": bubble(28),
  "ui/friend/invitation.png": meeting("gift"),
  "ui/friend/friendly.png": meeting("handshake"),
});
