/*
 * Asks for a yes before something is done with a hero who stands in a line-up. Each opening binds
 * its own callback and fills in the hero and the text; OK closes the window and runs that
 * callback, while cancel only closes.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { onPaper } from '../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 440, parts: {
      hero: { is: 'AvatarItemBigView', midX: 0, top: 92, touchable: false },
      labText: { is: 'Label', ...onPaper.body, midX: 0, top: 240, maxWidth: 520, alignX: 'middle' },
      btnCancel: { is: 'BlueButton', midX: -134, bottom: 34 },
      btnOk: { is: 'GoldButton', midX: 134, bottom: 34 },
    },
  },
} satisfies Parts;

/** The player has tapped somebody who stands in a line-up: does he mean it? */
export class HeroPlayBackInArrayView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override winName = Lang.TIP_TITLE;
  /**
   * Does nothing until open binds it, so the OK handler needs no check.
   */
  private agree = () => {};

  override initUI(): void {
    super.initUI();
    const { btnCancel, btnOk } = this.ui;
    btnCancel.label = Lang.CANCEL;
    btnOk.label = Lang.CONFIRM;
    this.addTouchEvent(btnCancel, () => this.closeSelf());
    this.addTouchEvent(btnOk, () => {
      this.closeSelf();
      this.agree();
    });
  }

  /** What shall be done in a word, the hero with his place in the list, and who hears a yes. */
  override open(action: string, index: number, hero: HeroItemInfo, agreed: (index: number, hero: HeroItemInfo) => void): void {
    super.open();
    const { hero: head, labText } = this.ui;
    // Index and hero are handed back just as they came, even if the list has changed meanwhile.
    // The index can be -1: HeroPlayBackPane passes listed.indexOf(hero), and its heroOf may find
    // somebody who is not listed.
    this.agree = () => agreed(index, hero);
    this.setTitle(this.winName);
    head.data = hero;
    labText.runs = TextFlow(StringUtils.format(Lang.HERO_IN_ARRAY, hero.config?.Name, action));
  }
}
