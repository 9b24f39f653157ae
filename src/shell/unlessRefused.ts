/**
 * The result of `use`, or undefined if the browser refuses it. Some browsers throw an error on any
 * access to a forbidden storage.
 */
export function unlessRefused<Value>(use: () => Value): Value | undefined {
  try {
    return use();
  } catch {
    return undefined;
  }
}
