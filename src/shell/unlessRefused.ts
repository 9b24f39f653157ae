/** Gives undefined if the browser refuses. Some throw on any access to a forbidden storage. */
export function unlessRefused<Value>(use: () => Value): Value | undefined {
  try {
    return use();
  } catch {
    return undefined;
  }
}
