/*
 * Draws one row of an audition: rank, head, name, power, wins and losses, and a mark for where the
 * player goes on. dataChanged picks the state of the skin first, and a row without a uid stops
 * there with its parts hidden. A tap on the head goes through showPlayer, which opens the
 * formation of another player or says that it is still too early.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { Vopen } from '../../../framework/view/ViewMgr';
import { RoleModel } from '../../../role/RoleModel';
import { fitWords } from '../../../ui/kit/fitWords';
import { colours, full, onPaper } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { Conf } from '../../../framework/config/Conf';
import { PeakHelper } from '../PeakHelper';
import { PeakItemBase } from '../PeakItemBase';
import { hasCome } from '../slots';

/** Where he goes on, by `qualify`: the upper bracket, the lower one, or home. */
const MARKS = [null, 'peak11_png', 'peak9_png', 'peak10_png'];
/**
 * Shared by the skin and fitWords, so that the size the fitting starts from is the one the label
 * is drawn with.
 */
const NAME = { size: 24, width: 270 } as const;

/**
 * Spread into each part that an empty row must not show; the background stays.
 */
const gone = { in: { empty: { visible: false } } } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 108 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row', in: { self: { source: 'kit/row-own' }, other: { source: 'kit/row' } } },
  groupRank: {
    is: 'Group', x: 8, midY: 0, width: 76, height: 40, ...gone, parts: { labRank: { is: 'Label', ...onPaper.heading, midX: 0, midY: 0 } },
  },
  comHead: { is: 'BaseHeadView', x: 90, midY: 0, ...gone },
  labName: { is: 'Label', ...onPaper.strong, size: NAME.size, x: 192, y: 20, ...gone },
  labPower: { is: 'Label', ...onPaper.note, x: 192, y: 60, ...gone },
  labWin: { is: 'Label', ...onPaper.strong, colour: colours.paper.gold, right: 22, top: 18, ...gone },
  imgQualify: { is: 'Picture', right: 16, top: 54, width: 112, height: 42, ...gone },
} satisfies Parts<'self' | 'other' | 'empty'>;

/** A player in an audition. */
export class PeakMatchAuditionItem extends PeakItemBase<Partial<cpfleaguechampion.MatchPlayer>, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.comHead, () => this.showPlayer());
  }

  protected override dataChanged(): void {
    const { labWin, imgQualify, comHead, labName, labPower, groupRank, labRank } = this.ui;
    const { uid, win = 0, lose = 0, qualify = 0, rank = 0 } = this.data;
    this.state = !uid ? 'empty' : RoleModel.checkSelfUid(uid) ? 'self' : 'other';
    if (!uid) return;
    // Who has not played yet gets no words instead of a score of zeros; 5 wins without a loss do
    // show both numbers.
    labWin.text = win || lose ? StringUtils.format(Lang.PLATFORM_PEAK82, win, lose) : '';
    // A qualify of 0 finds null, and a number past the end falls back to null too, so no picture
    // is left over from the row's former player.
    imgQualify.source = MARKS[qualify] ?? null;
    PeakHelper.setRole(comHead, labName, labPower, this.data as cpfleaguechampion.MatchPlayer, null, true, false);
    // setRole has just written the bare power into the label, so the word in front of it can only
    // be added after that call.
    labPower.text = Lang.SCORE + labPower.text;
    fitWords(labName, NAME.size, NAME.width);
    groupRank.visible = rank > 0;
    labRank.text = `${rank}`;
  }

  private showPlayer() {
    const { uid } = this.data, { FormationSec } = Conf.LeagueChampionCnf;
    // Own and empty rows stay silent; the toast below is only for the heads of others.
    if (!uid || RoleModel.checkSelfUid(uid)) return;
    if (hasCome({ day: 1, sec: FormationSec })) Vopen('PeakPlayerFormationView', uid);
    else Toast.popTip(Lang.PLATFORM_PEAK91);
  }
}
