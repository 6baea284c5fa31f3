/*
 * Writes the width table of the engine as TypeScript source, from the widths of the regular and
 * the bold font. Building the text is kept apart from writing it, so that a test can compare the
 * result with the stored file.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { root, wholeFont } from './source';
import { readWidths } from './trueType';

export const widthsFile = join(root, 'src/engine/text/widths.ts');

/** The source of the engine's width table: only characters that are not one em wide are in it. */
export function widthsSource(): string {
  const regular = readWidths(wholeFont(400));
  const bold = readWidths(wholeFont(700));
  const codes = [...regular.keys()].sort((a, b) => a - b)
    .filter((code) => code < 0x10000 && (regular.get(code) !== 1000 || bold.get(code) !== 1000));
  const lines: string[] = [];
  let line = '';
  codes.forEach((code, i) => {
    const item = `${regular.get(code)}/${bold.get(code)}`;
    if (line.length > 100) {
      lines.push(line);
      line = '';
    }
    // Consecutive codes share one group: 0x20 and 0x21 become 20: with two items joined by a
    // comma. After a gap, or on a fresh line, a new group names its code again, so no line depends
    // on the one before.
    if (line && codes[i - 1] === code - 1) line += `,${item}`;
    else line += `${line && ' '}${code.toString(16)}:${item}`;
  });
  return `// Written by tools/font/widths.ts from the game's font: change nothing here.

/**
 * Widths in thousandths of the size, regular/bold, of the characters that are not one em wide.
 * Each group starts with its first character's code.
 */
export const widths = \`
${[...lines, line].join('\n')}
\`;
`;
}

// Only a direct start writes the file; an import leaves it alone.
if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) writeFileSync(widthsFile, widthsSource());
