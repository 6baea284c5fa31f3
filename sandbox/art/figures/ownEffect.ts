import { found } from '../../found';
import type { Effect } from './ways';

/** Effects by name, or what makes one of a name. */
type Own = Readonly<Record<string, Effect>> | ((name: string) => Effect | null);

/** What features draw themselves, each by the names that it knows. */
const features = (await found(/^art\/figures\/effects\//)).map((file) => file.default as Own);

export function ownEffect(name: string): Effect | null {
  for (const own of features) {
    const effect = typeof own === 'function' ? own(name) : Object.hasOwn(own, name) ? own[name] : null;
    if (effect) return effect;
  }
  return null;
}
