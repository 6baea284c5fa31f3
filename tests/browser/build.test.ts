import { spawnSync } from 'node:child_process';
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { preview, type PreviewServer } from 'vite';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { sandboxPlugin } from '../../tools/client';
import { open } from './browser';

const SITE = 'build/site';
let server: PreviewServer;
let scripts: string[];

beforeAll(async () => {
  const args = ['node_modules/vite/bin/vite.js', 'build', '--logLevel', 'warn', '--outDir', SITE];
  const { status, stderr } = spawnSync(process.execPath, args, {
    encoding: 'utf8',
    env: { ...process.env, NODE_ENV: 'production' },
  });
  expect(status, stderr).toBe(0);
  scripts = readdirSync(`${SITE}/assets`).filter((file) => file.endsWith('.js'));
  const plugins = [await sandboxPlugin('build/browser/built')];
  server = await preview({ logLevel: 'error', plugins, build: { outDir: SITE }, preview: { port: 0 } });
});

afterAll(() => server?.close());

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
  expect([...broughtBy('game')].sort()).toEqual(['core', 'engine', 'game', 'login', 'pixi', 'rolldown-runtime', 'start']);
});

test('the title waits for no feature', () => {
  for (const name of ['login', 'kit']) expect([...broughtBy(name)], name).not.toContain('game');
});

test('a window brings no other room of its wing', () => {
  const heroes = [...broughtBy('hero-list')].filter((name) => name.startsWith('hero'));
  expect(heroes.filter((name) => name !== 'hero-lent')).toEqual(['hero-list']);
});

test('the built client stands in a browser', async () => {
  const client = await open(server.resolvedUrls!.local[0]!);
  await client.page.waitForSelector('canvas');
  await client.shot('built');
});
