/*
 * Composes SVG markup as strings and hands `art` a map from image path to picture. The four
 * platform icons come from one helper, while the two account scenes are whole fragments put
 * together once, when the module loads. `crest` draws in the coordinates of a phone, so its result
 * goes in as the `content` of `phone`.
 */
import { art, icon, picture } from "../define";
import { color } from "../kit/theme";

const SCENE = { width: 400, height: 168 };

/**
 * The icon's box starts at 7 and is 30 wide, so its middle is at 22, on the middle of the disc.
 */
function platform(symbol: string, tint: string) {
  return picture(
    44,
    44,
    `<circle cx="22" cy="22" r="22" fill="${color.white}"/>
     ${icon(symbol, { x: 7, y: 7, size: 30, color: tint })}`,
  );
}

/**
 * The content is drawn last and inside the moved group, so it counts from the phone's own corner
 * and covers the screen.
 */
function phone(x: number, screen: string, content: string): string {
  return `<g transform="translate(${x} 4)">
    <rect width="92" height="160" rx="16" fill="${color.head}"/>
    <rect x="6" y="6" width="80" height="148" rx="11" fill="${screen}"/>
    <rect x="32" y="11" width="28" height="6" rx="3" fill="${color.head}"/>
    <rect x="30" y="144" width="32" height="4" rx="2" fill="${color.head}" opacity="0.4"/>
    ${content}
  </g>`;
}

function crest(shield: string, ball: string): string {
  return (
    icon("shield", { x: 8, y: 42, size: 76, color: shield }) +
    icon("basketball", { x: 26, y: 57, size: 40, color: ball })
  );
}

/**
 * Phones 92 wide at 40 and 268 leave 40 free on both sides. The dashes have no length, so only the
 * round caps show, as dots 20 apart.
 */
const MOVE = `
  ${phone(40, color.action, crest(color.white, color.accent))}
  ${phone(268, color.white, crest(color.track, color.white))}
  <g fill="none" stroke="${color.accent}" stroke-width="10" stroke-linecap="round" stroke-linejoin="round">
    <path d="M156 84h62" stroke-dasharray="0 20"/>
    <path d="M224 62l22 22-22 22"/>
  </g>`;

/**
 * The white disc and the seal share the middle 304, 132; the disc goes first to cover the card's
 * border there.
 */
const IDENTITY_CARD = `
  <rect x="84" y="12" width="224" height="140" rx="16" fill="${color.white}" stroke="${color.track}" stroke-width="3"/>
  <path d="M84 46V28a16 16 0 0 1 16-16h192a16 16 0 0 1 16 16v18z" fill="${color.head}"/>
  <circle cx="108" cy="29" r="7" fill="${color.gold}"/>
  <rect x="102" y="62" width="68" height="74" rx="10" fill="${color.highlight}"/>
  ${icon("user", { x: 107, y: 72, size: 58, color: color.action })}
  <g stroke-width="10" stroke-linecap="round">
    <path d="M192 74h64" stroke="${color.muted}"/>
    <path d="M192 99h90M192 124h56" stroke="${color.track}"/>
  </g>
  <circle cx="304" cy="132" r="22" fill="${color.white}"/>
  ${icon("seal-check", { x: 270, y: 98, size: 68, color: color.gain })}`;

export default art({
  "ui/platform_icon/wechat2.png": platform("wechat-logo", color.gain),
  "ui/platform_icon/googleplay.png": platform("google-play-logo", color.gain),
  "ui/platform_icon/gamecenter.png": platform("game-controller", color.accent),
  "ui/platform_icon/facebook.png": platform("facebook-logo", color.action),
  "ui/account/move.png": picture(SCENE.width, SCENE.height, MOVE),
  "ui/account/identity_card.png": picture(SCENE.width, SCENE.height, IDENTITY_CARD),
});
