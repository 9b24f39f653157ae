/** The templates of a ranking, whose first row stands out. */
export enum ERankTemplate {
  First,
  Other,
}

export function rankTemplate(index: number): ERankTemplate {
  return index === 0 ? ERankTemplate.First : ERankTemplate.Other;
}
