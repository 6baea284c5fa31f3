import { CfgDecoder1 } from '../../src/framework/config/CfgDecoder1';
import { stopwatch, type Bench } from './figures';

/** Reading all tables of the game, one after the other, against reading the same rows as JSON: each once, as a player does. */
export const bench: Bench<'config.vs_json'> = {
  figures: { 'config.vs_json': { unit: 'x', reach: 2 } },
  pages: 15,
  async measure() {
    const archive = await (await fetch('/config.cfg')).arrayBuffer();
    const decoder = new CfgDecoder1();
    let names: string[] = [];
    await decoder.unzip(new Uint8Array(archive), (index) => (names = Object.keys(index)));
    // It knows no records yet, as little as this page does.
    const other = document.body.appendChild(document.createElement('iframe')).contentWindow as unknown as typeof globalThis;
    const timeOf = await stopwatch();
    const own = await timeOf(() => names.forEach((name) => decoder.getConf(name)));
    const json = JSON.stringify(names.map((name) => decoder.getConf(name)));
    return { 'config.vs_json': own / (await timeOf(() => other.JSON.parse(json))) };
  },
};
