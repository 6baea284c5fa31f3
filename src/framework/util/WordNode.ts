/** A character on the way to the forbidden words that go on from it. */
export class WordNode {
  /** Does a word end here? */
  isEnd = false;
  private readonly next = new Map<string, WordNode>();

  find(character: string): WordNode | undefined {
    return this.next.get(character);
  }

  add(character: string): WordNode {
    let node = this.next.get(character);
    if (!node) this.next.set(character, (node = new WordNode()));
    return node;
  }
}
