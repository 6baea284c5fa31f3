/*
 * Draws one recorded win and offers its figures and its replay. The row gets the fight together
 * with its rules already judged, so it counts the lit ones and knows nothing of the tables. Both
 * buttons pass the same fight id to `FightCtrl`, through two different requests.
 */
import type { jingjiefight } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper, rowBack } from '../../ui/kit/look';
import type { RuleStar } from './JingJieTBModel';

interface Fought {
  readonly fight: jingjiefight.Fight;
  readonly rules: readonly RuleStar[];
}

/**
 * The right one covers 18 to 134 from the edge, and the left one starts at 144, which leaves 10
 * between them.
 */
const button = { is: 'BlueButton', width: 116, height: 64, midY: 0 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 124 },
  imgBack: rowBack,
  stars: { is: 'Stars', left: 20, top: 18, size: 36 },
  labTook: { is: 'Label', ...onPaper.strong, left: 146, top: 24 },
  labTime: { is: 'Label', ...onPaper.note, left: 22, top: 72 },
  btnData: { ...button, right: 144, label: '数据' },
  btnPlay: { ...button, right: 18, label: '回放' },
} satisfies Parts;

/** A win: its stars, when it was and how long it took. */
export class JingJieTBFightItem extends BaseItemRender<Fought, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnData, btnPlay } = this.ui, fight = FightCtrl.ins();
    // The id is read at the tap, not when the event is added, so a row that has been given another
    // fight asks for the right one.
    this.addTouchEvent(btnData, () => fight.requestFightRecord(this.data.fight.fid));
    this.addTouchEvent(btnPlay, () => fight.requestFightRecord2(this.data.fight.fid));
  }

  protected override dataChanged(): void {
    const { stars, labTook, labTime } = this.ui, { fight: { time, seconds }, rules } = this.data;
    stars.max = rules.length;
    // Three rules with two of them lit show two stars out of three.
    stars.value = rules.filter(({ isLight }) => isLight).length;
    labTook.text = StringUtils.format(Lang.FIGHT_SECONDS, seconds);
    // The stamp is turned into a number first, since the message may carry it in another form.
    labTime.text = DateUtils.getFormatByTimeStamp6(Number(time));
  }
}
