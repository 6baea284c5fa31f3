/*
 * Reads a small part of TypeScript's type syntax into `Shape` trees, against which table rows can
 * be checked. The Reader splits the text into tokens once, then goes through them with the single
 * position `at`, one method for each level of the grammar: union, list, single type. Names of
 * other types are kept as names and not looked up here, so the order of declarations does not
 * matter. The first token that does not fit ends the reading with a Mistake.
 */
import { Mistake } from './Mistake';

const PLAIN = ['string', 'number', 'Int', 'boolean', 'Window', 'unknown'] as const;
type Plain = (typeof PLAIN)[number];
const isPlain = (word: string): word is Plain => PLAIN.includes(word as Plain);

/** What a value of a table may be. */
export type Shape =
  | { is: Plain }
  | { is: 'literal'; value: unknown }
  | { is: 'row'; table: string; key: 'number' | 'string' }
  | { is: 'art'; names: string[]; of: Shape }
  | { is: 'name'; name: string }
  | { is: 'list'; of: Shape }
  | { is: 'tuple'; of: Shape[] }
  | { is: 'map'; key: 'number' | 'string'; of: Shape }
  | { is: 'record'; fields: Record<string, Field>; base?: string }
  | { is: 'union'; of: Shape[] };

export interface Field { shape: Shape; optional: boolean }

export type Shapes = Record<string, Shape>;

/** Reads the types of a file: interfaces, aliases, lists, tuples, unions and the kinds of `game/tables/kinds.ts`. */
export function readShapes(text: string, file: string): Shapes {
  return new Reader(text, file).shapes();
}

/** The texts that a literal, or one of several, can be. */
export const literals = (shape: Shape): string[] =>
  shape.is === 'union' ? shape.of.flatMap(literals) : shape.is === 'literal' ? [String(shape.value)] : [];

class Reader {
  private readonly tokens: { text: string; line: number }[] = [];
  private at = 0;

  constructor(text: string, private readonly file: string) {
    // The order of the choices matters: comments come before the single character at the end, or
    // their slashes would become tokens. `Id<'Hero'>[]` gives Id, <, 'Hero', >, [ and ].
    const token = /\/\*[^]*?\*\/|\/\/.*|\s+|'[^'\n]*'|-?\d+(?:\.\d+)?|\w+|[^]/g;
    let line = 1;
    for (const [part] of text.matchAll(token)) {
      if (!/^(\s|\/[/*])/.test(part)) this.tokens.push({ text: part, line });
      // Comments and blanks are dropped as tokens, but their line breaks still count.
      line += part.split('\n').length - 1;
    }
  }

  shapes(): Shapes {
    const shapes: Shapes = {};
    while (this.at < this.tokens.length) {
      this.take('export');
      // Imports are skipped up to the semicolon; if that is missing, `next` fails at the end of
      // the file.
      if (this.take('import')) while (this.next() !== ';');
      else if (this.take('interface')) {
        const name = this.next();
        const base = this.take('extends') ? this.next() : undefined;
        this.want('{');
        shapes[name] = { ...this.record(), base };
      } else if (this.take('type')) {
        const name = this.next();
        this.want('=');
        shapes[name] = this.union();
        this.want(';');
      } else this.fail(`does not start a type`);
    }
    return shapes;
  }

  private union(): Shape {
    // Allows the leading bar of a union written over several lines.
    this.take('|');
    const of = [this.list()];
    while (this.take('|')) of.push(this.list());
    // One member alone stays itself, so a union has at least two.
    return of.length === 1 ? of[0]! : { is: 'union', of };
  }

  private list(): Shape {
    let shape = this.single();
    // Brackets bind closer than the bar: `'a' | Int[]` is the literal or a list. Each further pair
    // wraps once more, so `Int[][]` is a list of lists.
    while (this.take('[')) {
      this.want(']');
      shape = { is: 'list', of: shape };
    }
    return shape;
  }

  private single(): Shape {
    if (this.take('{')) return this.record();
    if (this.take('(')) {
      const shape = this.union();
      this.want(')');
      return shape;
    }
    if (this.take('[')) {
      const of: Shape[] = [];
      while (!this.take(']')) {
        of.push(this.union());
        this.take(',');
      }
      return { is: 'tuple', of };
    }
    const word = this.next();
    if (isPlain(word)) return { is: word };
    if (word.startsWith("'")) return { is: 'literal', value: word.slice(1, -1) };
    if (/^-?\d/.test(word)) return { is: 'literal', value: Number(word) };
    if (word === 'null' || word === 'true' || word === 'false') return { is: 'literal', value: JSON.parse(word) };
    if (word === 'Id' || word === 'Key') {
      // `Id<'Hero'>` becomes a row of the table Hero with a number as key; the slice takes off the
      // quotes.
      return { is: 'row', table: this.inside(() => this.next()).slice(1, -1), key: word === 'Id' ? 'number' : 'string' };
    }
    if (word === 'Art') {
      return this.inside(() => {
        const names = literals(this.union());
        // `Art<'hero_{}'>` expects a whole number, and a second argument sets another type for the
        // value.
        return { is: 'art', names, of: this.take(',') ? this.union() : { is: 'Int' } };
      });
    }
    if (word === 'ById' || word === 'ByName') {
      return { is: 'map', key: word === 'ById' ? 'number' : 'string', of: this.inside(() => this.union()) };
    }
    // Comes last, because Id, Key, Art, ById and ByName would fit this pattern as well.
    if (/^[A-Z]\w*$/.test(word)) return { is: 'name', name: word };
    return this.fail('is no type that a table can have');
  }

  private inside<T>(read: () => T): T {
    this.want('<');
    const value = read();
    this.want('>');
    return value;
  }

  /**
   * Starts behind the opening brace, which the caller has taken.
   */
  private record(): Shape & { is: 'record' } {
    const fields: Record<string, Field> = {};
    while (!this.take('}')) {
      const name = this.next().replace(/^'|'$/g, '');
      const optional = this.take('?');
      this.want(':');
      if (fields[name]) this.fail(`${name} is there twice`);
      fields[name] = { shape: this.union(), optional };
      // The separator may be missing before the closing brace, which is looked at but left for the
      // loop to take.
      if (!this.take(';') && !this.take(',') && this.tokens[this.at]?.text !== '}') this.fail('stands where ; belongs');
    }
    return { is: 'record', fields };
  }

  private next(): string {
    return this.tokens[this.at++]?.text ?? this.fail('The file ends too early');
  }

  /**
   * Moves on only if the token fits, so callers can try one choice after another.
   */
  private take(text: string) {
    if (this.tokens[this.at]?.text !== text) return false;
    this.at++;
    return true;
  }

  private want(text: string) {
    if (!this.take(text)) {
      // Steps onto the wrong token first, because `fail` names the one before `at`.
      this.at++;
      this.fail(`stands where ${text} belongs`);
    }
  }

  private fail(why: string): never {
    const token = this.tokens[this.at - 1] ?? this.tokens.at(-1);
    throw new Mistake(`${this.file}:${token?.line ?? 1}: ${token?.text ?? ''} ${why}`);
  }
}
