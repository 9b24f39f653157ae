/*
 * Draws the currency icons and the member icon for a square of 64. Four of the drawings are
 * exported as bare SVG strings, so that other art can nest them in its own pictures; a change to
 * one shows there too.
 */
import { art, icon, picture } from "../define";
import { CURRENCY_ICONS, color } from "../kit";

const SIZE = 64;

/**
 * Two discs 3 apart in height leave a dark edge below, like the side of a thick coin. Together
 * they reach from 2.5 to 61.5, centred in the square.
 */
export const coin = `
  <circle cx="32" cy="33.5" r="28" fill="#C98700"/><circle cx="32" cy="30.5" r="28" fill="${color.gold}"/>
  <circle cx="32" cy="30.5" r="21" fill="#FFDD7A"/>
  ${icon("basketball", { x: 10, y: 8.5, size: 44, color: "#D99400" })}`;

/**
 * The first path is the whole stone with its outline; the facets are painted over it.
 */
export const diamond = `
  <path d="M17 9h30l14 17-29 32L3 26z" fill="${color.diamond}" stroke="#1E9AD6" stroke-width="2.5" stroke-linejoin="round"/>
  <path d="M32 10 21 26h22z" fill="#E2F8FF"/><path d="M17.5 10 4.5 26H21zM46.5 10l13 16H43z" fill="#A6E9FF"/>
  <path d="M43 26h17L32 57z" fill="#2FB2EC"/><path d="M21 26h22L32 57z" fill="#84DFFF"/>`;

export const skillToken = `
  <path d="m32 6 23 13v26L32 58 9 45V19z" fill="#9B5DE5" stroke="#7440B8" stroke-width="6" stroke-linejoin="round"/>
  ${icon("star", { x: 15, y: 14, size: 34 })}`;

export const energy = `
  <circle cx="32" cy="33.5" r="28" fill="#2E7823"/><circle cx="32" cy="30.5" r="28" fill="#4DB63C"/>
  ${icon("lightning", { x: 12, y: 10.5, size: 40, color: "#FFF3B0" })}`;

const crown = `
  <circle cx="32" cy="33.5" r="28" fill="#B4521A"/><circle cx="32" cy="30.5" r="28" fill="${color.accent}"/>
  ${icon("crown", { x: 13, y: 11, size: 38, color: "#FFF3B0" })}`;

/**
 * Paths taken from `CURRENCY_ICONS` keep these files in step with the names held in the kit.
 */
export default art({
  "ui/main/icon_member.png": picture(SIZE, SIZE, crown),
  [CURRENCY_ICONS.gold]: picture(SIZE, SIZE, coin),
  [CURRENCY_ICONS.diamond]: picture(SIZE, SIZE, diamond),
  [CURRENCY_ICONS.skillMoney]: picture(SIZE, SIZE, skillToken),
  [CURRENCY_ICONS.energy]: picture(SIZE, SIZE, energy),
});
