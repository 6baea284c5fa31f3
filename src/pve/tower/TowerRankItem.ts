/*
 * Draws one place of a tower's ranking, both for the rows of the list and for the player's own
 * place below it. dataChanged fills everything from a TowerPlayer, and setMyaRank adds the
 * background of the own row. Two cases besides the usual one are covered: a place without a Uid,
 * which shows a note in place of the player, and one without a record, which has no replay button.
 */
import type { Parts } from '../../engine';
import { FightModel } from '../../battle/flow/FightModel';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DateUtils } from '../../framework/util/DateUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Stamp } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPaper, small } from '../../ui/kit/look';
import { TowerHelper } from './TowerHelper';
import type { TowerPlayer } from './TowerInfo';

/** The window that replays the fights. */
const KEY = 'TowerView';
const MEDALS = 3;
/** The floor stands higher where the day stands below it. */
const WITH_DAY = 34;
/**
 * Without a day the floor sits near the middle of the 112 high row; with one it moves up 12, clear
 * of labTime at 66.
 */
const ALONE = 46;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 112 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  selfImg: { is: 'Picture', ...full, source: 'kit/row-own', visible: false },
  imgRank: { is: 'Picture', x: 16, midY: 0, width: 76, height: 76 },
  lblRank: { is: 'Label', ...onPaper.heading, x: 10, width: 88, alignX: 'middle', midY: 0 },
  comHead: { is: 'BaseHeadView', x: 108, midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, x: 212, y: 26 },
  labPower: { is: 'Label', ...onPaper.note, x: 212, y: 62 },
  lblNotRank: { is: 'Label', ...onPaper.note, x: 212, midY: 0 },
  labFloor: { is: 'Label', ...onPaper.strong, size: 22, right: 116, y: ALONE },
  labTime: { is: 'Label', ...onPaper.note, size: 20, right: 116, y: 66 },
  btnData: { is: 'PaperButton', ...small, width: 92, right: 14, midY: 0, label: '录像' },
} satisfies Parts;

/** A place of a tower's ranking. */
export class TowerRankItem extends BaseItemRender<TowerPlayer, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnData } = this.ui;
    this.addTouchEvent(btnData, () => {
      const { FId = '', FId2 } = this.data;
      // Floors with two records hand over both as a pair, the others a single id. KEY goes along
      // as the window that asked.
      FightModel.ins().postRequestFightRecord(FId2 ? [FId, FId2] : FId, KEY);
    });
  }

  /** Shows the player's own place. */
  setMyaRank(own: TowerPlayer): void {
    this.data = own;
    this.ui.selfImg.visible = true;
  }

  protected override dataChanged(): void {
    const { imgRank, lblRank, comHead, labName, labPower, lblNotRank, labFloor, labTime, btnData } = this.ui;
    const { scoreTxt, TowerNum, TowerKind, Time, Uid, Photo, Grade, HeadFrame, Name, TotalScore, RankNum = 0, FId } = this.data;
    // A ready scoreTxt goes before the text made from floor and kind.
    labFloor.runs = TextFlow(scoreTxt ?? TowerHelper.changeLayerDescTextFlow(TowerNum, TowerKind));
    labFloor.y = Time ? WITH_DAY : ALONE;
    labTime.text = Time ? StringUtils.format(Lang.TOWER_RANK_DATE, DateUtils.getFormatByTimeStamp(Time, Stamp.DATE)) : '';
    // Set both ways on every call, so that data without a Uid also hides what earlier data had
    // shown.
    for (const part of [comHead, labName, labPower]) part.visible = !!Uid;
    lblNotRank.text = Uid ? '' : Lang.GUILD_NOT_RANKING;
    if (Uid) {
      comHead.setPlayerInfo(Photo, Grade, HeadFrame);
      comHead.setTouchHead(Uid);
      labName.text = Name;
      labPower.text = Lang.SCORE + CommonUtils.transNum(TotalScore);
    }
    btnData.visible = !!FId;
    // Rank 2 shows a picture and no number, rank 7 the number 7, and rank 0 the text for not
    // listed.
    const isTop = RankNum >= 1 && RankNum <= MEDALS;
    imgRank.source = isTop ? PathUtil.top3Rank(RankNum) : null;
    lblRank.text = isTop ? '' : RankNum ? `${RankNum}` : Lang.NOT_LISTED;
  }
}
