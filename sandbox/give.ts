import type { Player } from './Player';
import type { State } from './slice';

/** What an account has, by slice; a part that is a record keeps the fields that are not given. */
export type Given = { [K in keyof State]?: Partial<State[K]> };

/** Gives an account something else than it begins with. It has a role then. */
export function give({ state, world }: Player, given: Given): void {
  world.change(() => {
    state.role.texts.Name ||= '测试者';
    Object.assign(state, merge(state, given));
  });
}

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null && !Array.isArray(value);

function merge(old: unknown, given: unknown): unknown {
  if (!isRecord(old) || !isRecord(given)) return given;
  const fields = Object.entries(given).map(([name, value]) => [name, merge((old as Record<string, unknown>)[name], value)]);
  return { ...old, ...Object.fromEntries(fields) };
}
