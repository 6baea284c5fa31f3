import type { Visual } from '../../engine';

const LIFT = 2;
const DIM = 0.8;

/** While a finger is on the target, its name stands a little higher and fainter. */
export function liftWhilePressed(target: Visual, name: Visual): void {
  const { y } = name;
  target.on('down', () => Object.assign(name, { alpha: DIM, y: y - LIFT }), name);
  for (const end of ['up', 'upOutside', 'lost'] as const) target.on(end, () => Object.assign(name, { alpha: 1, y }), name);
}
