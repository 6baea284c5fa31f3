/*
 * Shows the sums over all badges, the attributes they give and the list of suits. The window asks
 * for the sums through BadgeCtrl and doesn't wait for them: the answer comes back through
 * callBackAttrInfo, which is observed here, and show then fills the labels and the attribute list.
 * The suits come from the tables alone and are filled once, when the window is set up.
 */
import type { gold_badge } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import type { TipAttr } from '../../bag/tips/attr/TipAttr';
import { Conf } from '../../framework/config/Conf';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseWin } from '../../framework/view/BaseWin';
import { AttrUtil } from '../../records/AttrUtil';
import { across, onPaper } from '../../ui/kit/look';
import { BadgeCtrl } from './BadgeCtrl';
import { BadgeModel, eBadgeEvent } from './BadgeModel';

/**
 * A title and its value share a column by having the same midX: -200, 0 or 200. The titles stand
 * at 14, the values below them at 48.
 */
const title = { is: 'Label', ...onPaper.note, top: 14 } as const;
const value = { is: 'Label', ...onPaper.heading, top: 48 } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 960, title: '妖灵总览', parts: {
      inset: {
        is: 'Inset', ...across, top: 84, height: 100, parts: {
          labNum: { ...title, midX: -200, text: '激活妖灵' }, labLv: { ...title, midX: 0, text: '等级总和' }, labStar: { ...title, midX: 200, text: '星级总和' },
          numLab: { ...value, midX: -200 }, lvLab: { ...value, midX: 0 }, starLab: { ...value, midX: 200 },
        },
      },
      hdAttrs: { is: 'Heading', top: 200, text: '全体英雄属性' },
      scrAttrs: {
        is: 'Scroller', ...across, top: 250, height: 200, scrollsX: false, parts: {
          attrList: { is: 'List', rowClass: 'TipsEleAttrItem', reuse: false, midX: 0, grid: { columns: 2, gap: 24, gapY: 4 } },
        },
      },
      hdSuits: { is: 'Heading', top: 466, text: '妖灵套装' },
      scroll: {
        is: 'ListBox', ...across, top: 516, bottom: 30, parts: {
          suiList: { is: 'List', rowClass: 'BadgeSuitItem', left: 0, right: 0, column: { gap: 12 } },
        },
      },
    },
  },
} satisfies Parts;

/** What all badges give together, and the suits. */
export class BadgeAllAttrView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const model = BadgeModel.ins(), ctrl = BadgeCtrl.ins();
    // Observed before anything is asked, so that no answer to this window's request can arrive
    // unheard.
    this.observe(ctrl.callBackAttrInfo, this.show);
    // Told anew after a lost line too: the answer may have gone with it.
    this.refreshOn(() => ctrl.sendGetAllAttrInfo(), ...model.on(eBadgeEvent.BADGE_INFO));
    // A row is only the index of its suit: four suits give 0, 1, 2, 3.
    this.ui.suiList.rows.replaceAll(Conf.GoldBadgeSuit.map((_, i) => i));
  }

  /**
   * Fields that the reply lacks count as 0 or as no attributes, so an empty reply clears old
   * numbers.
   */
  private show({ all_cnt = 0, all_grade = 0, all_star = 0, attr_info = {} }: Partial<gold_badge.S2c_GetAllInfo>) {
    const { numLab, lvLab, starLab, attrList } = this.ui;
    const colours = { valueColor: ColorUtil.NEW_COMMON_GREEN, attrNameColor: ColorUtil.NEW_COMMON_GRAY1, isDark: false };
    const rows = AttrUtil.getAttrArr(attr_info).map(({ key, value }): TipAttr => ({ key, value, ...colours }));
    // Labels and numbers are paired by position, so both arrays must keep the same order.
    [numLab, lvLab, starLab].forEach((label, i) => (label.text = `${[all_cnt, all_grade, all_star][i]}`));
    // Without attributes the list gets a single null row rather than none, so the row class has to
    // cope with null.
    attrList.rows.replaceAll(rows.length ? rows : [null]);
  }
}
