import { GuildMatchHeroInfo } from './GuildMatchHeroInfo';

/** A place in a line-up of the guild's relics. */
export class GuildRelicHeroInfo extends GuildMatchHeroInfo {}
