/**
 * Gives a class its `declare`d properties, with their defaults, as accessors that report every
 * change. This replaces dozens of identical getters and setters.
 */
export function watch<T extends object>(
  type: { prototype: T },
  defaults: Partial<T>,
  changed: (target: T) => void,
): void {
  for (const [name, initial] of Object.entries(defaults)) {
    const slot = Symbol(name);
    Object.defineProperty(type.prototype, slot, { value: initial, writable: true });
    Object.defineProperty(type.prototype, name, {
      get(this: Record<symbol, unknown>) {
        return this[slot];
      },
      set(this: T & Record<symbol, unknown>, value: unknown) {
        if (Object.is(this[slot], value)) return;
        (this as Record<symbol, unknown>)[slot] = value;
        changed(this);
      },
    });
  }
}
