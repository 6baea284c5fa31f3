/*
 * Shows one hero's head, name, score and attributes, with a button to hire him where the caller
 * allows it. Each opening keeps the hero and fills the parts from him; the button's handler sends
 * that kept hero to MapAdventureCtrl and closes the window.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { AttrUtil } from '../../records/AttrUtil';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { onPaper } from '../../ui/kit/look';
import { MapAdventureCtrl } from './MapAdventureCtrl';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 800, title: '英雄信息', parts: {
      comHead: { is: 'AvatarItemView', left: 36, top: 84 },
      labName: { is: 'Label', ...onPaper.heading, left: 156, top: 96 },
      labPower: { is: 'Label', ...onPaper.body, left: 156, top: 138 },
      scroll: { is: 'ListBox', left: 21, right: 21, top: 204, bottom: 130, parts: {
        list: { is: 'List', rowClass: 'ComAtrrRender', grid: { columns: 2, gap: 14, gapY: 12 } },
      } },
      btnHire: { is: 'GoldButton', midX: 0, bottom: 34, label: '雇 佣' },
    },
  },
} satisfies Parts;

/** A hero who helps on the map, or could, with all his attributes. */
export class MapAdventureHelpHeroInfoView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * The handler is bound once but reads this at the tap, so it hires the hero of the latest open.
   */
  private hero!: HeroItemInfo;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnHire, () => {
      MapAdventureCtrl.ins().hire(this.hero);
      this.closeSelf();
    });
  }

  override open(hero: HeroItemInfo, showBtn: boolean): void {
    super.open();
    const { comHead, labName, labPower, list, btnHire, scroll } = this.ui;
    this.hero = hero;
    comHead.data = hero;
    labName.text = hero.config?.Name ?? '';
    labPower.text = Lang.SCORE + CommonUtils.transFightNum(hero.Score);
    list.rows.replaceAll(AttrUtil.getAttrArr(hero.attr));
    btnHire.visible = showBtn;
    // Without the button the list reaches further down, with a margin of 36 in place of the skin's
    // 130. Both cases are set, so a later open with the button gets its room back.
    scroll.bottom = showBtn ? 130 : 36;
  }
}
