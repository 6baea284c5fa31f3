/*
 * Shows what one active point gives, as attributes and skills, together with the soul power it
 * needs by its table entry. Opening it works out the gains through SoulSpulseHelper and picks the
 * title picture by the map held in SoulSpulseModel. The body comes from pulseGains, which also
 * fills it, a few frames after the window has opened.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { BaseWin } from '../../../framework/view/BaseWin';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { onPaper } from '../../../ui/kit/look';
import { gains, showGains } from './pulseGains';
import { pointTitle } from './pulseTitles';
import { SoulSpulseHelper } from './SoulSpulseHelper';
import { SoulSpulseModel } from './SoulSpulseModel';

const LATER = 3;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 350, parts: {
      body: gains,
      grpSoul: {
        is: 'Group', midX: 0, bottom: 30, height: 44, row: { gap: 8, alignY: 'middle' }, parts: {
          labSoulTip: { is: 'Label', ...onPaper.body, text: '已注入灵能' },
          imgSoul: { is: 'Picture', width: 44, height: 44 }, labSoul: { is: 'Label', ...onPaper.strong },
        },
      },
    },
  },
} satisfies Parts;

/** Room for what the point has cost. */
const BELOW = 98;

/** What an active point gives. */
export class SoulSpulsePiontDetailView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override background = true;

  override initUI(): void {
    super.initUI();
    // The soul line reaches from 30 to 74 above the lower edge (bottom 30, height 44), so the 98
    // kept under the body leaves 24 between them.
    this.ui.groupBg.endBelow(this.ui.body, BELOW);
  }

  override open(point: number): void {
    super.open();
    const { arr, skillNo } = SoulSpulseHelper.getPiontsTotall([point]), { imgSoul, labSoul } = this.ui;
    this.setImgTitle(pointTitle(SoulSpulseModel.ins().mapNo));
    // The gains are fixed before the wait; only the filling is put off. The point needs an entry
    // in Conf.SoulSpulsePointInfo, since NeedSoul is read from it without a check.
    TimerMgr.ins().setDelayFrame(LATER, () => {
      showGains(this.ui, arr, skillNo);
      imgSoul.source = PropItemInfo.getSmallIconUrl('soulpower');
      labSoul.text = `${Conf.SoulSpulsePointInfo[point]!.NeedSoul}`;
    }, this, []);
  }
}
