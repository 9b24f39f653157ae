/** Longer than any invitation code, and short enough to be quoted in a message box. */
export const CODE_LENGTH = 16;
