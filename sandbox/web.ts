/*
 * Answers a web request with the handler that `world.rules.web` holds for its path, and rolls the
 * world back when that handler throws.
 */
import type { World } from './World';

export interface Reply {
  type: string;
  body: string;
}

/** What the web service answers to an address; null where it has no such page. */
export function askWeb(world: World, url: string, form = ''): Reply | null {
  const { pathname, searchParams, hostname } = new URL(url, 'http://localhost');
  const path = pathname.slice(1);
  if (!Object.hasOwn(world.rules.web, path)) return null;
  // Form fields come last, so they win over a query parameter of the same name.
  const query = Object.fromEntries([...searchParams, ...new URLSearchParams(form)]);
  let answer;
  try {
    answer = world.change(() => world.rules.web[path]!(query, world, hostname));
  } catch (error) {
    world.rollback();
    throw error;
  }
  if (typeof answer !== 'string') return { type: 'application/json; charset=utf-8', body: JSON.stringify(answer) };
  return { type: path.endsWith('.js') ? 'text/javascript; charset=utf-8' : 'text/plain; charset=utf-8', body: answer };
}
