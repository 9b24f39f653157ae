/** Returns the value, and fails the test on the spot if there is none. */
export function required<T>(value: T): NonNullable<T> {
  if (value === undefined || value === null) throw new Error("The value is missing");
  return value;
}
