/** Some browsers throw at the very mention of a storage that they refuse. */
export function unlessRefused<Value>(use: () => Value): Value | undefined {
  try {
    return use();
  } catch {
    return undefined;
  }
}
