type Numbered<Holder, Prefix extends string> = Holder[keyof Holder & `${Prefix}${number}`];

/** The controls whose names are the prefix and a number, in order. They count from 0 or from 1. */
export function numbered<Prefix extends string, Holder extends Record<`${Prefix}1`, object>>(
  holder: Holder,
  prefix: Prefix,
): Numbered<Holder, Prefix>[] {
  const controls: Numbered<Holder, Prefix>[] = [];
  const first = `${prefix}0` in holder ? 0 : 1;
  for (let place = first; `${prefix}${place}` in holder; place++) {
    controls.push(Reflect.get(holder, `${prefix}${place}`));
  }
  return controls;
}
