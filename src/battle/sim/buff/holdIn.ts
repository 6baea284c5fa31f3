/** Puts a number into a list (1), or takes one like it out (-1). */
export function holdIn(list: number[], value: number, by: 1 | -1): void {
  const at = list.indexOf(value);
  if (by > 0) list.push(value);
  else if (at >= 0) list.splice(at, 1);
}
