/*
 * Shows two VIP levels side by side, with the idle time and the bonus that each gives. `open`
 * first asks ActivateModel whether the window may be on the screen, and fills in the texts from
 * `Conf.VipCampaignData` only if so. `close` reports back, so that another waiting window can
 * come.
 */
import { type Parts, Tween } from '../engine';
import { Conf } from '../framework/config/Conf';
import { BaseWin } from '../framework/view/BaseWin';
import { across, onPaper } from '../ui/kit/look';
import { ActivateModel } from './ActivateModel';

/**
 * The label's name is built from `top`, so two rows need different tops: 312 gives `lab312`, 392
 * gives `lab392`. The values lie over the row as its siblings, so they must be moved along with
 * it.
 */
const change = (top: number, text: string) => ({ is: 'Inset', ...across, top, height: 68, parts: {
  [`lab${top}`]: { is: 'Label', ...onPaper.body, left: 22, midY: 0, text },
} }) as const;
const before = { is: 'Label', ...onPaper.strong, right: 218 } as const;
const after = { is: 'Label', ...onPaper.good, size: 26, right: 54 } as const;
const arrow = { is: 'Picture', right: 162, source: 'kit/becomes' } as const;
const seal = { is: 'Group', width: 190, height: 206, top: 80 } as const;
const medal = { is: 'Picture', midX: 0, top: 0, width: 160, height: 160 } as const;
const level = { is: 'Label', ...onPaper.heading, midX: 0, bottom: 0 } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 620, title: '贵族等级提升', parts: {
      sealOld: { ...seal, midX: -140, parts: { imgOld: medal, labOld: level } },
      imgTo: { is: 'Picture', midX: 0, top: 146, source: 'kit/becomes', scale: 1.4 },
      sealNew: { ...seal, midX: 140, parts: { imgNew: medal, labNew: { ...level, size: 32 } } },
      rowTime: change(312, '挂机时间上限'),
      timeOld: { ...before, top: 332 }, timeTo: { ...arrow, top: 330 }, timeNew: { ...after, top: 330 },
      rowBonus: change(392, '挂机收益加成'),
      bonusOld: { ...before, top: 412 }, bonusTo: { ...arrow, top: 410 }, bonusNew: { ...after, top: 410 },
      btnOk: { is: 'GoldButton', midX: 0, bottom: 36, label: '确 定' },
    },
  },
} satisfies Parts;

/** The player has a higher VIP level: what it gives, beside what he had. */
export class VipUpgradePanel extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnOk, () => this.closeSelf());
  }

  override open(old: number, vip: number): void {
    super.open();
    // If refused, the queue has sent this window away and reopens it later with these arguments,
    // so they must stand in the order of the parameters of `open`.
    if (!ActivateModel.ins().openPriorityCheck('VipUpgradePanel', [old, vip])) return;
    const { imgOld, imgNew, labOld, labNew, timeOld, timeNew, bonusOld, bonusNew, sealNew } = this.ui;
    // vip_medal_{0..15}_png
    imgOld.source = `vip_medal_${old}_png`;
    imgNew.source = `vip_medal_${vip}_png`;
    labOld.text = `VIP ${old}`;
    labNew.text = `VIP ${vip}`;
    [timeOld.text, bonusOld.text] = giftsOf(old);
    [timeNew.text, bonusNew.text] = giftsOf(vip);
    // The new seal starts large and unseen, waits 260, then lands within 240 more, after the old
    // one could be read.
    Tween.of(sealNew).set({ scale: 1.5, alpha: 0 }).wait(260).to({ scale: 1, alpha: 1 }, 240, 'backOut');
  }

  override close(): void {
    super.close();
    ActivateModel.ins().closePriorityCheck('VipUpgradePanel');
  }
}

function giftsOf(vip: number): [time: string, bonus: string] {
  // A level without a row, or a row without these fields, reads as 0小时 and +0%.
  const { MaxTime = 0, Addition = 0 } = Conf.VipCampaignData[vip] ?? {};
  return [`${MaxTime}小时`, `+${Addition}%`];
}
