/** A method that takes any arguments; the sender and the listener agree on them. */
export type Method = (...args: never[]) => unknown;

interface Listener {
  owner: unknown;
  method: Method;
  args: readonly unknown[];
  once: boolean;
  removed: boolean;
}

/**
 * Sends events to their listeners. Listening to the same event again with the same owner and method
 * replaces the first listener. A listener's own arguments come before those of the event.
 */
export class EventDispatcher {
  private listeners?: Map<string, readonly Listener[]>;

  on(type: string, owner: unknown, method: Method, args: readonly unknown[] = []): this {
    return this.listen(type, { owner, method, args, once: false, removed: false });
  }

  once(type: string, owner: unknown, method: Method, args: readonly unknown[] = []): this {
    return this.listen(type, { owner, method, args, once: true, removed: false });
  }

  /** Removes one listener or, if no method is given, all of the owner's listeners of that type. */
  off(type: string, owner: unknown, method?: Method): this {
    return this.remove(type, (it) => it.owner === owner && (!method || it.method === method));
  }

  offAll(type?: string): this {
    for (const each of type ? [type] : [...(this.listeners?.keys() ?? [])]) {
      this.remove(each, () => true);
    }
    return this;
  }

  hasListener(type: string): boolean {
    return this.listeners?.has(type) ?? false;
  }

  emit(type: string, ...data: unknown[]): void {
    for (const listener of this.listeners?.get(type) ?? []) {
      if (listener.removed) continue;
      if (listener.once) this.remove(type, (it) => it === listener);
      Reflect.apply(listener.method, listener.owner, [...listener.args, ...data]);
    }
  }

  private listen(type: string, listener: Listener): this {
    this.off(type, listener.owner, listener.method);
    this.listeners ??= new Map();
    this.listeners.set(type, [...(this.listeners.get(type) ?? []), listener]);
    return this;
  }

  private remove(type: string, matches: (listener: Listener) => boolean): this {
    const all = this.listeners?.get(type);
    if (!all) return this;
    for (const listener of all) listener.removed = matches(listener);
    const kept = all.filter((listener) => !listener.removed);
    if (kept.length > 0) this.listeners?.set(type, kept);
    else this.listeners?.delete(type);
    return this;
  }
}
