/*
 * Lays eight item slots in a ring and lets the button draw a random one. The cells made in built
 * are what the inherited drawer marks as chosen, and the ward callback names the prize from
 * selectIndex.
 */
import { type Parts, random } from '../../engine';
import { LotteryDrawer, type WheelCell } from '../../ui/wheel/LotteryDrawer';
import { onPicture } from '../../ui/kit/look';
import { ItemSlot } from '../../ui/kit/ItemSlot';

const skin = {
  self: { is: 'Self', width: 600, height: 600 },
  rays: { is: 'Picture', midX: 0, midY: 0, width: 600, height: 600, source: 'kit/rays', alpha: 0.5 },
  cells: { is: 'Group', left: 0, right: 0, top: 0, bottom: 0 },
  grpArrow: {
    is: 'Group', x: 300, y: 300, parts: { imgArrow: { is: 'Picture', anchorX: -92, anchorY: 28, rotation: -90, width: 56, height: 56, source: 'kit/arrow-right' } },
  },
  btnDraw: { is: 'GoldButton', midX: 0, midY: 0, width: 150, height: 90, label: '抽 奖' },
  labPrize: { is: 'Label', ...onPicture.heading, midX: 0, midY: 84 },
} satisfies Parts;

/** A wheel with eight prizes. */
export class SampleWheel extends LotteryDrawer<typeof skin> {
  static override skin: object = skin;

  protected override built(): void {
    this.itemList = Array.from({ length: this.itemCount }, (_, i) => this.cell(i));
  }

  protected override addEvents(): void {
    // selectIndex counts from 0 while the prizes are shown from 1, hence the added one.
    this.setGetWardFunc(() => (this.ui.labPrize.text = `${this.selectIndex + 1} 号奖`));
    this.addTouchEvent(this.ui.btnDraw, () => {
      this.ui.labPrize.text = '';
      this.playLotteryResult({ index: random.whole(0, 7) });
    });
  }

  private cell(i: number): WheelCell {
    // Cell 0 is at the top and the rest follow clockwise: with eight cells, cell 2 has a quarter
    // turn and lands at x 468, y 248.
    const angle = (i / this.itemCount) * Math.PI * 2;
    const slot = this.ui.cells.add(new ItemSlot());
    Object.assign(slot, { x: 248 + Math.sin(angle) * 220, y: 248 - Math.cos(angle) * 220, rank: 1 + i, icon: `icon/item/${10001 + i}.png`, amount: i + 1 });
    return { setItemSelect: (on) => (slot.chosen = on) };
  }
}
