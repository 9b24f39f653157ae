import { Persistence } from "../engine";

const RETRY_MS = 1000;

/** Repeats a load that start-up cannot do without, silently and without limit. */
export function untilLoaded<Resource>(
  load: (done: (resource: Resource | undefined) => void) => void,
  then: (resource: Resource) => void,
): void {
  const attempt = () =>
    load((resource) => {
      if (resource) then(resource);
      else persistence.tryAgain(Infinity, RETRY_MS);
    });
  const persistence = new Persistence(attempt);
  attempt();
}
