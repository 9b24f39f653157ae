import { uid } from "pixi.js";
import {
  createScene,
  type FileConfig,
  type HSlider,
  Label,
  type List,
  loader,
  type NodeData,
  Panel,
  type Point,
  type PointerEvent,
  type ProgressBar,
  pointer,
  resetServices,
  type SoundChannel,
  Sprite,
  sound,
  stage,
  type TextInput,
} from "../../../src/engine";
import { createBrowserBackend } from "../../../src/engine/browser/backend";
import { startDisplay } from "../../../src/engine/browser/startDisplay";
import { sumOf } from "../../../src/utils/numbers";
import { CONTROLS } from "./scene";

const fetchJson = async (url: string) => (await fetch(url)).json();
const numbers = (count: number) => Array.from({ length: count }, (_, index) => index);

// The tests compare pictures, but the machine's font hinting doesn't shape a letter the same way
// twice.
const { fillText } = CanvasRenderingContext2D.prototype;
CanvasRenderingContext2D.prototype.fillText = function (...args) {
  this.textRendering = "geometricPrecision";
  fillText.apply(this, args);
};

// The most vectors that a vertex shader passes to its fragment shader. Every device takes eight,
// and some take no more.
let mostVaryings = 0;
const { shaderSource } = WebGL2RenderingContext.prototype;
WebGL2RenderingContext.prototype.shaderSource = function (shader, source) {
  const passed = [...source.matchAll(/^\s*(?:flat )?out [^;[]+(?:\[(\d+)\])?;/gm)];
  mostVaryings = Math.max(
    mostVaryings,
    sumOf(passed, ([, size = "1"]) => Number(size)),
  );
  shaderSource.call(this, shader, source);
};

resetServices(createBrowserBackend());
const { canvas, renderer } = await startDisplay();
loader.setVersions(await fetchJson("version.json"));
loader.setFileConfig((await fetchJson(loader.urlOf("fileconfig.json"))) as FileConfig);
const scene = createScene("controls", CONTROLS);
scene.open();

/** A path of names below the scene, or below the stage when it begins with "/". */
function find<T extends Sprite>(path: string): T {
  const names = path.split("/").filter(Boolean);
  const root: Sprite = path.startsWith("/") ? stage : scene;
  const found = names.reduce<Sprite | undefined>((node, name) => node?.getChildByName(name), root);
  if (!found) throw new Error(`There is no ${path}`);
  return found as T;
}

const clicks: string[] = [];
for (const path of ["button", "disabled", "covered", "image", "label", "panel/first"]) {
  find(path).on("click", clicks, () => clicks.push(path));
}
find<HSlider>("slider").changeHandler = (value) => {
  find<ProgressBar>("progress").value = value / 10;
};
Object.assign(find<List>("list"), {
  array: numbers(500),
  renderHandler: (cell: Sprite, index: number) => Object.assign(cell, { label: `Row ${index}` }),
});
Object.assign(find<List>("nested"), {
  array: numbers(20),
  renderHandler: (strip: Sprite) => Object.assign(strip, { array: numbers(20) }),
});
Object.assign(find("input"), { text: "Team 1", isProposal: true });
const carried: string[] = [];
find("shelf/card").on("click", carried, () => carried.push("click"));
find("shelf/card").on("press", carried, (event: PointerEvent) =>
  event.awaitHold({
    ms: 600,
    abandon: () => carried.push("abandon"),
    lift() {
      carried.push("lift");
      return { move() {}, end: (droppedAt) => carried.push(droppedAt ? "drop" : "cancel") };
    },
  }),
);
find("basket").on("release", carried, () => carried.push("basket"));
const gl = canvas.getContext("webgl2");
const context = gl?.getExtension("WEBGL_lose_context");

let clickSound: SoundChannel | undefined;
find("toggle").on("change", sound, () => {
  clickSound = sound.play("sound/button.mp3");
});

const probe = {
  hasSoundEnded: () => clickSound?.ended,
  clicks,
  carried,
  framesDrawn: () => renderer.framesDrawn,
  mostVaryings: () => mostVaryings,
  refocus: () => find<TextInput>("input").refocus(),
  isLoading: () => loader.busy,
  isContextLost: () => gl?.isContextLost(),
  loseContext: () => context?.loseContext(),
  restoreContext: () => context?.restoreContext(),

  /**
   * Blurs and hides the scene, and shows it again. Returns how many objects of each kind PixiJS had
   * to create for that.
   */
  blink(): Record<string, number> {
    const kinds = ["textureSource", "uniform", "graphicsContext", "batcher"] as const;
    const before = kinds.map((kind) => uid(kind));
    for (const change of [{ blur: 20 }, { visible: false }, { visible: true }, { blur: 0 }]) {
      Object.assign(scene, change);
      renderer.drawIfChanged();
    }
    return Object.fromEntries(kinds.map((kind, at) => [kind, uid(kind) - before[at] - 1]));
  },

  /**
   * Shows far more texts than are kept, in place of the scene. Returns how many sheets that added.
   */
  showManyTexts(): number {
    const before = uid("textureSource");
    const label = stage.addChild(new Label());
    scene.visible = false;
    for (const page of numbers(20)) {
      const lines = numbers(100).map((line) => `${page} ${line} ${"█".repeat(line % 5)}`);
      label.text = lines.join("\n");
      renderer.drawIfChanged();
    }
    label.destroy();
    scene.visible = true;
    return uid("textureSource") - before - 1;
  },

  /** Covers the scene with more textures than one draw call takes, in a panel that is moving. */
  showManyBoxes(): void {
    const panel = stage.addChild(new Panel()).size(stage.width, stage.height);
    for (const index of numbers(40)) {
      const box = panel.addChild(new Sprite()).size(180, 140);
      box.pos((index % 4) * 180, Math.floor(index / 4) * 140);
      // Each radius has a texture to itself.
      Object.assign(box, { fill: "#E8702A", radius: 30 + index });
    }
    Object.assign(panel.scrollBar, { moving: true, value: 10 });
  },

  /** Shows nodes on white, in place of the scene and of those shown before. */
  show(children: NodeData[]): void {
    const props = { name: "shown", width: stage.width, height: stage.height, fill: "#FFFFFF" };
    stage.getChildByName("shown")?.destroy();
    createScene("shown", { type: "Scene", images: [], props, children }).open();
  },

  change(path: string, props: object): void {
    Object.assign(find(path), props);
  },

  scrollPanelTo(value: number): void {
    find<Panel>("panel").scrollBar.value = value;
  },

  setGray(gray: boolean): void {
    scene.gray = gray;
  },

  /** A property of a control; "scrollBar.value" looks one level further. */
  read: (path: string, property: string): unknown =>
    property
      .split(".")
      .reduce<unknown>((owner, key) => Reflect.get(Object(owner), key), find(path)),

  /** Whether a user has had the time to see what lies there. */
  canTap(path: string, share: Point): boolean {
    const node = find(path);
    const { width, height } = node;
    return !pointer.isHastyAt(node.localToGlobal({ x: width * share.x, y: height * share.y }));
  },

  /** The page position of a point given in shares of a control's size. */
  locate(path: string, share: Point): Point {
    const node = find(path);
    const { x, y } = node.localToGlobal({ x: node.width * share.x, y: node.height * share.y });
    const { left, top, width, height } = canvas.getBoundingClientRect();
    return { x: left + (x / stage.width) * width, y: top + (y / stage.height) * height };
  },
};

/** What the test can ask of this page. */
export type Probe = typeof probe;

Object.assign(window, { probe });
