// Shown in place of an empty list: a pale picture above a sentence.
import { image } from "./pictures";
import type { Options, Piece } from "./piece";
import { message, type TextOptions } from "./text";
import { space } from "./theme";

export const EMPTY_SUBJECTS = [
  "barbell",
  "basketball",
  "binoculars",
  "calendar-dots",
  "chat-circle-dots",
  "flag-banner",
  "gavel",
  "mailbox",
  "trophy",
  "users-three",
] as const;

export type EmptySubject = (typeof EMPTY_SUBJECTS)[number];

export const EMPTY_PICTURE_SIZE = 160;

const TEXT_TOP = EMPTY_PICTURE_SIZE + space.margin;

export function emptyPicturePath(subject: EmptySubject): string {
  return `ui/empty/${subject}.png`;
}

/** The picture alone, for code that shows and hides it by a name of its own. */
export function emptyPicture(subject: EmptySubject, options: Options = {}): Piece {
  return image(undefined, { skin: emptyPicturePath(subject), self: "center", ...options });
}

/** A label with its picture, which the code shows when a list is empty. */
export function emptyNote(
  name: string | undefined,
  subject: EmptySubject,
  options: TextOptions = {},
): Piece {
  const size = { width: 560, height: TEXT_TOP + space.row };
  const note = message(name, { tone: "muted", valign: "top", ...size, ...options });
  return {
    ...note,
    props: { ...note.props, padding: [TEXT_TOP, 0, 0, 0] },
    children: [emptyPicture(subject, { at: { centerX: 0, top: 0 } })],
  };
}
