import { readText, ValueStream } from './ValueStream';

/** Where each table lies: the number of its first text, its first byte and its end. */
export type CfgIndex = Record<string, [text: number, from: number, to: number]>;

/** Unpacks single tables of a file when they are asked for. */
export class CfgDecoder1 {
  /** The tables that were asked for. */
  readonly _config = new Map<string, unknown>();
  private values!: ValueStream;
  private index: CfgIndex = {};

  /** Reads an archive, unpacks nothing yet, and hands over which tables it holds. */
  async unzip(archive: Uint8Array, ready: (index: CfgIndex) => void): Promise<void> {
    const { files, values } = ValueStream.unpack(archive, ['p']);
    const index: unknown = JSON.parse(readText(files['p']) || 'null');
    if (!index || typeof index !== 'object') throw new Error('The packed tables lack their index');
    this.values = values;
    this.index = index as CfgIndex;
    ready(this.index);
  }

  /** The table of this name, unpacked the first time. */
  getConf(name: string): unknown {
    if (!this._config.has(name)) this._config.set(name, this.decodeRT(name));
    return this._config.get(name);
  }

  /** Unpacks a table. A wrong place in the index gives nothing. */
  decodeRT(name: string): unknown {
    if (!Object.hasOwn(this.index, name)) throw new Error(`There is no table ${name}`);
    const place: unknown = this.index[name];
    if (!Array.isArray(place) || !place.every((n) => Number.isInteger(n) && n >= 0)) return undefined;
    const [text, from, to] = place as CfgIndex[string];
    if (from >= to || to > this.values.size) return undefined;
    this.values.start(text, from);
    this.values.read(Infinity, to);
    return Object.hasOwn(this.values.root, name) ? this.values.root[name] : undefined;
  }
}
