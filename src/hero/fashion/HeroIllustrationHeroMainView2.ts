import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { full, onInk } from '../../ui/kit/look';
import { BAR } from '../state/gradeSkin';
import type { SkinPage } from './skinTypes';

const skin = {
  grpPanel: { is: 'Group', ...full },
  bottomGroup1: {
    is: 'BottomStrip', height: BAR, parts: {
      goBackBtn: { is: 'BackButton', left: 14, midY: 2 },
      labTitle: { is: 'Label', ...onInk.title, midX: 0, midY: 0, text: '英雄时装' },
    },
  },
} satisfies Parts;

/** A hero of the handbook with one page: what he can wear. */
export class HeroIllustrationHeroMainView2 extends BaseWin<typeof skin> {
  static override skin: object = skin;

  override initUI(): void {
    super.initUI();
    this.setTabParent(this.ui.grpPanel);
    this.addTabPane('FashionView', undefined, 100);
    this.addTouchEvent(this.ui.goBackBtn, () => this.closeSelf());
  }

  /** `page` and `walks` belong to the whole handbook. */
  override open(_page: number, _walks: boolean, page: SkinPage): void {
    super.open();
    this.showTabView(0, page);
  }
}
