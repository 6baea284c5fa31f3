import { MonsterHeadWithRageItem } from '../../ui/head/MonsterHeadWithRageItem';

/** A head of the dungeon, with hit points and rage. */
export class DungeonFloorHeadWithRageItem extends MonsterHeadWithRageItem {}
