/*
 * Serves one fixed page in English and Chinese, in the theme's colours, which tells the player
 * that there is no forum.
 */
import { color } from "../../content/kit/theme";
import type { Feature } from "../feature";

const PAGE = `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Hardwood Club forum</title>
<link rel="icon" href="data:,">
<body style="max-width: 32em; margin: 15vh auto; padding: 0 24px; font: 18px/1.5 sans-serif;
  background: ${color.backdropTop}; color: ${color.mutedOnNavy}">
<h1 style="color: ${color.white}">No forum here</h1>
<p>You are playing a local game, which has no forum.</p>
<p lang="zh">你玩的是本地游戏，没有论坛。</p>
<p>Close this tab to return to the game. <span lang="zh">关闭此页即可返回游戏。</span></p>
`;

/** Where the Forum button leads with the local settings. */
export const forum: Feature = {
  // Only the exact path matches. Anything else, even "/forum/", gives undefined, as `jsonServices`
  // does for a path without a handler.
  serve: (path) =>
    path === "/forum"
      ? { status: 200, headers: { "content-type": "text/html; charset=utf-8" }, body: PAGE }
      : undefined,
};
