/*
 * Extends the pair of line-ups with a mark for the winner and the loser and a button for the
 * replay. The base class fills both line-ups from the same data; this one then sets the marks from
 * result and asks FightCtrl for the record by fid. Both fields may be missing, and the row then
 * shows the line-ups alone, with a button that does nothing.
 */
import type { Parts, Picture, Visual } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { full } from '../../ui/kit/look';
import { AppointFightVSTipsItem, type Teams, teamsSkin } from './AppointFightVSTipsItem';

const LEFT = 1;
const RIGHT = 2;
const WON = 'img_benfuzhengbasai_shengli_png';
const LOST = 'img_benfuzhengbasai_shibai_png';

/** A game of a match: 1 has been won by who stands on the left, 2 by the other. */
export interface Game extends Teams {
  readonly fid?: string;
  readonly result?: number;
}

/**
 * Both marks are hidden unless the row is in the state 'result', which dataChanged sets for a
 * result other than 0.
 */
const mark = { is: 'Picture', top: 6, width: 54, height: 63, visible: false, in: { result: { visible: true } } } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 356 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  itemLeft: { ...teamsSkin.itemLeft, top: 66 },
  imgLine: { ...teamsSkin.imgLine, top: 76 },
  itemRight: { ...teamsSkin.itemRight, top: 66 },
  imgLeft: { ...mark, left: 124 },
  imgRight: { ...mark, right: 124 },
  btnPlay: { is: 'PaperButton', midX: 0, top: 8, width: 110, height: 52, label: '录像' },
} satisfies Parts<'result'>;

/** A game with its line-ups, who has won it, and its replay. */
export class AppointFightVSItem extends AppointFightVSTipsItem<Game> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.part<Visual>('btnPlay')!, () => this.data.fid && FightCtrl.ins().requestFightRecord(this.data.fid));
  }

  protected override dataChanged(): void {
    // Each side compares the result with its own number: a result of 2 gives LOST on the left and
    // WON on the right. Without a result both get LOST, but the state keeps them hidden.
    const { result } = this.data, markOf = (side: number) => (result === side ? WON : LOST);
    super.dataChanged();
    this.state = (result ? 'result' : '') as typeof this.state;
    this.part<Picture>('imgLeft')!.source = markOf(LEFT);
    this.part<Picture>('imgRight')!.source = markOf(RIGHT);
  }
}
