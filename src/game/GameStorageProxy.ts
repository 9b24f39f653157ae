import type { Store } from "../storage/Store";

/** Gives access to the values kept on the device, whichever store this edition uses. */
export class GameStorageProxy implements Store {
  constructor(readonly storage_proxy: Store) {}

  SetRawItem(key: string, text: string | undefined): void {
    this.storage_proxy.SetRawItem(key, text);
  }

  GetRawItem(key: string): string | undefined {
    return this.storage_proxy.GetRawItem(key);
  }

  SetRawJSON(key: string, value: unknown): void {
    this.storage_proxy.SetRawJSON(key, value);
  }

  GetRawJSON(key: string): unknown {
    return this.storage_proxy.GetRawJSON(key);
  }
}
