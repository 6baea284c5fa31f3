/*
 * Draws a row of the rankings on top of the shared one: the player's words, his score, his wins
 * and losses, and a link to his last match. The base class fills the common parts, then
 * dataChanged adds its own. The link merely asks AppointFightCtrl for the match;
 * AppointFightRankView opens it when it has come.
 */
import type { launch_battle } from '../../../build/types/messages';
import { FightType } from '../../battle/sim/fightTypes';
import type { Label, Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { colours, onPaper } from '../../ui/kit/look';
import { RankRowSkin } from '../../ui/rank/rankSkins';
import { TopOtherRankItem2 } from '../../ui/rank/TopOtherRankItem2';
import { AppointFightCtrl } from './AppointFightCtrl';

const OF_ALL = 19;

/**
 * Takes lblScore out of the shared skin, as the score has its label in grpName here. The rest goes
 * into a new object, and RankRowSkin itself stays unchanged.
 */
const { lblScore: _, ...row } = RankRowSkin;

const skin = {
  ...row,
  self: { is: 'Self', percentWidth: 100, height: 132 },
  grpName: {
    is: 'Group', x: 212, midY: 0, column: { gap: 6 }, parts: {
      labName: { is: 'Label', ...onPaper.strong },
      fightImg: { is: 'Label', ...onPaper.note, size: 20 },
      labWords: { is: 'Label', ...onPaper.note, size: 20 },
    },
  },
  labCount: { is: 'Label', ...onPaper.strong, colour: colours.paper.gold, right: 22, top: 28 },
  grpVideo: {
    is: 'Group', right: 14, bottom: 14, width: 96, height: 50, touchable: true,
    parts: { labVideo: { is: 'Label', ...onPaper.strong, size: 22, colour: colours.paper.good, right: 8, midY: 0 } },
  },
} satisfies Parts<'own' | 'top' | 'other'>;

/** Somebody in the rankings: what he says, how he has fought, and his last match. */
export class AppointFightRankItem extends TopOtherRankItem2<launch_battle.RankRole, typeof skin> {
  static override skin: object = skin;
  /**
   * Has to be set before the data, since dataChanged reads it to choose the look of the row.
   */
  isOwn = false;

  protected override addEvents(): void {
    super.addEvents();
    // The uid is read at the tap, so a row that has got other data since asks for the right
    // player.
    this.addTouchEvent(this.ui.grpVideo, () => AppointFightCtrl.ins().getRankVideo(this.data.uid));
  }

  protected override dataChanged(): void {
    const { labWords, labCount, labVideo, grpVideo } = this.ui;
    const { uid, server_id, name, all_score, grade, photo, headfram, platform_msg, rank, win_cnt, all_cnt } = this.data;
    if (this.isOwn) this.state = 'own';
    super.dataChanged();
    this.setPlayerInfo2(uid, server_id, name, all_score, grade, photo, headfram, FightType.CAMPAIGN, OF_ALL);
    this.part<Label>('fightImg')!.text = `${Lang.SCORE}${all_score}`;
    // An empty message falls back to the standard words too, not just a missing one.
    labWords.text = StringUtils.format(Lang.APPOINT_FIGHT_TIPS23, platform_msg || Lang.PLATFORM_PEAK51);
    // Losses aren't sent but worked out: 7 wins in 10 matches are shown as 7 and 3.
    labCount.text = StringUtils.format(Lang.APPOINT_FIGHT_TIPS17, win_cnt, all_cnt - win_cnt);
    labVideo.runs = TextFlow(`|U=true&T=${Lang.APPOINT_FIGHT_WATCH}|`);
    // With rank 0 there is no link to a match.
    grpVideo.visible = rank !== 0;
  }
}
