/*
 * Looks up the backend on each call, so a replacement takes effect at once, and gives undefined
 * for null.
 */
import { backend } from "./backend";

/** Texts kept on the device. */
export const localStore = {
  get(key: string): string | undefined {
    return backend().store.getItem(key) ?? undefined;
  },

  set(key: string, text: string): void {
    backend().store.setItem(key, text);
  },

  remove(key: string): void {
    backend().store.removeItem(key);
  },
};
