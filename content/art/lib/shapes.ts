/**
 * Shorthands for SVG, white by default for the layers that the client tints. A tint multiplies, so
 * white takes the colour as it is and a grey gives a shade of it.
 */
export const WHITE = "#fff";

export const fill = (d: string, color = WHITE) => `<path d="${d}" fill="${color}"/>`;

export const line = (d: string, width: number, color = WHITE) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

export const dot = (x: number, y: number, radius: number, color = WHITE) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${color}"/>`;

export const faded = (opacity: number, body: string) => `<g opacity="${opacity}">${body}</g>`;

export const transformed = (transform: string, body: string) =>
  `<g transform="${transform}">${body}</g>`;

/** The body and its reflection in the vertical line at `axis`. */
export const mirrored = (axis: number, body: string) =>
  body + transformed(`matrix(-1 0 0 1 ${2 * axis} 0)`, body);

/** Cuts the body to a path. The id must be unique within the picture. */
export const clipped = (id: string, d: string, body: string) =>
  `<clipPath id="${id}"><path d="${d}" clip-rule="evenodd"/></clipPath><g clip-path="url(#${id})">${body}</g>`;

export const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join("");

export const circlePath = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0Z`;

/** A star with one point straight up. */
export function starPath(x: number, y: number, outer: number, inner = outer * 0.45, points = 5) {
  const corners = repeat(2 * points, (index) => {
    const radius = index % 2 ? inner : outer;
    const angle = (Math.PI * index) / points;
    const [dx, dy] = [radius * Math.sin(angle), -radius * Math.cos(angle)];
    return `${index ? "L" : "M"}${(x + dx).toFixed(2)} ${(y + dy).toFixed(2)}`;
  });
  return `${corners}Z`;
}

/** A rectangle with round corners, from the origin. */
export function roundedPath(width: number, height: number, corner: number): string {
  const arc = (x: number, y: number) => `a${corner} ${corner} 0 0 1 ${x * corner} ${y * corner}`;
  const [across, down] = [width - 2 * corner, height - 2 * corner];
  return `M${corner} 0h${across}${arc(1, 1)}v${down}${arc(-1, 1)}h${-across}${arc(-1, -1)}v${-down}${arc(1, -1)}Z`;
}
