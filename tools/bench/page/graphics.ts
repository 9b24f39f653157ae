// Counts what reaches WebGL, so that the figures owe nothing to the renderer's own bookkeeping.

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

/** The draw calls made so far, and the textures alive now, without their mipmaps. */
export function graphics() {
  const bytes = [...textureBytes.values()].reduce((sum, each) => sum + each, 0);
  return { drawCalls, textures: textureBytes.size, textureBytes: bytes };
}

function stageContext(): Context {
  const gl = document.querySelector("canvas")?.getContext("webgl2");
  if (!gl) throw new Error("The stage is not drawn with WebGL 2");
  return gl;
}

/**
 * Filling pixels in software takes most of a run, and is no part of the script's time. With it off,
 * the client makes the very same calls, and the canvas stays empty.
 */
export function fillPixels(isOn: boolean): void {
  const gl = stageContext();
  gl[isOn ? "disable" : "enable"](gl.RASTERIZER_DISCARD);
}

/** The canvas's pixels, which can only be had in the frame that has drawn them. */
export function readPicture(): Uint32Array {
  const gl = stageContext();
  const { drawingBufferWidth: width, drawingBufferHeight: height } = gl;
  const bytes = new Uint8Array(width * height * BYTES_PER_PIXEL);
  gl.readPixels(0, 0, width, height, gl.RGBA, gl.UNSIGNED_BYTE, bytes);
  return new Uint32Array(bytes.buffer);
}
