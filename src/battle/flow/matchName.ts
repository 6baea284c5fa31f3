import { Conf } from '../../framework/config/Conf';

/** The team that a fight type is for, at the end of its name. */
const TEAM = /·.队$/;

/** What a battle is called as a whole: "符灵", also where "符灵·一队" began it. */
export const matchName = (fightType: number): string => (Conf.HeroArrayName[fightType]?.Name ?? '').replace(TEAM, '');
