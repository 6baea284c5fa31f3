import type { Visual } from '../../engine';

/** Takes an object, where there is one, from its parent and answers it. */
export function removeSelf<T extends Visual | null | undefined>(object: T): T {
  object?.removeSelf();
  return object;
}
