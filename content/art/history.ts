/*
 * Draws a shelf, a laurel wreath and small symbols for the history pages. The shelf spans the
 * large window's width, though its lamps keep fixed places. The wreath grows from one pair of
 * leaves, repeated by rotation and then mirrored.
 */
import { art, icon, picture } from "../define";
import { color, LARGE_WINDOW } from "../kit";
import { verticalGradient } from "./lib/gradient";
import { circlePath, dot, fill, line, mirrored, repeat, transformed } from "./lib/shapes";

const { width } = LARGE_WINDOW;
/**
 * The beams start at 68, 200 and so on up to 596, and the last reaches 666 at its foot. Another
 * window width therefore needs another count or step.
 */
const LAMPS = 5;

/** A lit bay of the trophy cabinet. The cups stand on the board, and their seasons on its edge. */
const shelf = picture(
  width,
  184,
  verticalGradient("wall", color.backdropTop, color.backdropBottom) +
    verticalGradient("lamp", "#FFE9A84D", "#FFE9A800") +
    `<rect width="${width}" height="184" fill="url(#wall)"/>` +
    repeat(LAMPS, (index) => fill(`M${68 + 132 * index} 0h24l46 136h-116Z`, "url(#lamp)")) +
    fill(`M0 140L14 126H${width - 14}L${width} 140Z`, "#B9783F") +
    `<rect y="140" width="${width}" height="44" fill="#7A4722"/>` +
    line(`M0 141H${width}`, 2, "#D99A5B"),
  { density: 1 },
);

/**
 * Both leaves grow from 92 172, which is 80 below the centre, and a positive turn carries them up
 * the left side. The wreath's turns run from 8 to 113 degrees, so it stays open at the top once
 * mirrored.
 */
const leaf = (turn: number) =>
  transformed(
    `rotate(${turn} 92 92)`,
    fill("M92 172q-8-12-24-9q8 12 24 9ZM92 172q-14-2-22 8q14 3 22-8Z", color.gold),
  );

const emblem = (subject: string) =>
  picture(112, 112, dot(56, 56, 56, color.accent) + icon(subject, { x: 20, y: 20, size: 72 }));

export default art({
  "ui/history/shelf.png": shelf,
  "ui/history/laurel.png": picture(
    184,
    184,
    mirrored(
      92,
      repeat(8, (i) => leaf(8 + 15 * i)),
    ) +
      // Lies over the jagged edge of the round portrait.
      line(circlePath(92, 92, 67.5), 3, color.gold),
  ),
  "ui/history/arrow.png": picture(32, 32, icon("arrow-right", { size: 32, weight: "bold" })),
  "ui/history/transfers.png": emblem("handshake"),
  "ui/history/records.png": emblem("medal"),
});
