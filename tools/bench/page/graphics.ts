// Counts the calls that reach WebGL, so that the figures don't rely on the renderer's own counts.

const BYTES_PER_PIXEL = 4;
const DRAW_METHODS = [
  "drawArrays",
  "drawElements",
  "drawArraysInstanced",
  "drawElementsInstanced",
] as const;

const textureBytes = new Map<WebGLTexture, number>();
let drawCalls = 0;

type Context = WebGL2RenderingContext;

function after(name: keyof Context, watcher: (args: unknown[], result: unknown) => void): void {
  const { prototype } = WebGL2RenderingContext;
  const original = Reflect.get(prototype, name) as (...args: unknown[]) => unknown;
  Reflect.set(prototype, name, function (this: Context, ...args: unknown[]) {
    const result = original.apply(this, args);
    watcher(args, result);
    return result;
  });
}

export function watchGraphics(): void {
  const boundToUnit = new Map<unknown, WebGLTexture>();
  let unit: unknown = WebGL2RenderingContext.TEXTURE0;
  for (const name of DRAW_METHODS) after(name, () => drawCalls++);
  after("activeTexture", ([active]) => {
    unit = active;
  });
  after("bindTexture", ([, texture]) => boundToUnit.set(unit, texture as WebGLTexture));
  after("createTexture", (_, texture) => textureBytes.set(texture as WebGLTexture, 0));
  after("deleteTexture", ([texture]) => textureBytes.delete(texture as WebGLTexture));
  after("texImage2D", ([, level, , width, height]) => {
    const texture = boundToUnit.get(unit);
    if (!texture || level !== 0) return;
    textureBytes.set(texture, Number(width) * Number(height) * BYTES_PER_PIXEL);
  });
}

/** The textures alive now, without their mipmaps. */
export function graphics() {
  const bytes = [...textureBytes.values()].reduce((sum, each) => sum + each, 0);
  return { textures: textureBytes.size, textureBytes: bytes };
}

export function drawCallsMade(): number {
  return drawCalls;
}

/**
 * Turns off the filling of pixels, which in software would take most of a run, and isn't part of
 * the script's time. The client still makes the same calls, but the canvas stays empty.
 */
export function fillNoPixels(canvas: HTMLCanvasElement): void {
  const gl = canvas.getContext("webgl2");
  if (!gl) throw new Error("The stage is not drawn with WebGL 2");
  gl.enable(gl.RASTERIZER_DISCARD);
  canvas.style.visibility = "hidden";
}
