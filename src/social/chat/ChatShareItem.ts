/*
 * Shows one battle of the player as a row with its result, name and sides, and sends it to a
 * channel when the button is tapped. The channel and a done callback travel with the record, so
 * the row needs to know nothing of the window around it. ShareHelper has the first word, then
 * HeroCtrl is called and done follows.
 */
import type { chat } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { matchName } from '../../battle/flow/matchName';
import { call } from '../../framework/event/features';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { Share, ShareHelper } from '../share/ShareHelper';
import { Channel } from './ChatConst';

/** A battle that can be shared in a channel. */
export interface SharedFight extends chat.OwnRecord {
  /**
   * Looked up in PLACES; a channel that is not there is sent as the world's place, 2.
   */
  channel: number;
  done: () => void;
}

/** Where it is shared, as the server counts it. */
const PLACES: Readonly<Record<number, number>> = { [Channel.GUILD]: 1, [Channel.WORLD]: 2, [Channel.CROSS]: 3, [Channel.MATCH]: 5 };

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 104 },
  imgBack: rowBack,
  labResult: { is: 'Badge', left: 16, midY: 0, width: 56, height: 36 },
  labName: { is: 'Label', ...onPaper.strong, left: 90, top: 20 },
  labSides: { is: 'Label', ...onPaper.note, left: 90, bottom: 20 },
  btnShare: { is: 'GreenButton', ...small, right: 16, midY: 0, label: '分 享' },
} satisfies Parts;

/** A battle of the player, and a button that shows it to others. */
export class ChatShareItem extends BaseItemRender<SharedFight, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnShare, () => {
      const { fid, fight_type: fightType, channel, done } = this.data;
      // After a refusal done is not called either, so the window stays open for another choice.
      if (!ShareHelper.mayShare({ shareType: Share.BATTLE, shareData: fid, fightType })) return;
      call('HeroCtrl.sendShare', fid, Share.BATTLE, PLACES[channel] ?? PLACES[Channel.WORLD]!, fightType);
      done();
    });
  }

  protected override dataChanged(): void {
    const { labResult, labName, labSides } = this.ui, { fight_type, is_won, left, right } = this.data;
    Object.assign(labResult, is_won ? { text: '胜', colour: 'gold' } : { text: '负', colour: 'blue' });
    labName.text = matchName(fight_type);
    // An empty right side leaves the left text alone: 'A' and 'B' give 'A VS B', 'A' and '' give
    // 'A'.
    labSides.text = right ? `${left} VS ${right}` : left;
  }
}
