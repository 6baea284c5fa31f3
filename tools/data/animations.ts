import { Mistake } from './Mistake';
import { merge } from './texts';
import type { Files } from './write';

/** The actions by name, as "40 hit1@37 hit2@39": the length in frames, and what happens when. `pages` if not 1. */
type Source = Record<string, string | number>;

function isSource(value: unknown): value is Source | string {
  return typeof value === 'string' || (typeof value === 'object' && value !== null);
}

/** When things happen in the actions of the skeletons, and how many pages their pictures take. */
export function buildAnimations(): Files {
  const pages: Record<string, number> = {};
  const read = (folder: string) => {
    const sources = merge(`game/anim/${folder}`, isSource, 'a skeleton');
    return JSON.stringify(Object.fromEntries(Object.keys(sources).map((name) => [name, actionsOf(name)])));

    function actionsOf(name: string) {
      const own = sources[name]!, place = `game/anim/${folder}: ${name}`;
      const source = typeof own === 'string' ? sources[own] : own; // a name stands for the actions of that skeleton
      if (!source || typeof source === 'string') throw new Mistake(`${place} is like ${own}, which has no actions`);
      const { pages: count, ...actions } = source;
      if (count && source === own) pages[name] = Number(count);
      const read = ([action, text]: [string, string | number]) => [action, readAction(text, `${place}, ${action}`)];
      return Object.fromEntries(Object.entries(actions).map(read));
    }
  };
  return {
    'public/config/dbSke.json': read('battle'),
    'public/config/dbSke_ui.json': read('ui'),
    'public/config/dbMulti.json': JSON.stringify(pages),
  };
}

function readAction(text: string | number, place: string) {
  const [duration, ...events] = String(text).split(' ');
  if (!/^\d+( \w+@\d+)*$/.test(String(text))) throw new Mistake(`${place}: "${text}" does not read like "40 hit1@37"`);
  return {
    duration: Number(duration),
    events: events.map((event) => {
      const [name, frame] = event.split('@');
      if (Number(frame) > Number(duration)) throw new Mistake(`${place}: ${name} comes after the end`);
      return { name, frame: Number(frame) };
    }),
  };
}
