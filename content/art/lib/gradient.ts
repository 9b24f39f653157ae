/** The `defs` of a gradient that runs from top to bottom, to be used as `url(#id)`. */
export function verticalGradient(id: string, ...colors: string[]): string {
  const stops = colors.map(
    (color, index) => `<stop offset="${index / (colors.length - 1)}" stop-color="${color}"/>`,
  );
  return `<defs><linearGradient id="${id}" x2="0" y2="1">${stops.join("")}</linearGradient></defs>`;
}
