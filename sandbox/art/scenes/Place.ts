import type { Pen } from '../Pen';
import type { AirName } from './airs';

/** Stands in a scene between what is far and what fighters pass by: battles move the two apart. */
export const NEAR = '<!--near-->';

/** A scene in its own room; what is wider or higher shows more of it. */
export type Place = (pen: Pen, width: number, height: number, air: AirName) => string;
