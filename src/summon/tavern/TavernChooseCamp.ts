/*
 * Shows the camp chosen for advanced draws, or an invitation to choose one, and opens the choosing
 * window when tapped. The choice isn't kept here: chosenCamp reads it from the model each time,
 * and TavernCampView uses the same function. A new choice appears with the next refreshItem.
 */
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { Vopen } from '../../framework/view/ViewMgr';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { full, onInk } from '../../ui/kit/look';
import { TakeType } from './TavernConst';
import { TavernModel } from './TavernModel';

const skin = {
  self: { is: 'Self', width: 330, height: 64, touchable: true, childrenTouchable: false },
  back: { is: 'Ink', ...full, alpha: 0.88 },
  imgCamp: { is: 'Picture', left: 10, midY: 0, width: 46, height: 46 },
  labText: { is: 'Label', ...onInk.body, size: 21, left: 68, midY: 0, maxWidth: 190 },
  labGo: { is: 'Label', ...onInk.strong, size: 21, right: 16, midY: 0 },
} satisfies Parts;

/** Whose heroes come more often to advanced draws. A tap chooses another camp. */
export class TavernChooseCamp extends BaseView<typeof skin> {
  static override skin: object = skin;

  refreshItem(): void {
    const { imgCamp, labText, labGo } = this.ui, camp = chosenCamp();
    imgCamp.source = `com_camp_${camp}_png`;
    // Camp 0 counts as no choice, so both labels switch to their inviting words.
    labText.text = camp ? `${HeroConfigsHelper.getCampName(camp)}英雄几率提升` : '选择心仪的阵营';
    labGo.text = camp ? '更换' : '选择';
  }

  protected override addEvents(): void {
    this.addTouchEvent(this, () => Vopen('TavernCampView'));
  }
}

export function chosenCamp(): number {
  const model = TavernModel.ins();
  // Answers 0 when there is no lottery info or it names no camp; callers need no null check.
  return model.getLotteryInfo(model.getTakeCardTypeId(TakeType.ADVANCED))?.up_card_pool ?? 0;
}
