/*
 * Draws a row for one record: the player's head and name, a line naming the level, the value of
 * the record, and a button for the recorded battle. What differs between kinds of record is left
 * to subclasses, which give `words` and `value`; `dataChanged` puts both into the shared labels.
 */
import type { fatetemple } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPaper, small } from '../../ui/kit/look';
import { FateTempleHelper } from './FateTempleHelper';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 148 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labDesc: { is: 'Label', ...onPaper.note, size: 20, left: 20, top: 12 },
  comHead: { is: 'BaseHeadView', left: 18, top: 44 },
  labName: { is: 'Label', ...onPaper.strong, left: 120, top: 72 },
  labValue: { is: 'Label', ...onPaper.heading, right: 160, top: 70 },
  btnRecord: { is: 'PaperButton', ...small, width: 116, right: 18, midY: 14, label: '录像' },
} satisfies Parts;

/** Who holds a record in a level, and his battle. */
export abstract class FateTempleRecordItem extends BaseItemRender<fatetemple.Record, typeof skin> {
  static override skin: object = skin;
  /** What the record is for, with a place for the level. */
  protected abstract readonly words: string;

  /**
   * Turns the record into the text at the right; called anew each time the row gets other data.
   */
  protected abstract value(record: fatetemple.Record): string;

  protected override addEvents(): void {
    // `this.data` is read at the tap, not here, so a row that has since been given another record
    // asks for the battle it now shows.
    this.addTouchEvent(this.ui.btnRecord, () => FightCtrl.ins().requestFightRecord(this.data.fid));
  }

  protected override dataChanged(): void {
    const { comHead, labName, labDesc, labValue } = this.ui, { photo, grade, frame, uid, name, level } = this.data;
    comHead.setPlayerInfo(photo, grade, frame);
    comHead.setTouchHead(uid);
    labName.text = name;
    labDesc.text = StringUtils.format(this.words, FateTempleHelper.getLevelName(level));
    labValue.text = this.value(this.data);
  }
}
