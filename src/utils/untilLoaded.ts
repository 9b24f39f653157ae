import { clock } from "../engine";

const RETRY_MS = 1000;

/** Repeats a load that start-up cannot do without, silently and without limit. */
export function untilLoaded<Resource>(
  load: (done: (resource: Resource | undefined) => void) => void,
  then: (resource: Resource) => void,
): void {
  const attempt = () =>
    load((resource) => {
      if (resource) then(resource);
      else clock.once(RETRY_MS, attempt, attempt);
    });
  attempt();
}
