const INT_BITS = 32;

function isBit(bit: number, caller: string): boolean {
  if (bit >= 0 && bit < INT_BITS) return true;
  console.error(`${caller} bit位偏移量错误：${bit}`);
  return false;
}

export function GetBoolByInt(value: number, bit: number): boolean {
  return isBit(bit, "<GetBoolByLong>") && (value & (1 << bit)) !== 0;
}

/** Sets or clears one bit. The result is a signed 32-bit number, as the server stores it. */
export function SetBoolToInt(value: number, bit: number, on: boolean): number {
  if (!isBit(bit, "<SetBoolToInt>")) return value;
  return on ? value | (1 << bit) : value & ~(1 << bit);
}
