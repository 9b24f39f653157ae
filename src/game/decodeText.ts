import { strFromU8 } from "fflate";
import { clock } from "../engine";
import { type HostFiles, shell } from "../shell";
import { GameChannel } from "./GameChannel";

const TEMPORARY_FILE = "temp_lang";
const VIVO_CACHE_FOLDER = "internal://cache";

/**
 * Decodes a UTF-8 text. The native shell, WeChat and Vivo do this themselves if they offer files:
 * the bytes are written to a file, which is read back as text. `done` gets undefined if that fails.
 */
export function decodeText(bytes: Uint8Array, done: (text: string | undefined) => void): void {
  const { files, folder } = scratchSpace();
  if (files && folder) done(throughFile(bytes, files, `${folder}/${TEMPORARY_FILE}`));
  else if (GameChannel.IsXiaomiQuickGame() || GameChannel.IsWeiXinMiniGame()) {
    clock.frameOnce(1, bytes, done, [strFromU8(bytes)]);
  } else done(strFromU8(bytes));
}

function scratchSpace(): { files?: HostFiles; folder?: string } {
  const { native, weixin, quickGame } = shell;
  if (native) return { files: native.GetFileSystem?.(), folder: native.GetCacheFolder?.() };
  if (weixin) return { files: weixin.getFileSystemManager?.(), folder: weixin.env?.USER_DATA_PATH };
  if (!GameChannel.IsVivoQuickGame()) return {};
  return { files: quickGame?.getFileSystemManager?.(), folder: VIVO_CACHE_FOLDER };
}

function throughFile(bytes: Uint8Array, files: HostFiles, path: string): string | undefined {
  let text: string | undefined;
  try {
    files.writeFileSync(path, bytes);
    text = files.readFileSync(path, "utf8");
    files.unlinkSync(path);
  } catch (error) {
    console.warn(`${path}: ${error}`);
  }
  return text;
}
