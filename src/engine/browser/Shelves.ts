/**
 * A rectangle's place on a page. Pages are divided into shelves: horizontal strips on which the
 * rectangles lie side by side. The place stays taken until `giveBack`.
 */
export interface Place {
  readonly shelf: Shelf;
  readonly x: number;
  readonly width: number;
}

export interface Shelf {
  /** Counted from 0. */
  readonly page: number;
  readonly y: number;
  readonly height: number;
  /** From left to right. */
  readonly places: Place[];
}

/** A shelf in use takes only rectangles that fill at least this share of its height. */
const LEAST_FILL = 0.75;

/** Finds room for rectangles on square pages. Works best if most have one of a few heights. */
export class Shelves {
  private readonly shelves: Shelf[] = [];
  /** How far down each page is divided into shelves. */
  private readonly depths: number[] = [];

  constructor(readonly side: number) {}

  /** The rectangle must be no larger than a page. */
  take(width: number, height: number): Place {
    for (const shelf of this.shelves) {
      const isSnug = height >= shelf.height * LEAST_FILL || shelf.places.length === 0;
      const place = height <= shelf.height && isSnug && this.fit(shelf, width);
      if (place) return place;
    }
    return insert({ shelf: this.addShelf(height), x: 0, width }, 0);
  }

  giveBack(place: Place): void {
    const { places } = place.shelf;
    places.splice(places.indexOf(place), 1);
  }

  /** Takes the first gap that is wide enough. */
  private fit(shelf: Shelf, width: number): Place | undefined {
    const { places } = shelf;
    let x = 0;
    let index = 0;
    for (; index < places.length && places[index].x - x < width; index++) {
      x = places[index].x + places[index].width;
    }
    return x + width <= this.side ? insert({ shelf, x, width }, index) : undefined;
  }

  private addShelf(height: number): Shelf {
    const { depths } = this;
    const roomy = depths.findIndex((depth) => depth + height <= this.side);
    const page = roomy < 0 ? depths.push(0) - 1 : roomy;
    const shelf = { page, y: depths[page], height, places: [] };
    depths[page] += height;
    this.shelves.push(shelf);
    return shelf;
  }
}

function insert(place: Place, index: number): Place {
  place.shelf.places.splice(index, 0, place);
  return place;
}
