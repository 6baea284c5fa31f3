import { ThemeExpeditionAsker } from './ThemeExpeditionAsker';

/** Asks for the new year: its tasks, wishes and pictures, seven days of gifts and the spring's days. */
export class ThemeNewYearAsker extends ThemeExpeditionAsker {}
