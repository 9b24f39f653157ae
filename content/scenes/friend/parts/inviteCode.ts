/** More than any invitation code needs, and little enough to be quoted in a box. */
export const CODE_LENGTH = 16;
