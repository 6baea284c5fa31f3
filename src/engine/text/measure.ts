/*
 * Adds up character widths, in thousandths of the font size, from one table per weight that is
 * built on first use and kept. Plain text takes a quick loop over code units; the first high
 * surrogate or joiner hands the rest to a slower walk over whole characters. The rules for which
 * code units belong together serve that walk and callers that split text.
 */
import { widths } from './widths';

const joiner = 0x200d;
const emojiWidth = 1250;

let regular: Uint16Array | undefined;
let bold: Uint16Array | undefined;

/** How wide a line of text is. The game's font is measured the same way with and without a screen. */
export function measureText(text: string, size: number, isBold = false, from = 0, to = text.length): number {
  regular ??= readWidths(0);
  bold ??= readWidths(1);
  const table = isBold ? bold : regular;
  let sum = 0;
  for (let i = from; i < to; i++) {
    const code = text.charCodeAt(i);
    if (isHigh(code) || code === joiner) {
      sum += measureJoined(text, i, to, table);
      break;
    }
    sum += table[code]!;
  }
  return (sum * size) / 1000;
}

/** Where the character that starts at a place ends: emoji and accents are several code units long. */
export function characterEnd(text: string, start: number): number {
  let end = start + 1;
  while (end < text.length && joinsBefore(text, end)) end++;
  return end;
}

function readWidths(weight: 0 | 1): Uint16Array {
  const table = new Uint16Array(0x10000).fill(1000);
  for (const group of widths.trim().split(/\s/)) {
    const [first = '', items = ''] = group.split(':');
    items.split(',').forEach((item, i) => {
      // An item is regular/bold for one code, so "41:600/640,620/660" would set 0x41 and 0x42;
      // codes that no group names keep 1000.
      table[parseInt(first, 16) + i] = Number(item.split('/')[weight]);
    });
  }
  // These zeros come after the groups and so win over them; the tab, zeroed here too, then copies
  // the space.
  table.fill(0, 0, 0x20);
  table.fill(0, 0x300, 0x370);
  table.fill(0, 0x200b, 0x2010);
  table.fill(0, 0xfe00, 0xfe10);
  table[0x20e3] = 0;
  table[0xfeff] = 0;
  table[9] = table[32]!;
  return table;
}

function measureJoined(text: string, from: number, to: number, table: Uint16Array): number {
  let sum = 0;
  // Only the first code unit of a character counts, so several emoji joined into one are as wide
  // as one.
  for (let i = from; i < to; i = characterEnd(text, i)) {
    const code = text.charCodeAt(i);
    sum += !isHigh(code) ? table[code]! : code >= 0xd83c && code <= 0xd83e ? emojiWidth : 1000;
  }
  return sum;
}

function joinsBefore(text: string, i: number): boolean {
  const code = text.charCodeAt(i);
  if (code < 0x300) return false;
  if (code < 0x370 || code === joiner || code === 0x20e3 || (code >= 0xfe00 && code < 0xfe10)) return true;
  const before = text.charCodeAt(i - 1);
  if (isLow(code)) return isHigh(before);
  if (before === joiner || code === 0xdb40) return true;
  const low = text.charCodeAt(i + 1);
  // A flag is two letters: the third of four has two before it, an even number, and so begins a
  // new flag.
  return code === 0xd83c && ((low >= 0xdffb && low <= 0xdfff) || (isFlag(low) && flagLettersBefore(text, i) % 2 === 1));
}

function flagLettersBefore(text: string, i: number): number {
  let count = 0;
  // Before the start of the text charCodeAt gives NaN, which ends the loop.
  while (text.charCodeAt(i - 2 * count - 2) === 0xd83c && isFlag(text.charCodeAt(i - 2 * count - 1))) count++;
  return count;
}

const isHigh = (code: number) => code >= 0xd800 && code < 0xdc00;
const isLow = (code: number) => code >= 0xdc00 && code < 0xe000;
const isFlag = (low: number) => low >= 0xdde6 && low <= 0xddff;
