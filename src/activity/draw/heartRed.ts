import type { ViewRow } from '../theme/ThemeActivityBaseModel';

const NEW_HEARTS = 21106;

/** The red point that calls the player to his choice: an event that knows it by another number names that first. */
export const heartRed = ({ RedTipsNo: reds = [] }: Partial<ViewRow> = {}): number =>
  reds.includes(NEW_HEARTS) ? NEW_HEARTS : (reds[0] ?? NEW_HEARTS);
