/*
 * Photographs game windows in a browser and lays the pictures out on numbered sheets. The words of
 * the command line become window names, which are grouped by the account, state and orders they
 * start from. Each group is visited on one page against a fresh sandbox world, and windows that
 * may have failed because of earlier visits get another world. `taken` gathers the names of saved
 * pictures in order, and the sheets are built from it once the browser is closed.
 */
import { mkdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import sharp from 'sharp';
import { give } from '../sandbox/give';
import type { Way } from '../tests/kit/tourCrawl';
import { NOW, type Start, type StartName, starts } from '../tests/kit/tourStarts';
import { buildAll } from './buildAll';
import { bundlePlugin } from './bundle';
import { launch } from './chromium';
import { type Client, serveClient } from './client';
import { filesIn, nameOf } from './data/sources';
import { windowNames } from './data/windows';
import { LONGEST, sizeIn, type StillPage, stillPage } from './stillPage';
import type * as page from './walkTo';
import { WrongWord } from './WrongWord';

export const HELP = `npm run sheets -- WINDOWS... [options]   takes a picture of each window, and puts ten of them on a sheet
  WINDOWS          names like 'BagView', or folders below src like 'hero' and 'pve/tower'
  --account NAME   who looks at them, rich if left out
  --ways FILE      how a player comes to them: { "MailTip": { "account": "gods", "window": "MailView", "taps": ["btnRead"] } };
                   as the tests do (tests/kit/ways) if left out
  --tabs           each tab of a window too
  --size WxH       720x1280 if left out
  --out FOLDER     build/sheets if left out`;

/** Opens one after the other, on the page. */
const WALK = 'tools/walkTo.ts';
/**
 * With pictures of 720x1280 a tile is 360x640 and its caption 36 high, so a full sheet of two rows
 * measures 5 * 368 = 1840 by 2 * 676 = 1352.
 */
const COLUMNS = 5;
const ON_SHEET = 10;
const TILE = 360;
const WORDS = 36;
const GAP = 8;
/** What a window loads and how it arrives is over then, in ms. */
const REST = 400;

/** How a player comes to a window, and which one. */
type OwnWay = Way & Partial<Start>;

/** The ways of the tests. */
function knownWays(): Record<string, OwnWay> {
  const all = filesIn('tests/kit/ways', '.json').flatMap((file) => Object.entries<Way & { start: StartName }>(JSON.parse(readFileSync(file, 'utf8'))));
  // `start` is only a name, so it is replaced by the fields it stands for in `starts`. These win
  // over fields of the way itself, and a later file wins where two describe the same window.
  return Object.fromEntries(all.map(([name, { start, ...way }]) => [name, { ...way, ...starts[start] }]));
}

/** The windows that were asked for, by the paths of their files. */
function windowsIn(wanted: readonly string[]) {
  const names = windowNames();
  // Goes by the text of the file. The space after the name keeps a longer class name from
  // matching.
  const isMade = (file: string) => !readFileSync(file, 'utf8').includes(`export abstract class ${nameOf(file)} `);
  const windows = filesIn('src', '.ts').filter((file) => names.has(nameOf(file)) && isMade(file));
  return wanted.flatMap((word) => {
    // The closing slash keeps 'hero' from also matching a folder whose name merely begins so. A
    // word without any match stops the run before anything is built.
    const found = windows.filter((file) => file.startsWith(`src/${word}/`) || nameOf(file) === word).map(nameOf);
    if (!found.length) throw new WrongWord(`There is no window in '${word}'`);
    return found;
  });
}

/** Asks the script on the page, within the time that a player would wait. */
async function ask(still: StillPage, what: keyof typeof page, ...args: unknown[]) {
  // The function runs in the page and sees nothing of this module, so all it needs is passed along
  // as data. Importing the same path again gives the same module, so what it remembers lasts from
  // one call to the next.
  const answer = still.page.evaluate(async ([walk, what, args]) => (await import(walk))[what](...args), [`/${WALK}`, what, args] as const);
  let timer: NodeJS.Timeout;
  const late = new Promise<never>((_, fail) => (timer = setTimeout(fail, LONGEST, new Error('it does not come'))));
  // The timer is cleared whichever side wins; otherwise it would keep Node waiting after a quick
  // answer.
  return Promise.race([answer, late]).finally(() => clearTimeout(timer));
}

/**
 * The text goes into the markup as it is, so it must hold no `<` or `&`; class names do not.
 */
const words = (text: string, width: number) =>
  Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${WORDS}">
  <text x="50%" y="26" text-anchor="middle" font-family="sans-serif" font-size="20" fill="white">${text}</text></svg>`);

/** Puts the pictures of windows beside each other, with their names below. */
async function writeSheet(windows: readonly string[], folder: string, file: string) {
  const tiles = await Promise.all(windows.map((window) => sharp(join(folder, `${window}.png`)).resize({ width: TILE }).png().toBuffer()));
  // The first tile sets the row height for all, which holds because one run takes its pictures at
  // one size.
  const { height: high = 0 } = await sharp(tiles[0]).metadata();
  const width = TILE + GAP, height = high + WORDS;
  // Tile 7 of the example above lands in column 2 of row 1: left 736, top 676.
  const place = (i: number) => ({ left: (i % COLUMNS) * width, top: Math.floor(i / COLUMNS) * height });
  const parts = tiles.flatMap((input, i) => {
    const { left, top } = place(i);
    return [{ input, left, top }, { input: words(windows[i]!, TILE), left, top: top + high }];
  });
  const rows = Math.ceil(windows.length / COLUMNS);
  await sharp({ create: { width: COLUMNS * width, height: rows * height, channels: 3, background: '#333' } })
    .composite(parts).png().toFile(file);
}

export async function main(args: string[]) {
  const { values, positionals } = parseArgs({
    args,
    allowPositionals: true,
    options: {
      account: { type: 'string', default: 'rich' },
      ways: { type: 'string' },
      tabs: { type: 'boolean', default: false },
      size: { type: 'string', default: '720x1280' },
      out: { type: 'string', default: 'build/sheets' },
    },
  });
  if (!positionals.length) throw new WrongWord('Which windows?');
  const size = sizeIn(values.size), windows = windowsIn(positionals);
  const ways: Record<string, OwnWay> = values.ways ? JSON.parse(readFileSync(values.ways, 'utf8')) : knownWays();
  // The string serves as a group key and is parsed again later. The fixed order of fields makes
  // equal starts equal strings. An account named by the way goes before `--account`.
  const beginning = (window: string) => {
    const { account = values.account, state, orders = [] } = ways[window] ?? {};
    return JSON.stringify({ account, state, orders });
  };
  mkdirSync(values.out, { recursive: true });
  await buildAll();

  const [bundle, browser] = await Promise.all([bundlePlugin([WALK]), launch()]);
  const taken: string[] = [];
  const enter = async ({ address }: Client, { account, orders = [] }: Start) => {
    const still = await stillPage(browser, size);
    await still.page.goto(`${address}?host=kit&account=${account}`, { waitUntil: 'load' });
    await ask(still, 'comeIn', orders);
    return still;
  };
  const take = async (still: StillPage, name: string) => {
    await still.quiet(REST);
    await still.take(join(values.out, `${name}.png`));
    // Noted only after the picture is saved, so a sheet does not ask for a file that is missing.
    taken.push(name);
  };
  /** Answers whether it has opened. */
  const visit = async (still: StillPage, window: string) => {
    if (!(await ask(still, 'walkTo', window, ways[window] ?? { window }))) return false;
    await take(still, window);
    // `null` ends the tabs, while `false` skips one and goes on to the next. Tab 1 of BagView is
    // saved as `BagView_2`. Without `--tabs` the page is not even asked.
    for (let tab = 1, isOpen; values.tabs && (isOpen = await ask(still, 'turnTo', window, tab)) !== null; tab++) {
      if (isOpen) await take(still, `${window}_${tab + 1}`);
    }
    return true;
  };
  /** Visits them in a world of its own, on the day of the tests. Answers those that the ones before may have used up. */
  const visitAll = async (start: Start, some: readonly string[]) => {
    const client = await serveClient({ folder: null, bundle }), { world } = client, used: string[] = [];
    world.turnOn(NOW - world.now);
    give(world.player(start.account), start.state ?? {});
    let still: StillPage | undefined;
    for (const [i, window] of some.entries()) {
      try {
        still ??= await enter(client, start);
        if (await visit(still, window)) continue;
        // Only the first window had an untouched world, so its failure is final and is reported.
        // If B of A, B, C does not open, it is handed back and comes first in the next world.
        if (i) used.push(window);
        else console.log(`${window}: it does not open`);
      } catch (error) {
        console.log(`${window}: ${(error as Error).message.split('\n')[0]}`);
        await still?.page.close();
        // After an error the page may be in any state, so the next window enters on a new one. The
        // failed window is not tried again.
        still = undefined;
      }
    }
    await still?.page.close();
    await client.close();
    return used;
  };
  try {
    for (const start of new Set(windows.map(beginning))) {
      let left = windows.filter((one) => beginning(one) === start);
      // This ends because the first window of a round is never handed back, so the list shrinks
      // each time.
      while (left.length) left = await visitAll(JSON.parse(start), left);
    }
  } finally {
    await browser.close();
  }
  // 23 pictures make sheet01 to sheet03, the last with three. Without pictures there is no sheet.
  for (let i = 0; i < taken.length; i += ON_SHEET) {
    const file = join(values.out, `sheet${String(i / ON_SHEET + 1).padStart(2, '0')}.png`);
    await writeSheet(taken.slice(i, i + ON_SHEET), values.out, file);
    console.log(file);
  }
}
