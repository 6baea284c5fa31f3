import { ThemeDrawsData } from './ThemeDrawsData';

/** What an event knows of capsule machine, wishes, wheels and boards. */
export class ThemeMachinesData extends ThemeDrawsData {}
