/*
 * Replaces only where the recommended list comes from; the parent still turns a ware's rank in it
 * into a badge.
 */
import { call } from '../../framework/event/features';
import { RecomMagicWareBattleItem } from './RecomMagicWareBattleItem';

/** The same against a boss. */
export class RecomBossMagicWareBattleItem extends RecomMagicWareBattleItem {
  protected override get recommended(): readonly number[] {
    return call('RelicHelp.getRecomList') ?? [];
  }
}
