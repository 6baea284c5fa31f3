/*
 * Keeps the words as a tree of characters and masks a text in one pass. `filterWord` asks at each
 * place how far a word reaches from there, and masks up to the furthest end found so far.
 */
import { Singleton } from '../event/Singleton';
import { WordNode } from './WordNode';

/** Finds and masks forbidden words. */
export class WordFilter extends Singleton {
  readonly repChar = '*';
  private treeRoot: WordNode | null = null;

  /** Takes over the words, unless it has some already. */
  initTreeConfs(words: readonly string[]): void {
    if (this.treeRoot) return;
    this.treeRoot = new WordNode();
    for (const word of words) {
      let node = this.treeRoot;
      for (let i = 0; i < word.length; i++) node = node.add(word[i]!);
      // An empty word marks the root, which `endOfWord` never checks.
      node.isEnd = true;
    }
  }

  clean(): void {
    this.treeRoot = null;
  }

  filterWord(text: string, mask = this.repChar): { hasDirty: boolean; filteredWord: string } {
    let filteredWord = '';
    let masked = 0;
    for (let i = 0; i < text.length; i++) {
      // Overlapping words are masked together: with "ab" and "bcd", "abcd" has the end 2 at first,
      // then 4, and becomes "****".
      masked = Math.max(masked, this.endOfWord(text, i));
      filteredWord += i < masked ? mask : text[i];
    }
    return { hasDirty: masked > 0, filteredWord };
  }

  getReplaceStr(character: string, count: number): string {
    return character.repeat(count);
  }

  /** Where the longest word that begins there ends; 0 where none does. */
  private endOfWord(text: string, from: number): number {
    let end = 0;
    let node = this.treeRoot ?? undefined;
    for (let i = from; node && i < text.length; i++) {
      node = node.find(text[i]!);
      if (node?.isEnd) end = i + 1;
    }
    return end;
  }
}
