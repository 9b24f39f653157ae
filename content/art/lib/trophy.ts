/*
 * Draws a trophy cup and a burst of light as SVG fragments for larger pictures to embed. Both take
 * their position as arguments and carry their own transform, so they can be placed anywhere. The
 * cup's colours come as a light and dark pair, which lets one drawing serve several metals.
 */
import { icon } from "../../define";
import { color } from "../../kit";
import { repeat } from "./shapes";

export type Metal = readonly [light: string, dark: string];

export const GOLD: Metal = [color.gold, "#DB9412"];
export const SILVER: Metal = ["#DFE6F1", "#A3B1C8"];

/** A two-handled cup on a plinth, drawn in a square of `size` whose top left corner is x, y. */
export function trophy(x: number, y: number, size: number, [light, dark] = GOLD, emblem = "star") {
  // The shapes use a grid of 200 with the cup's axis at x = 100, and the scale fits that grid to
  // `size`. Handles and stem come before the bowl, which hides their inner ends. The plinth keeps
  // its brown whatever the metal.
  return `<g transform="translate(${x} ${y}) scale(${size / 200})">
    <path d="M54 32H22c0 36 14 54 46 58M146 32h32c0 36-14 54-46 58" fill="none" stroke="${dark}" stroke-width="11" stroke-linejoin="round"/>
    <path d="M89 112h22v26l19 18H70l19-18z" fill="${dark}"/>
    <path d="M48 16h104c0 66-16 104-52 104S48 82 48 16z" fill="${light}"/>
    <path d="M128 16h24c0 66-16 104-52 104 20-16 28-50 28-104z" fill="${dark}" fill-opacity=".6"/>
    <path d="M62 28c1 26 5 46 14 62" fill="none" stroke="#FFF" stroke-width="6" stroke-linecap="round" stroke-opacity=".55"/>
    <rect x="42" y="8" width="116" height="13" rx="6.5" fill="${dark}"/>
    ${icon(emblem, { x: 78, y: 38, size: 44, color: "#FFF" })}
    <rect x="56" y="154" width="88" height="38" rx="6" fill="#5E3315"/>
    <rect x="72" y="165" width="56" height="16" rx="3" fill="${light}"/>
  </g>`;
}

/** Beams of light around a point. */
export function rays(x: number, y: number, opacity: number): string {
  // The beam widens from a point to 140 at a distance of 600, about 13 degrees, so with a step of
  // 30 neighbouring beams never overlap and their translucency stays even.
  const beam = (index: number) =>
    `<path d="M0 0 600-70v140z" fill="#FFF" fill-opacity="${opacity}" transform="translate(${x} ${y}) rotate(${index * 30})"/>`;
  // Twelve beams at 30 degrees close the circle; another count needs another step.
  return repeat(12, beam);
}
