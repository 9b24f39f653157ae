/*
 * Makes two pictures for each entry of `CHAPTERS`, a square emblem and a round number badge. The
 * chapter's own data gives the icon and colour, so a new chapter gets both without a change here.
 */
import { art, icon, type Picture, picture } from "../define";
import { CHAPTERS } from "../facts/chapters";
import { color } from "../kit";

/** Keeps these pictures out of the atlas of ui/basic, which the home screen loads. */
const OPTIONS = { atlas: "ui/basic/chapters" };

function emblem(name: string, fill: string): Picture {
  const body = `<rect width="128" height="128" rx="28" fill="${fill}"/>
    <rect x="7" y="7" width="114" height="114" rx="22" fill="none" stroke="#FFF" stroke-opacity=".3" stroke-width="3"/>
    ${icon(name, { x: 24, y: 24, size: 80, color: "#FFF" })}`;
  return picture(128, 128, body, OPTIONS);
}

function numberBadge(number: number): Picture {
  // With its stroke the disc reaches 21.5 from the middle, just inside the half width of 22.
  const body = `<circle cx="22" cy="22" r="20" fill="${color.head}" stroke="#FFF" stroke-width="3"/>
    <text x="22" y="32" text-anchor="middle" font-family="Barlow Condensed" font-weight="700" font-size="28" fill="#FFF">${number}</text>`;
  return picture(44, 44, body, OPTIONS);
}

/**
 * `flatMap` removes one level of nesting, which leaves the path and picture pairs that
 * `fromEntries` needs.
 */
export default art(
  Object.fromEntries(
    CHAPTERS.flatMap((chapter) => [
      [`ui/basic/chapter_emblem${chapter.number}.png`, emblem(...chapter.emblem)],
      [`ui/basic/chapter_number${chapter.number}.png`, numberBadge(chapter.number)],
    ]),
  ),
);
