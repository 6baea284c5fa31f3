import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { expect, test, vi } from 'vitest';
import { sandbox } from '../../sandbox/sandbox';
import { trouble } from '../../src/engine';
import { comeIn, forget, passFrame, start } from './start';
import { Crawl, type Way } from './tourCrawl';
import { type Start, type StartName, starts } from './tourStarts';
import { Visitor } from './tourVisit';

/** How to come to a window, and with whom. */
export interface Known extends Way {
  readonly start: StartName;
}

/** So often it is asked what is still held. */
const ROUNDS = 6;
const FOLDER = 'tests/kit/ways';

/** The known ways to all windows of a wing. */
export const waysOf = (wing: string): Record<string, Known> => JSON.parse(readFileSync(`${FOLDER}/${wing}.json`, 'utf8'));

/** One a line, by name. */
export function writeWays(wing: string, ways: Readonly<Record<string, Known>>): void {
  const lines = Object.keys(ways).sort().map((name) => `  "${name}": ${JSON.stringify(ways[name])}`);
  writeFileSync(`${FOLDER}/${wing}.json`, `{\n${lines.join(',\n')}\n}\n`);
}

export const wings = () => readdirSync(FOLDER).map((file) => file.replace('.json', ''));

/** Brings a player into the city, with a crawler that has his hands. */
export async function enter({ account, state, orders = [], skeletons = false }: Start) {
  forget();
  const server = await sandbox({ account, ...(state && { state: structuredClone(state) }) });
  server.world.change(() => (server.state.role.texts.Name ||= '测试者'));
  await start(server, { skeletons });
  await comeIn();
  const crawl = new Crawl((ms) => passFrame(ms));
  for (const order of orders) await crawl.order(order);
  await crawl.calm();
  const troubles = server.player.visit!.troubles, late = (ms: number) => ({ get: () => ms, delete() {} });
  const answersLate = (ms: number) => void Object.assign(server.player.visit ?? {}, { troubles: ms ? late(ms) : troubles });
  return { server, crawl, answersLate };
}

/** Visits these windows, and answers what is wrong with them. */
export async function visitAll(name: StartName, ways: [string, Way][]): Promise<string[]> {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const faults: string[] = [], seen: Visitor['seen'] = [], left = [...ways];
  while (left.length) {
    const { server, crawl, answersLate } = await enter(starts[name]), visitor = new Visitor(server, crawl, answersLate);
    const used: typeof left = [];
    for (let one = left.shift(), isFresh = true; one; one = crawl.front ? left.shift() : undefined, isFresh = false) {
      if (await visitor.visit(...one)) continue;
      // What leads there may have been used up in the windows before.
      if (isFresh) visitor.faults.push(`${one[0]}: the known way does not lead there`);
      else used.push(one);
    }
    left.push(...used);
    await crawl.backTo(null);
    crawl.end();
    faults.push(...visitor.faults);
    seen.push(...visitor.seen);
  }
  forget();
  trouble.report = console.error;
  setFlagsFromString('--expose_gc');
  const collect = runInNewContext('gc') as () => void;
  const held = () => seen.filter(([, view]) => view.deref());
  // A busy machine lets go of some a little later.
  for (let round = 0; round < 2 || (round < ROUNDS && held().length); round++) {
    await new Promise((done) => setTimeout(done, 50 * round));
    collect();
  }
  return [...faults, ...held().map(([name]) => `${name}: it is held after it was closed`)];
}

/** The tests of some wings: each of their windows is visited. */
export function tour(...wings: string[]): void {
  const all = wings.flatMap((wing) => Object.entries(waysOf(wing)));
  test.each([...new Set(all.map(([, { start }]) => start))])(`the windows of ${wings.join(', ')}, as %s`, async (name) => {
    expect(await visitAll(name, all.filter(([, { start }]) => start === name))).toEqual([]);
  });
}
