import { hookBackend } from "../../engine";
import { shell } from "../../shell";
import { CHtml5Plus_Readbin } from "./CHtml5Plus_Readbin";

const WEB_ADDRESS = /^\s*https?:/i;

/** Reads local files through the runtime, as the web view of iOS may not request them. */
export class CZvHttpRequest {
  static SetupHook(): void {
    const { io, net } = shell.webShellRuntime ?? {};
    hookBackend((engine) => ({
      readFile(url, done) {
        if (!io || WEB_ADDRESS.test(url)) return engine.readFile(url, done);
        CHtml5Plus_Readbin.Readbin(url, (bytes) => {
          if (!bytes) console.warn("CHtml5Plus_Readbin.Readbin error", url);
          done(bytes, !bytes);
        });
      },
      send: (request, done, onBytes) =>
        net && !WEB_ADDRESS.test(request.url)
          ? net.send(request, done)
          : engine.send(request, done, onBytes),
    }));
  }
}
