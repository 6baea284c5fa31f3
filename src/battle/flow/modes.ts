import type { Mode, Modes } from './Mode';

/** The rows of each wing's `modes/`, by fight type. */
const files = import.meta.glob<Modes>('/src/*/modes/*.ts', { eager: true, import: 'default' });
const rows: Modes = Object.assign({}, ...Object.values(files));
const none: Mode = {};

/** What the way from the tap to the result must know of a fight type. */
export const modeOf = (type: number): Mode => rows[type] ?? none;

/** The type under which the records of its battle are kept: that of the first team. */
export function mainTypeOf(type: number): number {
  const { keep } = modeOf(type).section ?? {};
  return (typeof keep === 'function' ? keep() : keep)?.[0] ?? type;
}
