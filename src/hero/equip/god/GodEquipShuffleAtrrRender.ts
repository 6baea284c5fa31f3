import { Lang } from '../../../framework/config/Lang';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { type AttrStep, AttrStepRow } from '../../../ui/attr/AttrStepRow';
import { EXTRA_PLACES, EXTRA_STEP } from './extras';
import { GodEquipHelp } from './GodEquipHelp';

/** An attribute that a piece has besides its own. */
interface ShuffleStep extends AttrStep {
  isExtra?: boolean;
  /** The level at which it will have one more. */
  comesAt?: number;
}

/** A line of what god equipment gives: its score, its own attributes, and those that it has gained besides. */
export class GodEquipShuffleAtrrRender extends AttrStepRow<ShuffleStep> {
  /** The gained ones, against those of the same piece before. */
  static parseXHAttrs(extras: BagItemInfo['XHAttrs'] = [], before: Pick<BagItemInfo, 'XHAttrs'>): AttrStep[] {
    return extras.map(({ key, value }): ShuffleStep => {
      const now = before.XHAttrs?.find((one) => one.key === key)?.value ?? 0;
      return { key, isExtra: true, ...(now === value ? { now } : { now, next: value }) };
    });
  }

  /** Those that a piece can still gain. */
  static comingTo({ ItemNo, Streng = 0, XHAttrs = [] }: BagItemInfo): AttrStep[] {
    const most = GodEquipHelp.maxLevel(ItemNo);
    const levels = Array.from({ length: EXTRA_PLACES - XHAttrs.length }, (_, i) => (Math.floor(Streng / EXTRA_STEP) + 1 + i) * EXTRA_STEP);
    return levels.filter((level) => level <= most).map((comesAt): ShuffleStep => ({ key: 'Ack', now: 0, comesAt }));
  }

  protected override showStep(step: ShuffleStep, isLast: boolean): void {
    super.showStep(step, isLast);
    const { labName, labNow, imgIcon } = this.ui;
    labName.alpha = step.comesAt ? 0.7 : 1;
    if (step.key === 'Score') labName.text = Lang.APPREISAL2;
    else if (step.isExtra) labName.text = `附加${labName.text}`;
    if (!step.comesAt) return;
    labName.text = `强化至${step.comesAt}级获得附加属性`;
    labNow.text = '';
    imgIcon.source = 'kit/lock';
  }
}
