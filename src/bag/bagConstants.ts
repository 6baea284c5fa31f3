/** The sub-kinds of fragments; their places are the merge types from 1: a hero, a soul jade, goods, goods. */
export const MergeSubType: readonly number[] = [201, 202, 203, 204];
/** Left out of the lists by kind. */
export const SUBKIND_ARR: readonly number[] = [305];

/** Images whose rarity and "_png" follow. */
export const ITEM_RARE = 'com_item_rare_';
export const ITEM_BACK = 'com_item_rarebg_';

/** What an item gives of idle earnings, by its key in `RelaKey`. */
export const HOOKDUSTITEM = 'HookDustItem';
export const HOOKCASH = 'HookCash';
export const HookHeroExp = 'HookHeroExp';
/** There also: the player chooses what a gift holds. */
export const ChoseAward = 'ChoseAward';

/** Of a tab of the bag, and of a row of its grid. */
export const TAB_WIDTH = 98;
export const ITEM_HEIGHT = 105;

/** The four pieces of equipment that every hero wears. */
export const DRESS_KINDS: readonly number[] = [301, 302, 303, 304];

/** The dress of magic elves among the equipment, and one item for each. */
export const MAGIC_ELF_EQUIP_TYPE: readonly number[] = [307, 308, 309, 310, 311, 312];
export const MAGIC_ELF_EQUIP_NO: readonly number[] = [400210, 400211, 400212, 400213, 400214, 400220];

export const HOLY_STAR_NUM = 5;
/** So many bones of a step wake the skill of their circle. */
export const MYZLSkillSuitNum = 4;
/** The sub-kinds of the bones that heroes carry. */
export const MYZL_TYPE: readonly number[] = [801, 802, 803, 804];

/** The sub-kinds of goods of which no window says how many there are. */
export const UNCOUNTED: readonly number[] = [113, 115];
