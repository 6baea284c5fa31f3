/*
 * Draws a past battle of a duel with its time, heroes and points, and a button that asks for its
 * recording. The chapter number chooses between two looks: an ordinary chapter shows a picture for
 * won or lost, the final one shows the damage instead. dataChanged sets the state first and then
 * fills the labels for both looks, leaving it to the state which of them is seen.
 */
import type { fateful_duel } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { WON } from '../../battle/sim/fightTypes';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { Stamp } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPaper, small } from '../../ui/kit/look';
import { FateDuelHelper, FINAL } from './FateDuelHelper';

const WIN = 'img_zuduizhengbasai_sheng_ysz_png';
const LOSS = 'img_zuduizhengbasai_bai_ysz_png';

/**
 * The result picture spans 14 to 74 from the left, so in the state 'fought' the name moves from 20
 * to 84 to clear it.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, height: 172 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  imgResult: { is: 'Picture', left: 14, top: 8, width: 60, height: 44 },
  labName: { is: 'Label', ...onPaper.strong, left: 20, top: 18, in: { fought: { left: 84 } } },
  labHurt: { is: 'Label', ...onPaper.strong, colour: 0x8f4c00, left: 150, top: 18, in: { fought: { visible: false } } },
  labTime: { is: 'Label', ...onPaper.note, size: 20, right: 20, top: 20 },
  listHeroes: { is: 'List', rowClass: 'AvatarItemView', left: 20, bottom: 14, scale: 0.8, row: { gap: 8 } },
  labScore: { is: 'Label', ...onPaper.good, size: 22, right: 20, top: 56 },
  btnData: { is: 'BlueButton', ...small, width: 120, right: 16, bottom: 14, label: '数据' },
} satisfies Parts<'fought'>;

/** One of the player's battles in a duel of fate. Against the boss the damage counts, else who has won. */
export class FateDuelReportRow extends BaseItemRender<fateful_duel.Report, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The data is read at the tap and not when the listener is added, so the button follows the
    // battle that the row shows now.
    this.addTouchEvent(this.ui.btnData, () => FightCtrl.ins().requestFightRecord(this.data.fid));
  }

  protected override dataChanged(): void {
    const { imgResult, labName, labHurt, labTime, labScore, listHeroes } = this.ui;
    const { chapter_no, result, time, hurt, addscore, heroes = [] } = this.data, isFinal = chapter_no === FINAL;
    this.state = isFinal ? '' : 'fought';
    // Whatever is not WON counts as lost; the final chapter gets no picture at all.
    imgResult.source = isFinal ? null : result === WON ? WIN : LOSS;
    labName.text = FateDuelHelper.chapterName(chapter_no);
    labHurt.text = `${Lang.NOW_HURT1} ${CommonUtils.transNum(hurt)}`;
    labTime.text = DateUtils.getFormatByTimeStamp(time, Stamp.DAY_AND_TIME);
    // Zero or missing points empty the label, so no +0 appears; 80 points put +80 into the text.
    labScore.text = addscore ? StringUtils.format(Lang.FATEDUEL_POINTS, `+${addscore}`) : '';
    // The rows of heroes want other field names than the message has, and 0 where a hero has no
    // fashion.
    listHeroes.rows.replaceAll(heroes.map(({ hero_no: HeroNo, grade: Grade, rare: Rare, fashion_no: FashionNo = 0 }) => {
      return { HeroNo, Grade, Rare, FashionNo };
    }));
  }
}
