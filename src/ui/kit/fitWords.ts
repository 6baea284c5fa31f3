import type { Label } from '../../engine';

/** Nobody can read less on a phone. */
const LEAST = 20;

/** Makes words smaller until they fit into their room, and breaks them where one line would be too small to read. */
export function fitWords(label: Label, size: number, width: number, height = Infinity): void {
  label.maxWidth = 0;
  label.size = size;
  if (!(width > 0) || label.textWidth <= width) return;
  const fits = Math.floor((size * width) / label.textWidth);
  label.size = Math.max(LEAST, fits);
  if (fits >= LEAST) return;
  label.alignX = 'middle';
  label.maxWidth = width;
  while (label.textHeight > height && label.size > LEAST / 2) label.size--;
}
