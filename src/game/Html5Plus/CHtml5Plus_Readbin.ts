/*
 * Checks that a path is a file, reads it as a data URL and, for Readbin, decodes that into bytes.
 */
import { shell } from "../../shell";

/** Reads local files through the web shell's runtime. A failure is answered with undefined. */
export class CHtml5Plus_Readbin {
  static ReadBase64(path: string, done: (dataUrl: string | undefined) => void): void {
    const io = shell.webShellRuntime?.io;
    if (!io) {
      done(undefined);
      return;
    }
    io.kindOf(path, (kind) => {
      if (kind === "file") io.readDataUrl(path, { success: done, fail: () => done(undefined) });
      else done(undefined);
    });
  }

  static Readbin(path: string, done: (bytes: Uint8Array | undefined) => void): void {
    CHtml5Plus_Readbin.ReadBase64(path, (dataUrl) => done(dataUrl ? bytesOf(dataUrl) : undefined));
  }
}

function bytesOf(dataUrl: string): Uint8Array | undefined {
  try {
    // The data follows the first comma: "data:;base64,QUJD" gives the bytes 65, 66, 67. Malformed
    // Base64 makes atob throw, which ends in undefined.
    const text = atob(dataUrl.slice(dataUrl.indexOf(",") + 1));
    return Uint8Array.from(text, (character) => character.charCodeAt(0));
  } catch {
    return undefined;
  }
}
