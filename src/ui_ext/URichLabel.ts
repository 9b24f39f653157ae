import { Label, loader, type TextSpan } from "../engine";
import { parseMarkup } from "./markup";

/**
 * A label whose `text` is markup (see `parseMarkup`). Text from outside must come through
 * `literal`. Image tags show bundled pictures only, so no text can make the client fetch from an
 * address.
 */
export class URichLabel extends Label {
  /** Turns the name in an image tag into a resource path. */
  static ImageNameFilter: ((name: string) => string) | undefined;

  protected override spans(): readonly TextSpan[] {
    return parseMarkup(this.text).flatMap((span) => {
      if (!span.image) return span;
      const image = URichLabel.ImageNameFilter?.(span.image) ?? span.image;
      return loader.isBundled(image) ? { ...span, image } : [];
    });
  }
}
