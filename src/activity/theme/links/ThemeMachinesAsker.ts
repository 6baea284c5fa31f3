import { ThemeDrawsAsker } from './ThemeDrawsAsker';

/** Asks for capsule machine, wishes, wheels and boards. */
export class ThemeMachinesAsker extends ThemeDrawsAsker {}
