import type { Panel } from "../../engine";

/** Keeps the two halves of a table at the same scroll position, whichever is scrolled. */
export function scrollTogether(one: Panel, other: Panel): void {
  follow(one, other);
  follow(other, one);
}

function follow(leader: Panel, follower: Panel): void {
  leader.scrollBar.on("change", follower, () => {
    follower.scrollBar.value = leader.scrollBar.value;
  });
  leader.on("press", follower.scrollBar, follower.scrollBar.onPress);
}
