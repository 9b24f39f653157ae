import { hookBackend } from "../../engine";
import { CHtml5Plus_Readbin } from "./CHtml5Plus_Readbin";

/** On iOS a picture from a local file cannot become a texture, but one from a data URL can. */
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
