// The production build of the client, with the tour's stops beside it.
import { resetServices } from "../../../src/engine";
import { createBrowserBackend } from "../../../src/engine/browser/backend";
import type { StageRenderer } from "../../../src/engine/browser/StageRenderer";
import { startDisplay } from "../../../src/engine/browser/startDisplay";
import { main } from "../../../src/main";
import { setHost } from "../../../src/shell";
import { createBrowserHost } from "../../../src/shell/browserHost";
import { STORAGE_KEY_PREFIX } from "../../../src/storage/Store";
import type { Guide, Language, Report, Stop } from "../stop";
import { Visitor } from "./Visitor";

declare global {
  interface Window {
    askGuide(order: keyof Guide, argument?: unknown): Promise<unknown>;
    visit(name: string, language: Language): Promise<Report>;
  }
}

const files = import.meta.glob<Record<string, Stop>>("../stops/*.ts", {
  eager: true,
  import: "default",
});
const stops: Record<string, Stop> = Object.assign({}, ...Object.values(files));

/**
 * Without a graphics card, drawing every frame would be most of the tour's time. It is counted in
 * frames, so that a slow machine is not given more to draw.
 */
const DRAW_EVERY = 300;

/** The game runs every frame, but is drawn only now and then, and for each picture. */
function sparingGuide(renderer: StageRenderer): Guide {
  const draw = renderer.drawIfChanged.bind(renderer);
  let frames = 0;
  renderer.drawIfChanged = () => {
    if (++frames % DRAW_EVERY === 0) draw();
  };
  return new Proxy({} as Guide, {
    get: (_, order: keyof Guide) => (argument: unknown) => {
      if (order === "photograph") draw();
      return window.askGuide(order, argument);
    },
  });
}

window.visit = async (name, language) => {
  const stop = stops[name];
  localStorage.setItem(`${STORAGE_KEY_PREFIX}LanguageType`, language);
  setHost(stop.host?.() ?? createBrowserHost());
  resetServices(createBrowserBackend());
  const { canvas, renderer } = await startDisplay();
  main();

  const visitor = new Visitor(sparingGuide(renderer), canvas);
  if (!stop.signedOut) await visitor.signIn();
  await stop.play(visitor);
  return visitor.report();
};
