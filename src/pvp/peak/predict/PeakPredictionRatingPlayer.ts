/*
 * Draws a player of the votes as a row, with a check box where choosing is allowed. The box
 * decides nothing by itself: its change posts the uid through the model, the rating window makes
 * that its choice and replaces the rows, and the mark comes back as isSel.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { fitWords } from '../../../ui/kit/fitWords';
import { full, onPaper } from '../../../ui/kit/look';
import { PeakHelper } from '../PeakHelper';
import { PeakItemBase } from '../PeakItemBase';
import { inPercent } from './inPercent';

/** A player, with how many of all expect him: in percent. */
export interface RatedPlayer extends cpfleaguechampion.MatchPlayer {
  readonly rate: number;
  readonly isSel: boolean;
  readonly canSel: boolean;
}

const NAME = { size: 24, width: 300 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 116 },
  imgBack: { is: 'Picture', ...full },
  comHead: { is: 'BaseHeadView', left: 16, midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, left: 122, top: 14 },
  labPower: { is: 'Label', ...onPaper.note, right: 84, top: 16 },
  bar: { is: 'Bar', glideMs: 0, left: 122, right: 84, bottom: 22, colour: 'gold' },
  cb: { is: 'Check', right: 14, midY: 0, width: 56 },
} satisfies Parts;

/** A player in the votes of a topic. */
export class PeakPredictionRatingPlayer extends PeakItemBase<RatedPlayer, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // Posts the uid whether the box went on or off, so a tap on the chosen player does not take
    // the choice back: the window marks him again.
    this.addEUIEvent(this.ui.cb, 'change', () => this.model.postRatingSelPlayer(this.data.uid));
  }

  protected override dataChanged(): void {
    const { imgBack, comHead, labName, labPower, bar, cb } = this.ui, { rate, isSel, canSel } = this.data;
    PeakHelper.setRole(comHead, labName, labPower, this.data);
    // Puts the prefix before what setRole has left in the label. That call has to come first on
    // each run, or a second run would add the prefix twice.
    labPower.text = Lang.SCORE + labPower.text;
    fitWords(labName, NAME.size, NAME.width);
    imgBack.source = isSel ? 'kit/row-own' : 'kit/row';
    bar.textOf = inPercent;
    bar.value = rate;
    cb.visible = canSel;
    cb.selected = isSel;
  }
}
