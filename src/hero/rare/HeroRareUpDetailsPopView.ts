/*
 * Asks the player to confirm a raise, showing the hero's head now and after, the changes, and the
 * materials it will cost. The choice was made earlier and is read from HeroRareModel. open fills
 * the window and requests the score of the next rank; the reply arrives through postGetNextScore,
 * and showPower then rebuilds the list with a score row on top. Confirming runs the model's
 * material check first, and its callback sends the raise and closes the window.
 */
import type { hero } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import { HeroRareCtrl } from './HeroRareCtrl';
import { HeroRareModel } from './HeroRareModel';
import { HeroRareUpRareSuccessPopView } from './HeroRareUpRareSuccessPopView';
import { HeroUpRareHelper } from './HeroUpRareHelper';
import { rareSteps } from './rareSteps';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 872, title: '英雄升阶', parts: {
      imgRays: { is: 'Picture', midX: 0, top: 0, width: 420, height: 420, source: 'kit/rays', alpha: 0.5, touchable: false },
      grpHeads: {
        is: 'Group', midX: 0, top: 86, row: { gap: 34, alignY: 'middle' }, childrenTouchable: false, parts: {
          headNow: { is: 'AvatarItemBigView' }, imgTo: { is: 'Picture', source: 'kit/becomes' }, headNext: { is: 'AvatarItemBigView' },
        },
      },
      steps: { is: 'List', rowClass: 'HeroUpRareSkillItem', ...across, top: 228, reuse: false, column: {} },
      grpEaten: {
        is: 'Inset', ...across, bottom: 136, height: 178, parts: {
          labEaten: { is: 'Label', ...onPaper.note, left: 18, top: 12 },
          scroll: {
            is: 'Scroller', left: 14, right: 14, top: 46, height: 118, scrollsY: false, parts: {
              list: { is: 'List', rowClass: 'AvatarItemView', row: { gap: 12, pad: { top: 8 } } },
            },
          },
        },
      },
      noBtn: { is: 'BlueButton', midX: -140, bottom: 36, label: '取 消' },
      okBtn: { is: 'GoldButton', midX: 140, bottom: 36, label: '升 阶' },
    },
  },
} satisfies Parts;

/** Room for what he eats, and for the buttons. */
const BELOW = 340;

/** Asks before a hero rises: what he will be, and who goes for it. */
export class HeroRareUpDetailsPopView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { groupBg, steps, okBtn, noBtn } = this.ui;
    // The frame ends a fixed distance under the list, because showPower adds a row after opening.
    // BELOW has to cover the inset: 136 from the bottom plus 178 of height make 314, which leaves
    // 26 of the 340 as a gap.
    groupBg.endBelow(steps, BELOW);
    this.addTouchEvent(okBtn, this.confirm);
    this.addTouchEvent(noBtn, this.closeSelf);
    this.observe(HeroRareModel.ins().postGetNextScore, this.showPower);
  }

  override open(): void {
    super.open();
    const { headNow, headNext, steps, labEaten, list } = this.ui;
    const model = HeroRareModel.ins();
    const target = model.rareFirstSelectInfo;
    // With no hero chosen in the model there is nothing to ask about, so the window closes before
    // a part is filled or a request goes out.
    if (!target) return this.closeSelf();
    const next = HeroUpRareHelper.getNextRare(target.Rare);
    headNow.data = target;
    // A shallow copy with the same prototype, so that methods still work on it, and with only Rare
    // replaced. Setting Rare on target itself would change the hero held by the model before he
    // has risen.
    headNext.data = Object.assign(Object.create(Object.getPrototypeOf(target)), target, { Rare: next });
    steps.rows.replaceAll(rareSteps(target.HeroNo, target.Rare, next));
    const eaten = model.parseUpRareSelectDatasMap2Array();
    labEaten.text = `消耗以下材料（${eaten.length}）`;
    EuiUtils.listReplaceAll(list, eaten);
    // Sent last; until the reply comes, the list stands without its score row.
    HeroRareCtrl.ins().sendGetNextScore(target.Id, next);
  }

  private showPower({ score }: hero.S2c_hero_nextgrade_score) {
    const target = HeroRareModel.ins().rareFirstSelectInfo;
    // The choice can be gone by the time the reply arrives, and then the list is left as it is.
    if (!target) return;
    const [from, to] = CommonUtils.transStep(target.Score, score, 2);
    const steps = rareSteps(target.HeroNo, target.Rare, HeroUpRareHelper.getNextRare(target.Rare));
    // The rows are built again from the start rather than added to, so a second reply does not
    // produce a second score row.
    this.ui.steps.rows.replaceAll([{ name: Lang.Score, from, to }, ...steps]);
  }

  private confirm() {
    const model = HeroRareModel.ins();
    model.checkOverLimitMaterial(() => {
      // Kept now because the hero's score changes with the raise. The success window takes this
      // static field as the starting value of its score row; without a chosen hero it is 0.
      HeroRareUpRareSuccessPopView.oldScore = model.rareFirstSelectInfo?.Score ?? 0;
      HeroRareCtrl.ins().sendHeroUpRareMsg([HeroUpRareHelper.getEatHeroProp()]);
      // The window does not wait for the answer. The choice stays in the model, so a refused raise
      // can be tried again from the tab.
      this.closeSelf();
    });
  }
}
