/*
 * Finds a Chromium and starts it headless with fixed flags, either for one process or as a server
 * for several. The variable CHROMIUM goes first; without it, Linux on x64 unpacks the browser from
 * the packages, and other systems search the path and then a few usual places. Both ways of
 * starting share the same options.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, renameSync, rmSync } from 'node:fs';
import { resolve } from 'node:path';
import { chromium, type Browser, type BrowserServer } from 'playwright-core';

/** WebGL without a graphics card, the same on every machine. */
const ARGS = [
  '--use-gl=angle',
  '--use-angle=swiftshader',
  '--enable-unsafe-swiftshader',
  '--ignore-gpu-blocklist',
  '--font-render-hinting=none',
  '--force-color-profile=srgb',
  '--autoplay-policy=no-user-gesture-required',
];

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'msedge'];
const PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
  'C:\\Program Files (x86)\\Microsoft\\Edge\\Application\\msedge.exe',
];

function findOnPath() {
  const which = process.platform === 'win32' ? 'where' : 'which';
  for (const name of NAMES) {
    try {
      // `where` can list several files, one per line, so the first is taken; trim() removes the
      // carriage return that Windows leaves. A name that isn't found makes the command fail and
      // the loop goes on.
      return execFileSync(which, [name], { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] }).split('\n')[0]?.trim();
    } catch {
      // not this one
    }
  }
  return PLACES.find((place) => existsSync(place));
}

/** Unpacks the browser that came with the packages, once, so that two runs at the same time can't see half of it. */
async function unpack() {
  const { version } = JSON.parse(readFileSync('node_modules/@sparticuz/chromium/package.json', 'utf8'));
  const folder = resolve(`node_modules/.cache/chromium-${version}`);
  if (!existsSync(folder)) {
    // The process id keeps two runs out of each other's half-filled folder.
    const half = `${folder}.${process.pid}`;
    mkdirSync(half, { recursive: true });
    const before = process.env.TMPDIR;
    // The package unpacks into the folder for temporary files, so that is pointed here before it
    // is even imported.
    process.env.TMPDIR = half;
    try {
      const packed = await import('@sparticuz/chromium');
      await packed.default.executablePath();
      // The final name appears in one step and only when all is unpacked, so a folder that exists
      // is complete.
      renameSync(half, folder);
    } catch (error) {
      rmSync(half, { recursive: true, force: true });
      // If another run was first, its folder is in the way of the renaming. That one is as good,
      // so only a failure without any folder is passed on.
      if (!existsSync(folder)) throw error;
    } finally {
      // Assigning undefined would store the text "undefined", so a variable that wasn't set has to
      // be deleted.
      if (before === undefined) delete process.env.TMPDIR;
      else process.env.TMPDIR = before;
    }
  }
  return resolve(folder, 'chromium');
}

async function options(args: string[] = []) {
  const ours = process.platform === 'linux' && process.arch === 'x64';
  const executablePath = process.env.CHROMIUM ?? (ours ? await unpack() : findOnPath());
  if (!executablePath) throw new Error('No browser found: install Chrome or Chromium, or name its file in CHROMIUM.');
  return { executablePath, args: [...ARGS, ...args], chromiumSandbox: false, headless: true, timeout: 180_000 };
}

/** A browser of one's own. */
export async function launch(args?: string[]): Promise<Browser> {
  return chromium.launch(await options(args));
}

/** A browser that several processes share by its address. */
export async function launchServer(): Promise<BrowserServer> {
  return chromium.launchServer(await options());
}
