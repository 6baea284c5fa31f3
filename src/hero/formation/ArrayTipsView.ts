/*
 * Shows a card near a given point that tells which camps beat which: 1 to 4 in a ring, 5 and 6
 * each other. The card has no height in the skin, so `open` works it out from the words before it
 * places the card.
 */
import type { Parts } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { arriveNow } from '../../ui/kit/arriveNow';
import { full, onPaper } from '../../ui/kit/look';

const WIDTH = 500;

const camp = (no: number) => ({ is: 'Picture', width: 44, height: 44, source: `com_camp_${no}_png` }) as const;
const beats = (text: string) => ({ is: 'Label', ...onPaper.strong, text }) as const;
const line = { is: 'Group', row: { gap: 10, alignY: 'middle' } } as const;

const skin = {
  backRect: { is: 'Plate', ...full, alpha: 0 },
  card: {
    is: 'Paper', width: WIDTH, parts: {
      words: {
        is: 'Group', left: 28, top: 24, width: WIDTH - 56, column: { gap: 14 }, parts: {
          labHead: { is: 'Label', ...onPaper.heading, text: '阵营克制' },
          grpRing: { ...line, parts: {
            water: camp(1), a: beats('>'), fire: camp(2), b: beats('>'), wind: camp(3), c: beats('>'),
            earth: camp(4), d: beats('>'), again: camp(1),
          } },
          grpPair: { ...line, parts: { light: camp(5), e: beats('互相克制'), dark: camp(6) } },
          labHow: {
            is: 'Label', ...onPaper.body, size: 22, maxWidth: WIDTH - 56, lineGap: 8,
            text: '克制的一方伤害更高。拖动英雄可以换位，途中会显示怒气技能的范围，被克制的敌人带有标记。',
          },
        },
      },
    },
  },
} satisfies Parts;

/** Which camps beat which, beside the finger. */
export class ArrayTipsView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(x: number, y: number): void {
    super.open();
    const { card, words } = this.ui;
    // The words start 24 below the top edge, so 52 leaves 28 under them, as much as at their left.
    card.height = words.height + 52;
    this.settle();
    // The point is never higher than the card's height plus 60: a card of 240 asked for at y 100
    // is placed by y 300.
    CommonUtils.judgePosView(card, { x, y: Math.max(y, card.height + 60) }, this.width);
    arriveNow(card);
  }
}
