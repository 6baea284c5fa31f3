import { ThemeMachinesAsker } from './ThemeMachinesAsker';

/** Asks for the expedition and the boss of the world. */
export class ThemeExpeditionAsker extends ThemeMachinesAsker {}
