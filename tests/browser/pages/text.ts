/*
 * Offers the text functions to tests on `window`, once the fonts are loaded; the title changes
 * after that, so whoever waits for it finds them there.
 */
import { fontFamily, loadFonts, loadGlyphs, missingGlyphs } from '../../../src/engine/text/fonts';
import { measureText } from '../../../src/engine/text/measure';

const tools = {
  missingGlyphs,
  loadGlyphs,

  /** Widths as the page draws them and as the table has them. */
  compare(texts: string[], size: number, bold: boolean) {
    const context = document.createElement('canvas').getContext('2d')!;
    context.font = `${bold ? 700 : 400} ${size}px ${fontFamily}`;
    // Without kerning a width does not depend on which letters are neighbours. Each answer is a
    // pair, drawn width first.
    context.fontKerning = 'none';
    context.textRendering = 'geometricPrecision';
    return texts.map((text) => [context.measureText(text).width, measureText(text, size, bold)]);
  },
};

export type TextTools = typeof tools;

void loadFonts('/font/').then(() => {
  Object.assign(window, { tools });
  document.title = 'ready';
});
