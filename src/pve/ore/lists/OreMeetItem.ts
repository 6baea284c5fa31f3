/*
 * Draws one find as a time beside a message and makes the row as high as the message needs. A find
 * already taken gets a green note after its text.
 */
import type { ore_battle } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { rowBack } from '../../../ui/kit/look';
import { recordLabel, stampOf } from './recordWords';

const TAKEN = 4;
const AROUND = 36;
const LEAST = 100;

const skin = {
  self: { is: 'Self', percentWidth: 100 },
  imgBack: rowBack,
  labTime: { ...recordLabel, left: 6, midY: 0 },
  labLog: { ...recordLabel, left: 196, midY: 0, maxWidth: 410 },
} satisfies Parts;

/** Something that the player has found. */
export class OreMeetItem extends BaseItemRender<ore_battle.Encounter, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labTime, labLog } = this.ui, { log_time, log_msg, log_state } = this.data;
    const taken = log_state === TAKEN ? `|C=${ColorUtil.NEW_COMMON_GREEN}&T=（${Lang.PICKED}）|` : '';
    labTime.text = stampOf(log_time);
    // The note is joined on before parsing, so message and note flow as one text, and markup
    // within log_msg is read as well.
    labLog.runs = TextFlow(log_msg + taken);
    // Measured after the runs are set. A text 80 high gives a row of 116, while one of 50 gives 86
    // and is raised to 100.
    this.height = Math.max(LEAST, labLog.height + AROUND);
  }
}
