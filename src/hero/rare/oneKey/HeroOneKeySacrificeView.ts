/*
 * Lets the player tick which heroes may be used up by the automatic filling, and stores the
 * answer. Opening joins the configured hero numbers with the ids the model holds; a tap on a row
 * flips the flag in its entry, and saving reads the flags back. This needs the rows to work on the
 * very objects kept here.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseWin } from '../../../framework/view/BaseWin';
import { HeroItemInfo } from '../../../records/HeroItemInfo';
import { across, onPaper } from '../../../ui/kit/look';
import { HeroRareCtrl } from '../HeroRareCtrl';
import { HeroRareModel } from '../HeroRareModel';

/** A hero by his number, and whether he may go. */
export interface Sacrifice {
  hero: HeroItemInfo;
  /**
   * Changed in place by the row, so it has to stay writable.
   */
  isChosen: boolean;
}

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 640, title: '献祭设置', parts: {
      labText: { is: 'Label', ...onPaper.body, midX: 0, top: 86, width: 540, alignX: 'middle', text: '勾选的英雄可在自动放入时被消耗' },
      scroll: {
        is: 'ListBox', ...across, top: 136, bottom: 130, parts: {
          list: { is: 'List', rowClass: 'OneKeySacrificeItem', grid: { columns: 4, gap: 24, gapY: 16, alignX: 'middle', pad: { top: 14 } } },
        },
      },
      okBtn: { is: 'GoldButton', midX: 0, bottom: 34, label: '保 存' },
    },
  },
} satisfies Parts;

/** The rare heroes who may go by themselves when another one is lifted at one press. */
export class HeroOneKeySacrificeView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private entries: Sacrifice[] = [];

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.okBtn, this.save);
  }

  /**
   * Builds the entries anew, so ticks left unsaved are dropped. A stored id that the config
   * doesn't list gets no entry, and the next save leaves it out.
   */
  override open(): void {
    super.open();
    const { HeroOneKeySacrificeIds: chosen } = HeroRareModel.ins();
    const entryOf = (no: number) => ({ hero: HeroItemInfo.getHeroItemData(no), isChosen: chosen.includes(no) });
    this.entries = Conf.HeroCfgData.OneKeySacrificeNos.map(entryOf);
    this.ui.list.rows.replaceAll(this.entries);
  }

  /**
   * Sends the whole choice and not the difference; with nothing ticked the list is empty. The
   * model gets the same numbers at once, without waiting for an answer.
   */
  private save() {
    const heroList = this.entries.filter(({ isChosen }) => isChosen).map(({ hero }) => hero.HeroNo);
    HeroRareCtrl.ins().sendSaveOneKeyRareIds(heroList);
    HeroRareModel.ins().onPostGetOneKeyRareIds({ heroList });
    this.closeSelf();
  }
}
