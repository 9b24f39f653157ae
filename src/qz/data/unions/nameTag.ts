/** Puts the union's short name before the name of a member. */
export function nameWithTag(name: string, shortName: string | undefined): string {
  return tagOf(shortName) + name;
}

export function nameWithoutTag(name: string, shortName: string | undefined): string {
  const tag = tagOf(shortName);
  return name.startsWith(tag) ? name.slice(tag.length) : name;
}

function tagOf(shortName: string | undefined): string {
  return shortName ? `${shortName}.` : "";
}
