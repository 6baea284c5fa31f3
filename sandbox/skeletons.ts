/*
 * Answers requests for the three files of a skeleton by drawing it, unless the build already has
 * the file asked for. The drawing is made once for each folder and name and kept in `drawn`, and
 * each request picks its part from it.
 */
import { existsSync, readFileSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Drawing, Times } from './art/figures/Figure';
import { buildFile } from './data';

/**
 * "/dragon/ui/a_b_tex.png" gives the folder "ui", the name "a_b" and the file "tex.png".
 */
const FILE = /^\/dragon\/(\w+)\/([\w-]+)_(ske\.dbbin|tex\.json|tex\.png)$/;
const types = { 'ske.dbbin': 'application/octet-stream', 'tex.json': 'application/json', 'tex.png': 'image/png' };

const drawn = new Map<string, Promise<Drawing>>();

async function draw(folder: string, name: string) {
  const { drawSkeleton } = await import('./art/figures/figures');
  const table = buildFile(folder === 'ui' ? 'config/dbSke_ui.json' : 'config/dbSke.json');
  const times = JSON.parse(readFileSync(table, 'utf8')) as Record<string, Times>;
  return drawSkeleton(name, times[name]);
}

/** Draws the skeleton that is asked for by the name of one of its three files. False when it is something else. */
export async function serveSkeleton({ url }: IncomingMessage, response: ServerResponse): Promise<boolean> {
  const { pathname } = new URL(url!, 'http://localhost');
  const [, folder, name, file] = FILE.exec(pathname) ?? [];
  if (!folder || !name || existsSync(buildFile(pathname.slice(1)))) return false;
  const key = `${folder}/${name}`;
  // The promise is kept, not its result, so requests that come while a skeleton is still being
  // drawn wait for the same drawing.
  if (!drawn.has(key)) drawn.set(key, draw(folder, name));
  const { data, atlas } = await drawn.get(key)!;
  const body = { 'ske.dbbin': JSON.stringify(data), 'tex.json': JSON.stringify(atlas.json), 'tex.png': atlas.png };
  const kind = file as keyof typeof body;
  response.writeHead(200, { 'Content-Type': types[kind], 'Cache-Control': 'no-cache' }).end(body[kind]);
  return true;
}
