import { expect } from "vitest";
import { Tab } from "../../src/engine";
import type { TestGame } from "../harness";
import { pathOf } from "../harness/shown";
import { listeningControls, targetOn } from "../random/targets";

/**
 * Shows each tab of the screen in front, those inside tabs too, and has `look` see it. A tap on a
 * tab must click once, unless the tab is shown already. `seen` holds the tabs that have had their
 * turn.
 */
export async function turnTabs(game: TestGame, seen: Set<string>, look: () => void): Promise<void> {
  const { played } = game.backend.audio;
  const clicks = () => played.filter(({ path }) => path === "sound/button.mp3").length;
  for (;;) {
    const tab = listeningControls()
      .filter((node) => node.parent instanceof Tab && !seen.has(pathOf(node)))
      .flatMap((node) => {
        const target = targetOn(node);
        const isChosen = node.parent instanceof Tab && node.parent.selection === node;
        return target ? { ...target, clicks: isChosen ? 0 : 1 } : [];
      })
      .at(-1);
    if (!tab) return;
    seen.add(tab.path);
    const before = clicks();
    await game.tapAt(tab.point);
    expect.soft(clicks() - before, tab.path).toBe(tab.clicks);
    look();
    if (game.box()) await game.answer();
  }
}
