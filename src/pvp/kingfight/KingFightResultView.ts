/*
 * Shows how a king fight ended: the title, both players, the news for the player, the rewards and
 * the buttons that fit. open takes either a battle view or a bare record, keeps what it got in
 * battle and record, and then calls show to fill the window. show, isWin, trophyRoom and news all
 * read the record, so it must be set before them. Closing the window also closes the battle it
 * came from.
 */
import { WON } from '../../battle/sim/fightTypes';
import type { Parts } from '../../engine';
import type { FightView } from '../../battle/view/FightView';
import { Lang } from '../../framework/config/Lang';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { full, onPicture } from '../../ui/kit/look';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { KingFightHelp } from './KingFightHelp';
import type { KingRecord } from './KingFightModel';

const VICTORY = 131;

const skin = {
  backRect: { is: 'Veil' },
  twContainer: {
    is: 'Group', ...full, parts: {
      ground: { is: 'Picture', left: 0, right: 0, midY: 30, height: 640, source: 'kit/band', touchable: false },
      grpBody: {
        is: 'Group', midX: 0, midY: 50, column: { gap: 24, alignX: 'middle' }, parts: {
          listPlayer: { is: 'List', rowClass: 'KingFightRAwatarRenderer2', row: { gap: 16 } },
          listAward: { is: 'List', rowClass: 'BasePropItem', row: { gap: 22 } },
          labNews: { is: 'Label', ...onPicture.strong, alignX: 'middle' },
          grpButtons: {
            is: 'Group', row: { gap: 18 }, parts: {
              btnData: { is: 'InkButton', width: 180, label: '查看数据' },
              btnStreng: { is: 'BlueButton', width: 210 },
              btnOk: { is: 'GoldButton', width: 210 },
            },
          },
        },
      },
      labClose: { is: 'Label', ...onPicture.note, midX: 0, midY: 306 },
    },
  },
  comRewardView: { is: 'ComRewardBg', midX: 0, midY: -310 },
} satisfies Parts;

/** How a fight for a seat has ended: who sits where now, and the trophy that waits. Without a battle it is given the record. */
export class KingFightResultView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private battle: FightView | null = null;
  private record!: KingRecord;

  override initUI(): void {
    super.initUI();
    const { btnOk, btnStreng, btnData, labClose } = this.ui;
    btnOk.label = Lang.CONFIRM;
    labClose.text = Lang.CLOSE_EMPTY_TIPS;
    this.addTouchEvent(btnOk, () => this.closeSelf());
    this.addTouchEvent(btnStreng, () => this.goOn());
    // The record is read at the tap, so this one listener serves whichever record open stored
    // last.
    this.addTouchEvent(btnData, () => FightCtrl.ins().sendQueueRecord(this.record.fids ?? [], 0));
  }

  override open(ended: FightView | KingRecord, ..._more: unknown[]): void {
    super.open();
    // A battle view is told from a bare record by its fightResult key. For a record battle stays
    // null, and close then has no battle to shut.
    this.battle = 'fightResult' in ended ? ended : null;
    this.record = (this.battle ? this.battle.fightResult : ended) as KingRecord;
    // The battle's own controls are hidden while its result is on screen.
    if (this.battle) this.battle._uiContainer.visible = false;
    this.show();
  }

  private get isWin(): boolean {
    return this.record.result === WON;
  }

  private show() {
    const { comRewardView, listPlayer, listAward, labNews, btnStreng, btnData } = this.ui, { record, isWin } = this;
    const { r_play_info: own, t_play_info: other, occupy, hasReward, fids = [] } = record, trophy = this.trophyRoom;
    // Without hasReward no reward is looked up, and the empty list leaves the column further down.
    const rewards = hasReward ? PropType.getRewardList(KingFightHelp.getRRoomCnf(trophy)?.TrophyNo ?? 0) : [];
    comRewardView.setFightResultTitle(isWin);
    comRewardView.setGray(!isWin);
    this.playZoomEffect(true);
    if (isWin) SoundMgr.ins().playSoundById(VICTORY);
    // A missing side is dropped instead of drawn as an empty card. Both cards get the same occupy
    // flag, which decides whether they show rooms.
    listPlayer.rows.replaceAll([own, other].flatMap((playerInfo) => (playerInfo ? { playerInfo, hasRew: !!occupy } : [])));
    labNews.text = this.news();
    // Taken out of the layout as well as hidden, so that the column keeps no gap for an absent
    // text.
    labNews.visible = labNews.inLayout = !!labNews.text;
    listAward.rows.replaceAll(rewards);
    listAward.visible = listAward.inLayout = !!rewards.length;
    btnStreng.label = !isWin ? Lang.STRONGER_HELPER : Lang.PICK;
    // After a defeat the button is shown in any case, after a win just when a reward waits. goOn
    // chooses the window to open by the same isWin, so label and target agree.
    btnStreng.visible = btnStreng.inLayout = !isWin || !!hasReward;
    btnData.visible = btnData.inLayout = !!fids.length;
  }

  /** Whose trophy is shown: of several rooms at once the highest. */
  private get trophyRoom(): number {
    const { isOneKill, trophy_rid = 0, t_play_info } = this.record;
    // With an opponent in room 4 and trophy_rid 2, a one-kill record gives 4 and another record
    // gives 2. A missing id gives 0.
    return isOneKill ? (t_play_info.rid ?? 0) : trophy_rid;
  }

  /** What has become of the player. */
  private news(): string {
    const { occupy, t_play_info, hasReward, isOneKill } = this.record, { rid = 0 } = t_play_info ?? {}, { RoomId_King } = KingFightHelp;
    if (!this.isWin) return '';
    // The king's room must be tested before the general seat case, which would otherwise announce
    // him as a guard.
    if (occupy && rid === RoomId_King) return Lang.KF_SEAT_RP_KING;
    if (occupy) {
      // If the king's room names 5 as its PreOccRoom, a seat won in room 5 adds a second line; a
      // seat won in room 4 shows the guard line alone.
      const isNext = KingFightHelp.getRRoomCnf(RoomId_King)?.PreOccRoom === rid;
      const guard = StringUtils.format(Lang.KF_SEAT_RP_GUARD, KingFightHelp.getRoomName(rid));
      return isNext ? `${guard}\n${Lang.KF_SEAT_RP_CHC}` : guard;
    }
    // Reached after a win that brought no seat. The officer's name is needed for the text, so a
    // room without one gives no news even with a reward.
    const officer = KingFightHelp.getRRoomCnf(isOneKill ? this.trophyRoom : rid)?.Officer;
    return hasReward && officer ? StringUtils.format(Lang.KF_TROPHY_PREVIEW, officer) : '';
  }

  private goOn() {
    if (this.isWin) Vopen('KingFightTrophyView');
    else Vopen('BecomeStrongerWin');
    this.closeSelf();
  }

  override close(): void {
    super.close();
    // The field is cleared before the battle is closed, so a close that leads back here finds null
    // and does not close it twice.
    const { battle } = this;
    this.battle = null;
    if (battle) Vclose(battle);
  }
}
