/*
 * Shows a spirit that has reached its last star, with the button for another one greyed and
 * untouchable. The place handed to open decides the skin state, which moves that button aside and
 * brings in the one for an exchange. A changed line-up closes the window.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { onPaper } from '../../ui/kit/look';
import { changeSpirit } from './changeSpirit';
import { SpiritTreeModel } from './SpiritTreeModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 480, parts: {
      panel: { is: 'SpiritSkillPanel', midX: 0, top: 84 },
      labFull: { is: 'Label', ...onPaper.good, midX: 0, top: 306, text: '已达最高星级' },
      btnChange: { is: 'BlueButton', midX: -145, bottom: 30, visible: false, in: { inTree: { visible: true } } },
      btnUp: { is: 'GoldButton', midX: 0, bottom: 30, greyed: true, touchable: false, in: { inTree: { midX: 145 } } },
    },
  },
} satisfies Parts<'inTree'>;

/** A spirit with its last star. */
export class SpiritUpStarFullView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_lcsx_ysz_png';
  private pos: number | undefined;

  override initUI(): void {
    super.initUI();
    const { btnUp, btnChange } = this.ui;
    btnUp.label = Lang.MENU_UPSTAR;
    btnChange.label = Lang.REPLACE;
    // A missing place and place 0 are both falsy, so only a place from 1 upwards leads to a
    // choice.
    this.addTouchEvent(btnChange, () => this.pos && changeSpirit(this.pos));
    this.observe(SpiritTreeModel.ins().postChangeBattle, this.closeSelf);
  }

  override open(spirit: BagItemInfo, pos?: number): void {
    super.open();
    this.pos = pos;
    // This has to agree with the check in the button's handler: both take 0 for no place.
    this.state = pos ? 'inTree' : '';
    this.ui.panel.data = { bag: spirit };
  }
}
