import type { Colour } from '../colours';
import type { Pen } from '../Pen';

/** What a camp's strength is made of. Each drawing differs from the other camps' in form, not only in colour. */
export interface Power {
  colour: Colour;
  /** What flies about, some 20 across. */
  bit(pen: Pen): string;
  /** What breaks out of the ground: its foot lies at zero, it is some 80 high. */
  mass(pen: Pen): string;
  /** What is thrown: some 50 across, flying to the right. */
  ball(pen: Pen): string;
  /** What lies on the ground about zero, some 140 wide and seen from the side. */
  ground(pen: Pen): string;
  /** The way of a blade, from the upper left to the lower right, some 170 wide. */
  cut(pen: Pen): string;
  /** What hangs in the air behind who helps others, some 130 across. */
  wheel(pen: Pen): string;
}
