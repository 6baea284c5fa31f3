import { ThemeExpeditionAsker } from './ThemeExpeditionAsker';

/** Asks for trees, food, wishes, red packets and puzzles. */
export class ThemeFestivalsAsker extends ThemeExpeditionAsker {}
