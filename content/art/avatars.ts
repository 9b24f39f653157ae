/*
 * Turns tables of SVG bodies, keyed by style, into one picture per style and part of the avatar.
 * Each is drawn at the same size and density, jacket included, so the parts line up when laid over
 * each other.
 */
import { art, picture } from "../define";
import { type AvatarLayer, avatarImageName } from "../facts/appearance";
import { AVATAR_SIZE, BODIES, EYES, FACES, JACKET, MOUTHS, NOSES } from "./identity/faces";
import { BROWS, HAIR } from "./identity/hair";

const DENSITY = 1.25;

function layer(name: AvatarLayer | "body", styles: Record<string, string>) {
  const pictures = Object.entries(styles).map(([style, body]) => {
    // The style's key goes into the path, so renaming a key renames the image.
    const path = `ui/avatar/${avatarImageName(name, style)}.png`;
    return [path, picture(AVATAR_SIZE, AVATAR_SIZE, body, { density: DENSITY })] as const;
  });
  return Object.fromEntries(pictures);
}

export default art({
  ...layer("face", FACES),
  ...layer("brow", BROWS),
  ...layer("eyes", EYES),
  ...layer("nose", NOSES),
  ...layer("mouth", MOUTHS),
  ...layer("hair", HAIR),
  ...layer("body", BODIES),
  "ui/avatar/jacket.png": picture(AVATAR_SIZE, AVATAR_SIZE, JACKET, { density: DENSITY }),
});
