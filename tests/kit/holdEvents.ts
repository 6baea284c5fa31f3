import { onTestFinished } from 'vitest';
import type { World } from '../../sandbox/World';

type Events = Record<number, { isOpen: boolean; left: number }>;

/** For this test the world announces these events between players and no others, with the seconds until they end or begin. */
export function holdEvents(world: World, events: Events): void {
  const { now, rules: { previews } } = world, before = { ...previews };
  const put = (all: typeof before) => {
    for (const type of Object.keys(previews)) delete previews[Number(type)];
    Object.assign(previews, all);
  };
  const told = Object.entries(events).map(([type, { isOpen, left }]) => [type, () => ({ isOpen, until: now + left })]);
  put(Object.fromEntries(told));
  onTestFinished(() => put(before));
}
