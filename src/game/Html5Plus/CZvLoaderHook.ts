import { hookBackend } from "../../engine";
import { CHtml5Plus_Readbin } from "./CHtml5Plus_Readbin";

/** Loads local pictures as data URLs: on iOS, a local file itself can't become a texture. */
export class CZvLoaderHook {
  static SetupHook(): void {
    hookBackend((engine) => ({
      readImage: (url, done) =>
        CHtml5Plus_Readbin.ReadBase64(url, (dataUrl) =>
          engine.readImage(dataUrl ?? url, (bitmap, isGone) => {
            if (!bitmap) console.warn("Load image failed", url);
            done(bitmap, isGone);
          }),
        ),
    }));
  }
}
