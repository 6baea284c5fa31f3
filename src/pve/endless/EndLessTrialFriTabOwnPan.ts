/*
 * Shows the player's heroes, strongest first, and lends the one that is tapped. The tap only sends
 * a request; the badge moves when CHANGE_OWN_INFO makes showHeroes rebuild the rows from aideHero
 * in the model.
 */
import type { Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { HeroModel } from '../../hero/HeroModel';
import { onPaper } from '../../ui/kit/look';
import { endAbove } from './endAbove';
import { type SupportCtrl, supportOf } from './supportOf';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 0, bottom: 56, empty: '还没有可以借出的英雄', parts: {
      list: { is: 'List', rowClass: 'EndLessSupportOwnItem', grid: { columns: 5, gap: 16, gapY: 14, pad: { left: 18, top: 10 } } },
    },
  },
  labHint: { is: 'Label', ...onPaper.note, midX: 0, bottom: 8 },
} satisfies Parts;

/** The player's heroes, one of whom he lends to his friends. */
export class EndLessTrialFriTabOwnPan extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  protected readonly ctrl: SupportCtrl = supportOf();

  override onAdded(): void {
    const model = this.ctrl.getModel(), { scroll, list, labHint } = this.ui;
    labHint.text = this.notes();
    endAbove(scroll, labHint);
    this.refreshOn(this.showHeroes, ...model.on('CHANGE_OWN_INFO'));
    // A tap on the hero who is already lent stops at isLent and sends nothing.
    this.addTouchList(list, ({ item }) => item.isLent || this.ctrl.sendChangeHero(item.hero.Id));
  }

  /** What is said below the list. */
  protected notes(): string {
    return '选择一名英雄借给好友，不影响自己使用';
  }

  private showHeroes() {
    // toSorted makes a new array, so the order of HeroModel's own list stays as it was. Without an
    // aideHero no row gets the badge.
    const { aideHero } = this.ctrl.getModel().allInfo, heroes = HeroModel.ins().heroes.toSorted((a, b) => b.Score - a.Score);
    this.ui.list.rows.replaceAll(heroes.map((hero) => ({ hero, isLent: hero.Id === aideHero })));
  }
}
