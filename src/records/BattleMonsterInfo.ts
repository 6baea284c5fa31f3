import { HeroItemInfo } from './HeroItemInfo';

/** An enemy of a battle. */
export class BattleMonsterInfo extends HeroItemInfo {}
