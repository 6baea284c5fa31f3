import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { fitWords } from '../kit/fitWords';
import { colours, full, onInk } from '../kit/look';

const NAME = 22;

const skin = {
  self: { is: 'Self', width: 142, height: 50 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-ink' },
  label: { is: 'Label', ...onInk.body, size: NAME, midX: 0, midY: 0 },
} satisfies Parts;

/** Somebody in a knockout, in one of its rounds. */
export class BracketName extends BaseView<typeof skin> {
  static override skin: object = skin;

  /** `hasWon` is open while the match is. */
  show(name: string, hasWon?: boolean): void {
    const { imgBack, label } = this.ui;
    label.text = name || '—';
    label.colour = hasWon ? colours.ink.gold : hasWon === false ? colours.ink.weak : colours.ink.word;
    fitWords(label, NAME, this.width - 16, 30);
    imgBack.source = hasWon ? 'kit/tab-ink-off' : 'kit/row-ink';
    this.alpha = hasWon === false ? 0.7 : 1;
  }
}
