import { spawnSync } from 'node:child_process';
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { beforeAll, expect, inject, onTestFinished, test } from 'vitest';
import { startSandbox } from '../../sandbox/server';
import { open } from './browser';
import { serveSite } from './site';

const SITE = `${inject('folder')}/site`;
let scripts: string[];

beforeAll(async () => {
  const args = ['node_modules/vite/bin/vite.js', 'build', '--logLevel', 'warn', '--outDir', SITE, '--emptyOutDir'];
  const { status, stderr } = spawnSync(process.execPath, args, {
    encoding: 'utf8',
    env: { ...process.env, NODE_ENV: 'production' },
  });
  expect(status, stderr).toBe(0);
  scripts = readdirSync(`${SITE}/assets`).filter((file) => file.endsWith('.js'));
});

test('the build has about one script for each folder of the source', () => {
  const folders = readdirSync('src', { recursive: true, withFileTypes: true }).filter((entry) => entry.isDirectory());
  expect(scripts.length).toBeLessThan(folders.length + 8);
});

test('classes keep their names in the build', () => {
  const code = scripts.map((file) => readFileSync(`${SITE}/assets/${file}`, 'utf8')).join('\n');
  const isNamed = (name: string) => new RegExp(`\\bclass ${name}\\b|\\b${name}=class\\b`).test(code);
  expect(['Stage', 'Group', 'Visual', 'Signal'].filter((name) => !isNamed(name))).toEqual([]);
});

/** A script and all that it brings along, by the names before their hashes. */
function broughtBy(name: string, found = new Set<string>()): Set<string> {
  const file = scripts.find((one) => one.replace(/-.{8}\.js$/, '') === name)!;
  if (found.has(name)) return found;
  found.add(name);
  const code = readFileSync(`${SITE}/assets/${file}`, 'utf8');
  for (const [, other] of code.matchAll(/(?:from|import)\s*"\.\/([\w-]+)-.{8}\.js"/g)) broughtBy(other!, found);
  return found;
}

/** What features bring: their controllers, models and rules, and no more. */
const BROUGHT = /(Ctrl|Ctr|Model|Help(er)?|API|Compress)\.ts$/;
const MOST_OF_EACH = 2400;

test('the login brings no window along, and little of the features', () => {
  const { size } = statSync(`${SITE}/assets/${scripts.find((file) => file.startsWith('game-'))}`);
  const files = readdirSync('src', { recursive: true }).filter((file) => BROUGHT.test(String(file)));
  expect(size / files.length).toBeLessThan(MOST_OF_EACH);
  expect([...broughtBy('game')].sort()).toEqual(['engine', 'game', 'login', 'pixi', 'rolldown-runtime', 'start']);
});

test('the title waits for no feature', () => {
  for (const name of ['login', 'kit']) expect([...broughtBy(name)], name).not.toContain('game');
});

test('a window brings no other room of its wing', () => {
  const heroes = [...broughtBy('hero-list')].filter((name) => name.startsWith('hero'));
  expect(heroes.filter((name) => name !== 'hero-lent')).toEqual(['hero-list']);
});

test('on any web server it is played from the login to a won battle, and no file is missing', async () => {
  const world = await startSandbox({ folder: `${inject('folder')}/built` });
  onTestFinished(() => world.close());
  const launch = readFileSync('tools/launch.js', 'utf8').replace('5300', `${world.port}`).replace('skipGuide: 0', 'skipGuide: 1');
  const site = await serveSite(SITE, launch);
  onTestFinished(site.close);
  const client = await open(site.address);
  for (const button of ['btnLogin', 'btnCreate']) await client.tapOn(button);
  // The day's sign comes by itself.
  await client.ask('grpMiddle', () => {});
  await client.tapOn('btnClose');
  for (const button of ['btnCampaign', 'btnFight', 'fight']) await client.tapOn(button);
  await client.ask('btnVeloticy', () => {});
  await client.ask('okBtn', () => {}, undefined, true);
  expect(await client.ask('imgTitle', (title) => title.source)).toBe('img_js_jiesuan_shengli_ysz_png');
  await client.settle();
  await client.shot('built');
  expect(site.missing).toEqual([]);
});
