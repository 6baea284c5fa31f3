import { BASE_PROP_NAME } from '../framework/util/constants';

/** What the box has for the skills of magic wares. */
export const MagicSkillAttrName = ['MaxHp', 'Ack', 'Damage', 'HealEff', 'Crit', 'Hit'] as const;
/** What heroes get of it. */
export const MagicBaseAttrName = BASE_PROP_NAME;
/** What the lines of wares raise. */
export const MagicLinesAttrName = BASE_PROP_NAME.map((name) => `${name}Rate`);
/** All that the overview of heroes lists. */
export const MagicLinesTAttrName = MagicBaseAttrName;
