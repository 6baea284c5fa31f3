import { ThemeExpeditionData } from './ThemeExpeditionData';

/** What an event knows of trees, food, wishes, red packets and puzzles. */
export class ThemeFestivalsData extends ThemeExpeditionData {}
