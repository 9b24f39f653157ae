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
<h1 style="color: ${color.white}">The forum belongs here</h1>
<p>A real deployment sends its players to its community's page. This is the local stand-in, which has
none: set <code>VITE_FORUM_URL</code> to your own.</p>
<p lang="zh">正式上线后，这里是玩家社区的页面。本地环境没有论坛，请将 <code>VITE_FORUM_URL</code> 设为你的论坛地址。</p>
<p>Close this tab to return to the game. <span lang="zh">关闭此页即可返回游戏。</span></p>
`;

/** Where the Forum button leads with the local settings. */
export const forum: Feature = {
  serve: (path) =>
    path === "/forum"
      ? { status: 200, headers: { "content-type": "text/html; charset=utf-8" }, body: PAGE }
      : undefined,
};
