import { loader, loadSceneData } from "../engine";
import { type Leg, TO_THE_FORM, TO_THE_HOME_SCREEN } from "./wayHome";

/**
 * Downloads files ahead while the start-up waits for its services and the user reads the sign-in
 * form. The start-up still asks for every file in its turn, and handles those that fail.
 */
export function fetchAhead(): void {
  fetchLeg(TO_THE_FORM, () => fetchLeg(TO_THE_HOME_SCREEN));
}

function fetchLeg({ pack, scenes, pictures }: Leg, done?: () => void): void {
  let waiting = scenes.length + 1;
  const arrived = () => --waiting === 0 && done?.();
  for (const scene of scenes) loadSceneData(scene, arrived);
  const images = pictures.map((path) => ({ path, kind: "image" as const }));
  loader.loadAll([{ path: pack, kind: "pack" }, ...images], arrived);
}
