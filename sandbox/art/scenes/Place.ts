import type { Pen } from '../Pen';
import type { AirName } from './airs';

/** A scene in its own room; what is wider or higher shows more of it. */
export type Place = (pen: Pen, width: number, height: number, air: AirName) => string;
