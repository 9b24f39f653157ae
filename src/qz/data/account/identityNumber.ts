/** The regions, as ranges of the number's first two digits. */
const REGION = /^(1[1-5]|2[1-3]|3[1-7]|4[1-6]|5[0-4]|6[1-5]|71|8[12]|91)/;
const WEIGHTS = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];
const CHECK_CHARACTERS = "10x98765432";

/** Whether this is a well-formed resident identity number (GB 11643-1999). */
export function isIdentityNumber(text: string): boolean {
  if (!/^\d{17}[\dx]$/i.test(text) || !REGION.test(text) || !birthDateOf(text)) return false;
  const sum = WEIGHTS.reduce((total, weight, index) => total + weight * Number(text[index]), 0);
  return text.toLowerCase().endsWith(CHECK_CHARACTERS[sum % CHECK_CHARACTERS.length]);
}

/** The birth date, at midnight UTC. Undefined if the number's date does not exist. */
export function birthDateOf(number: string): Date | undefined {
  const part = (start: number, end: number) => Number(number.slice(start, end));
  const [year, month, day] = [part(6, 10), part(10, 12) - 1, part(12, 14)];
  const date = new Date(Date.UTC(year, month, day));
  return date.getUTCFullYear() === year && date.getUTCMonth() === month ? date : undefined;
}
