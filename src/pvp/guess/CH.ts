import type { BadgeColour } from '../../ui/kit/Badge';

const GROUNDS: readonly BadgeColour[] = ['green', 'blue', 'purple', 'gold', 'red'];
const TAGS = [0xe9ffd8, 0xdff0ff, 0xf6e2ff, 0x5a2c00, 0xfff0c0] as const;

/** Two levels share a colour; a guess level of 0 counts as the first. */
const stepOf = (grade: number) => Math.min(4, Math.max(0, Math.floor((grade - 1) / 2)));

/** How the guess levels look beside what players say of a contest. */
export class CH {
  static getLevelBg(grade: number): BadgeColour {
    return GROUNDS[stepOf(grade)]!;
  }

  static getTagColor(grade: number): number {
    return TAGS[stepOf(grade)]!;
  }
}
