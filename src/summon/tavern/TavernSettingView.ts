/*
 * Shows three check boxes, ties each to one role attribute and sends the server every change. The
 * role model holds the truth: a box is drawn from it on opening and again when a setback is
 * reported, so the view keeps no copy of its own. The first box has a second task: ticking it also
 * makes an offer, which hears of the dismissal through an event of the hero model.
 */
import type { CheckBox, Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { onSetback } from '../../framework/net/setback';
import { BaseWin } from '../../framework/view/BaseWin';
import { HeroCtrl } from '../../hero/HeroCtrl';
import { HeroModel } from '../../hero/HeroModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { across, onPaper, rowBack } from '../../ui/kit/look';
import { LayOffOffer } from './LayOffOffer';

/**
 * Rows are 84 high and start at 96, 194 and 292, which leaves 14 between them; the last ends at
 * 376 of the frame's 520.
 */
const row = (top: number) => ({ is: 'Group', ...across, top, height: 84 }) as const;
const words = { is: 'Label', ...onPaper.strong, left: 26, midY: 0 } as const;
const tick = { is: 'Check', right: 26, midY: 0 } as const;

const TavernSettingSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 520, parts: {
      grp1: { ...row(96), parts: { back1: rowBack, labTips1: words, autoLayOff: tick } },
      grp2: { ...row(194), parts: { back2: rowBack, labTips2: words, switchTake: tick } },
      grp3: { ...row(292), parts: { back3: rowBack, labTips3: words, switchPaint: tick } },
      btnSure: { is: 'GoldButton', midX: 0, bottom: 34 },
    },
  },
} satisfies Parts;

/**
 * Off is sent as 2, not 0. On reading, just 1 counts as ticked, so 0 and 2 both show an empty box.
 */
const [ON, OFF] = [1, 2];

/** What happens to common heroes by itself, and what is seen of draws. */
export class TavernSettingView extends BaseWin<typeof TavernSettingSkin> {
  static override skin = TavernSettingSkin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_shezhi_ysz_png';
  private readonly offer = new LayOffOffer();

  override initUI(): void {
    super.initUI();
    const { labTips1, labTips2, labTips3, autoLayOff, switchTake, switchPaint, btnSure } = this.ui;
    labTips1.text = Lang.TAKE_CARD_SETTING_TIPS1;
    labTips2.text = Lang.TAKE_CARD_SETTING_TIPS2;
    labTips3.text = Lang.TAKE_CARD_SETTING_TIPS3;
    btnSure.label = Lang.CONFIRM;
    this.keep(autoLayOff, RoleAttr.AutoDisband, 'autodisband');
    this.keep(switchTake, RoleAttr.ShowDrawCT, 'isDrawCT');
    this.keep(switchPaint, RoleAttr.ShowHeroCT, 'isHeroCT');
    // Unticking makes no offer; the handler from keep sends the change either way.
    this.addTouchEvent(autoLayOff, () => autoLayOff.selected && this.offer.ask({ content: Lang.HERO_LAYOFF_AUTO_TIP }));
    this.addTouchEvent(btnSure, () => this.closeSelf());
    HeroModel.ins().onEv('HERO_DIS_SUC', this.dismissed, this);
  }

  /** Shows a setting, and tells the server of each change. */
  private keep(box: CheckBox, attribute: number, field: 'autodisband' | 'isDrawCT' | 'isHeroCT') {
    // Reads the attribute anew at each call, which is what brings a box back to the model's value
    // after a setback.
    const show = () => (box.selected = RoleModel.ins().getAttrValue(attribute) === ON);
    show();
    onSetback(show, this);
    // The message carries the changed field alone: ticking switchTake sends { isDrawCT: 1 },
    // unticking it { isDrawCT: 2 }.
    this.addTouchEvent(box, () => HeroCtrl.ins().sendHeroAutoDisband({ [field]: box.selected ? ON : OFF }));
  }

  private dismissed() {
    this.offer.succeeded();
  }
}
