/*
 * Shows one contestant behind the leading three: rank picture, head, name and server. The owner
 * gives the place with setRank and then the data, where null means that nobody holds the place.
 * The data sets the state, and the skin's noRole entries swap the head for the slot picture.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { fitWords } from '../../../ui/kit/fitWords';
import { onInk } from '../../../ui/kit/look';
import { PeakHelper } from '../PeakHelper';
import { PeakItemBase } from '../PeakItemBase';

const WIDTH = 128;
const NAME = 20;

const skin = {
  self: { is: 'Self', width: WIDTH, height: 156 },
  comHead: { is: 'BaseHeadView', midX: 0, top: 8, in: { noRole: { visible: false } } },
  imgNone: { is: 'Picture', midX: 0, top: 8, width: 88, height: 88, source: 'kit/slot', visible: false, in: { noRole: { visible: true } } },
  imgRank: { is: 'Picture', left: 4, top: 0, width: 40, height: 40 },
  lblName: { is: 'Label', ...onInk.body, size: NAME, midX: 0, top: 102 },
  lblServer: { is: 'Label', ...onInk.note, size: 18, midX: 0, top: 130 },
} satisfies Parts<'noRole'>;

/** Somebody of the best eight behind the first three. */
export class PeakTopRole extends PeakItemBase<cpfleaguechampion.MatchPlayer | null, typeof skin> {
  static override skin: object = skin;

  setRank(place: number): void {
    // pean_num{1..8}_png
    this.ui.imgRank.source = `pean_num${place}_png`;
  }

  protected override dataChanged(): void {
    const { data, ui: { comHead, lblName, lblServer } } = this;
    this.state = data ? '' : 'noRole';
    // Blanked first, so that an empty place keeps no earlier name or server, even if setRole
    // writes nothing for undefined.
    lblName.text = lblServer.text = '';
    PeakHelper.setRole(comHead, lblName, null, data ?? undefined, lblServer);
    // Comes after setRole, because the name has to be in the label before it can be fitted.
    fitWords(lblName, NAME, WIDTH, 26);
  }
}
