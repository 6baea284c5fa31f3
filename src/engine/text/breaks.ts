/** How characters stand together at the end of a line. */
const space = 1;
const word = 2;
/** Never begins a line. */
const close = 4;
/** Never ends a line. */
const open = 8;
/** Two of them are one sign. */
const dash = 16;
/** Breaks on both sides: Chinese characters, emoji, icons. */
export const free = 32;

let kinds: Uint8Array | undefined;

/** What a character allows on its sides. */
export function kindOf(code: number): number {
  kinds ??= readKinds();
  return kinds[code]!;
}

/** Whether a line may end between two neighbours. */
export function breaksBetween(before: number, after: number): boolean {
  if (after & (space | close)) return false;
  if (before & space) return true;
  return !(before & open || before & after & (word | dash));
}

export const isBlank = (kind: number) => kind === space;

function readKinds(): Uint8Array {
  const table = new Uint8Array(0x10000).fill(free);
  table.fill(word, 0, 0x2000);
  const add = (kind: number, characters: string) => {
    for (let i = 0; i < characters.length; i++) table[characters.charCodeAt(i)]! |= kind;
  };
  add(word, '\u2013\u2212');
  add(close, '!%),./:;?]}~·°，。！？：；、）》」』】〉〕〗〞”’…％．～‰℃°々〃ー');
  add(open, '([{（《「『【〈〔〖〝“‘$¥￥€');
  add(dash, '—');
  for (const blank of ' \t\u3000') table[blank.charCodeAt(0)] = space;
  return table;
}
