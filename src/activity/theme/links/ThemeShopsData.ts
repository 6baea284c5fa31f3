import { ThemeStoriesData } from './ThemeStoriesData';

/** What an event knows of what events sell, exchange and rebate. */
export class ThemeShopsData extends ThemeStoriesData {}
