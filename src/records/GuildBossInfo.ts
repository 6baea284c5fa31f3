import { HeroItemInfo } from './HeroItemInfo';

/** A boss of a guild. */
export class GuildBossInfo extends HeroItemInfo {}
