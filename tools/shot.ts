/*
 * Takes one picture of a page of the client, after doing what a player might do there. It uses the
 * server that `npm start` left running if that answers, and otherwise builds the data and serves
 * the client itself. The page is loaded, waited for until its window has opened and loading is
 * quiet, and then led through the steps one by one. Console errors are counted on the way and told
 * beside the name of the picture.
 */
import { existsSync, mkdirSync, readFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { parseArgs } from 'node:util';
import type { Page } from 'playwright-core';
import { buildAll } from './buildAll';
import { launch } from './chromium';
import { RUNNING, serveClient } from './client';
import { LONGEST, sizeIn, stillPage } from './stillPage';
import { numberIn, WrongWord } from './WrongWord';

export const HELP = `npm run shot -- PATH [options]
  PATH           what follows the address, like 'gallery.html?page=list' or '?host=kit&account=rich&open=BagView';
                 '?host=kit&account=rich' is the city with nothing over it, and with '&open=' as its player meets it
  --size WxH     720x1280 if left out
  --wait MS      the picture is taken when nothing was loaded for so long, 500 if left out
  --do 'STEPS'   what a player does first, one after the other: 'tap 更多; tap 360,640; drag 360,900 360,200; type 你好; wait 300'
  --click X,Y    the same as a tap, may be repeated
  --out FILE     build/shot.png if left out`;

interface Point {
  x: number;
  y: number;
}

/**
 * A missing or unreadable coordinate is refused, so `drag 360,900` without a second point throws
 * too.
 */
function point(text = ''): Point {
  const [x, y] = text.split(',').map(Number);
  if (!Number.isFinite(x) || !Number.isFinite(y)) throw new WrongWord(`'${text}' is no point: write X,Y`);
  return { x: x!, y: y! };
}

/** Where the page says that; in front if it does so more than once. */
async function placeOf(page: Page, words: string): Promise<Point> {
  // Searches the display tree of the running game, since the text is drawn on a canvas and is no
  // element of the page. Hidden groups are skipped with all they hold, and the whole text must
  // match. The centre of the last match is turned from stage units into page pixels: on a canvas
  // 360 wide with a stage of 720 the scale is 0.5, so 360,640 becomes 180,320 plus the corner of
  // the canvas.
  const at = await page.evaluate<Point | undefined>(`import('/src/engine/index.ts').then(({ Group, Label, stage }) => {
    const labelsIn = (one) => {
      if (!one.visible) return [];
      if (one instanceof Label) return one.text === ${JSON.stringify(words)} ? [one] : [];
      return one instanceof Group ? Array.from({ length: one.count }, (_, i) => labelsIn(one.at(i))).flat() : [];
    };
    const label = labelsIn(stage).at(-1), box = document.querySelector('canvas').getBoundingClientRect(), scale = box.width / stage.width;
    const at = label?.toStage(label.width / 2, label.height / 2);
    return at && { x: box.left + at.x * scale, y: box.top + at.y * scale };
  })`);
  if (!at) throw new WrongWord(`'${words}' stands nowhere on the page`);
  return at;
}

async function act(page: Page, step: string) {
  const [verb, ...words] = step.trim().split(/\s+/);
  if (verb === 'tap') {
    // Digits followed by a comma mean a point; anything else is looked up as text on the page.
    const to = words.join(' '), { x, y } = /^[\d.]+,/.test(to) ? point(to) : await placeOf(page, to);
    await page.mouse.click(x, y, { delay: 50 });
  } else if (verb === 'drag') {
    const [from, to] = [point(words[0]), point(words[1])];
    await page.mouse.move(from.x, from.y);
    await page.mouse.down();
    // Moves in between let the page see a drag rather than one jump.
    await page.mouse.move(to.x, to.y, { steps: 12 });
    await page.mouse.up();
  } else if (verb === 'type') {
    // Puts the text in at once without key presses, so a field must have the focus, mostly by a
    // tap before.
    await page.keyboard.insertText(words.join(' '));
  } else if (verb === 'wait') {
    await page.waitForTimeout(Number(words[0]));
    return;
  } else {
    throw new WrongWord(`'${step}' is no step: write tap, drag, type or wait`);
  }
  await page.waitForTimeout(200);
}

/** The address of `npm start` if that runs here. */
async function running() {
  if (!existsSync(RUNNING)) return undefined;
  const address = readFileSync(RUNNING, 'utf8');
  // The file may outlast the server that wrote it, so the address counts only if it answers within
  // a second. Its `close` does nothing, because that server belongs to another process.
  const answer = await fetch(address, { signal: AbortSignal.timeout(1000) }).catch(() => undefined);
  return answer?.ok ? { address, close: async () => {} } : undefined;
}

async function serve() {
  // A failed build is only reported, and the picture is taken with the data already there.
  await buildAll().catch((error: Error) => console.error(`Old data is shown: ${error.message}`));
  return serveClient();
}

export async function main(args: string[]) {
  const { values, positionals } = parseArgs({
    args,
    allowPositionals: true,
    options: {
      size: { type: 'string', default: '720x1280' },
      wait: { type: 'string', default: '500' },
      do: { type: 'string', default: '' },
      click: { type: 'string', multiple: true, default: [] },
      out: { type: 'string', default: 'build/shot.png' },
    },
  });
  const size = sizeIn(values.size);
  const wait = numberIn(values.wait, '--wait');
  // Clicks come before the steps of `--do`, whatever their order on the command line.
  const steps = [...values.click.map((at) => `tap ${at}`), ...values.do.split(';').filter((step) => step.trim())];

  const [client, browser] = await Promise.all([running().then((there) => there ?? serve()), launch()]);
  let red = 0;
  try {
    const { page, quiet, take } = await stillPage(browser, size);
    // Listening starts before the page is loaded, so that errors during loading count too.
    page.on('console', (line) => {
      if (line.type() === 'error') red++;
      if (line.type() !== 'debug') console.log(`${line.type()}: ${line.text()}`);
    });
    page.on('pageerror', (error) => {
      red++;
      console.log(error.stack ?? String(error));
    });
    page.on('requestfailed', (request) => console.log(`failed: ${request.url()}`));
    const url = new URL(positionals[0] ?? '', client.address), query = url.searchParams;
    // An empty `open=` is taken out, which leaves the game to begin as usual.
    // `?host=kit&account=rich` without it gets `open=AirShipView`. Changes to `query` show in
    // `url.href`.
    if (query.get('open') === '') query.delete('open');
    else if (query.get('host') === 'kit' && !query.has('open')) query.set('open', 'AirShipView');
    await page.goto(url.href, { waitUntil: 'load' });
    // tools/openWindow.ts sets this mark even when opening fails, so an error there does not hold
    // the picture up until the time is over.
    if (query.has('open')) await page.waitForSelector('[data-opened]', { state: 'attached', timeout: LONGEST });
    await quiet(wait);
    for (const step of steps) await act(page, step);
    mkdirSync(dirname(values.out), { recursive: true });
    await take(values.out);
    console.log(`${values.out}${red ? `, ${red} red lines in the console` : ''}`);
  } finally {
    await browser.close();
    await client.close();
  }
}
