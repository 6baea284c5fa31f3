import { GuildDishIcon } from './GuildDishIcon';

/** The same for the feast of several servers. */
export class GuildDishKFIcon extends GuildDishIcon {}
