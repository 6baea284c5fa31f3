/*
 * Chooses a body for a pet from its name and, if no word fits, lets dice made from its id pick
 * one, from a list without wolf, phoenix and ghost.
 */
import { Dice } from '../Dice';
import type { MonsterKind } from './monster';

/**
 * The first row that fits wins: 灵狐 is a fox and not a ghost.
 */
const PETS: readonly (readonly [RegExp, MonsterKind])[] = [
  [/[貂狐鼠]/, 'fox'], [/[猫兔]/, 'cat'], [/[狼犬]/, 'wolf'], [/[鲤鱼鲸]/, 'whale'], [/[团球泡]/, 'slime'], [/凤/, 'phoenix'], [/[鸟雀鹤羽]/, 'bird'], [/[龙蛟]/, 'dragonling'],
  [/[龟]/, 'turtle'], [/[灯灵]/, 'ghost'], [/[水母]/, 'jelly'],
];

/** The body of a spirit that follows the player: small and friendly. */
export const petKind = ({ id, name }: { id: string; name: string }): MonsterKind =>
  PETS.find(([word]) => word.test(name))?.[1] ?? new Dice(id).pick(
    ['slime', 'bird', 'dragonling', 'turtle', 'jelly', 'fox', 'whale', 'cat', 'owl', 'root', 'mushroom', 'lantern'] as const,
  );
