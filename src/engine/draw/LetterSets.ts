import { loadGlyphs, missingGlyphs } from '../text/fonts';
import { layoutText } from '../text/layout';
import type { TextStyle } from '../text/TextStyle';
import type { Node } from './Node';
import type { Painted, TextPainter } from './TextPainter';

/** The letters of the game's own font in one look, painted once each. */
export class LetterSet {
  /** How many labels on the stage use it. */
  uses = 0;
  readonly letters = new Map<string, Painted | null>();
  readonly style: TextStyle;

  constructor(
    readonly key: string,
    readonly from: TextStyle,
  ) {
    this.style = { ...from };
  }
}

/** Keeps one set of letters for each look as long as a label shows it. */
export class LetterSets {
  private readonly sets = new Map<string, LetterSet>();

  constructor(private readonly painter: TextPainter) {}

  /** The letters that a label shows from now on. */
  shown(style: TextStyle, node: Node): LetterSet {
    if (node.letters?.from === style) return node.letters;
    const before = node.letters;
    node.letters = this.take(style);
    if (before) this.give(before);
    return node.letters;
  }

  private take(style: TextStyle): LetterSet {
    const key = JSON.stringify(style);
    let set = this.sets.get(key);
    if (!set) this.sets.set(key, (set = new LetterSet(key, style)));
    set.uses++;
    return set;
  }

  give(set: LetterSet) {
    if (--set.uses > 0) return;
    this.sets.delete(set.key);
    this.drop(set);
  }

  letter(set: LetterSet, letter: string): Painted | null {
    let painted = set.letters.get(letter);
    if (painted === undefined) {
      painted = this.painter.paint(layoutText([{ text: letter }], set.style), set.style, null, () => {});
      set.letters.set(letter, painted);
      const { bold } = set.style;
      if (missingGlyphs(letter, bold)) void loadGlyphs(letter, bold).then(this.painter.paintAnew);
    }
    return painted;
  }

  /** After this every letter is painted anew: the screen has another density, or the graphics card forgot all. */
  forget() {
    for (const set of this.sets.values()) this.drop(set);
  }

  private drop(set: LetterSet) {
    for (const painted of set.letters.values()) if (painted) this.painter.give(painted);
    set.letters.clear();
  }
}
