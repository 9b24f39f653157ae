import { Tab } from "../../src/engine";
import type { TestGame } from "../harness";
import { pathOf } from "../harness/shown";
import { listeningControls, targetOn } from "../random/targets";

/**
 * Shows each tab of the screen in front, those inside tabs too, and has `look` see it. `seen` holds
 * the tabs that have had their turn.
 */
export async function turnTabs(game: TestGame, seen: Set<string>, look: () => void): Promise<void> {
  for (;;) {
    const tab = listeningControls()
      .filter((node) => node.parent instanceof Tab && !seen.has(pathOf(node)))
      .flatMap((node) => targetOn(node) ?? [])
      .at(-1);
    if (!tab) return;
    seen.add(tab.path);
    await game.tapAt(tab.point);
    look();
    if (game.box()) await game.answer();
  }
}
