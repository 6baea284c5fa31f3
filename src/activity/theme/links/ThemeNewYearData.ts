import { ThemeExpeditionData } from './ThemeExpeditionData';

/** What an event knows of the new year: its tasks, wishes and pictures, seven days of gifts and the spring's days. */
export class ThemeNewYearData extends ThemeExpeditionData {}
