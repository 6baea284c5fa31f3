/*
 * Shows the six best of a season, with a choice of seasons, the likes that are left and a line
 * spoken by the first. Requests go through LuxuryGiftCtrl; the answers are stored in
 * LuxuryGiftModel, whose events bring showHall and showPlaces to read them from there. enter
 * starts over with the latest season, while a choice in the bar only loads another one. Timers
 * redraw the places when the liking period begins or ends, enter again when the running season is
 * over, and repeat the spoken line.
 */
import type { cpfleaguechampion_hof } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SECOND } from '../../framework/util/milliseconds';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { full, onInk } from '../../ui/kit/look';
import type { SelectChoice } from '../../ui/select/SelectRow';
import { PeakModel } from '../peak/PeakModel';
import { LuxuryGiftCtrl } from './LuxuryGiftCtrl';
import { LuxuryGiftModel } from './LuxuryGiftModel';

const PAUSE = 6000;
const STYLE = 18;
/**
 * The item computes where its figure stands from this height, so changing it moves the figure too.
 */
const best = { is: 'FameHallNoramlIten', height: 552, top: 0 } as const;
const other = { is: 'FameHallNoramlIten', height: 400, top: 540 } as const;

const skin = {
  self: { is: 'Self', ...full },
  grpPlaces: {
    is: 'Group', midX: 0, bottom: 10, width: 700, height: 940, parts: {
      role2: { ...best, x: 8 }, role3: { ...best, x: 476 }, role1: { ...best, x: 242 },
      role4: { ...other, x: 8 }, role5: { ...other, x: 242 }, role6: { ...other, x: 476 },
      grpTalk: {
        is: 'Group', x: 440, top: 0, width: 260, height: 74, childrenTouchable: false, visible: false, parts: {
          imgTalk: { is: 'Picture', ...full, source: 'kit/chat-left' },
          comTips: { is: 'ComShowTips', left: 26, right: 14, top: 4, bottom: 4 },
        },
      },
    },
  },
  grpLikes: { is: 'Ink', midX: 0, top: 16, width: 220, height: 52, parts: { lblLikes: { is: 'Label', ...onInk.note, midX: 0, midY: 0 } } },
  btnRank: { is: 'IconButton', right: 14, top: 8, width: 84, height: 108, icon: 'icon/funcicons/rank.png', label: '排行' },
  selSeason: { is: 'CommonSelectBar', left: 16, top: 14, width: 200, visible: false },
} satisfies Parts;

/** The best of each season of the peak championship. Those of the last one can be liked for some days. */
export class FameHallPanel extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  /**
   * True from enter until the first answer; it tells a fresh start from a season chosen in the
   * bar.
   */
  private isNew = true;
  private words = '';

  protected override built(): void {
    const { comTips, imgTalk, selSeason } = this.ui;
    comTips.setTextBtmImg(imgTalk);
    comTips.isCanClick = false;
    comTips.setTips(STYLE, false, ' ');
    selSeason.setClickCallBackFun({ callBack: ({ itemInfo }: SelectChoice) => LuxuryGiftCtrl.ins().getFameHallUi(itemInfo.season) });
  }

  override onAdded(): void {
    const model = LuxuryGiftModel.ins();
    // Stops the line and its timer from an earlier showing until the new hall arrives.
    this.talk('');
    this.addTouchEvent(this.ui.btnRank, () => Vopen('FameHallRankView'));
    this.observe(model.getFameHallUiCB, this.showHall);
    this.observe(model.postLike, this.showPlaces);
    this.refreshOn(this.enter, ...GameSceneModel.ins().newDay, PeakModel.ins().pushLoginMsg);
  }

  /** Begins with the latest season: there may be another one today, and there is once the one that runs is over. */
  private enter() {
    const left = (PeakModel.ins().eTime ?? 0) - utilHooks.serverTime();
    this.isNew = true;
    LuxuryGiftCtrl.ins().getFameHallUi();
    // Comes back one second after the end: with 10 seconds left, the delay is 11 seconds. An end
    // already past sets no timer.
    if (left > 0) TimerMgr.ins().delayTimer((left + 1) * SECOND, this.enter, this);
  }

  private showHall({ season_no, seasons = [] }: cpfleaguechampion_hof.S2c_main_ui) {
    const { selSeason, btnRank } = this.ui;
    selSeason.visible = season_no > 0;
    this.showPlaces();
    this.talk(LuxuryGiftModel.ins().roleInfoList[0]?.actmsg ?? '');
    // For a season picked in the bar, the choices stay as they are and the selection is not set
    // again.
    if (!this.isNew) return;
    this.isNew = false;
    btnRank.visible = season_no > 0;
    selSeason.setData(seasons.map((season) => ({ season, lab: StringUtils.format(Lang.PLATFORM_FAMEHALL_TIPS, season) })));
    // A season that is not in the list gives -1, which becomes the first choice.
    selSeason.selectIndex(Math.max(0, seasons.indexOf(season_no)));
  }

  private showPlaces() {
    const { grpLikes, lblLikes, role1, role2, role3, role4, role5, role6 } = this.ui, { LikeCount } = Conf.LeagueChampionCnf;
    const model = LuxuryGiftModel.ins(), { roleInfoList, lookSeaon: seaonId, likeList, likeStartTime, likeEndTime } = model;
    grpLikes.visible = model.duringZan();
    lblLikes.runs = TextFlow(StringUtils.format(Lang.PLATFORM_FAMEHALL_TIPS3, LikeCount - likeList.length, LikeCount));
    // Place and season come last, so they win over the player's own fields. With only four
    // players, places 5 and 6 get no uid and are drawn vacant.
    [role1, role2, role3, role4, role5, role6].forEach((one, i) => (one.data = { ...roleInfoList[i], rank: i + 1, seaonId }));
    // Finds the next change of the period: its start, then its end, then none. With 100 and 200 at
    // time 150, the turn is 200 and the delay 51 seconds.
    const now = utilHooks.serverTime(), turn = [likeStartTime, likeEndTime].find((at) => at > now);
    // Each like and each answer also comes through here, so the pending timer goes before another
    // is set.
    TimerMgr.ins().remove(this.showPlaces, this);
    if (turn) TimerMgr.ins().delayTimer((turn - now + 1) * SECOND, this.showPlaces, this);
  }

  /** The first one says it again and again. */
  private talk(words: string) {
    // Kept in a field because the timer calls say without arguments.
    this.words = words;
    this.ui.grpTalk.visible = !!words;
    // Done before the check for empty words, so that silence also stops the old repetition.
    TimerMgr.ins().remove(this.say, this);
    if (!words) return;
    TimerMgr.ins().doTimer(PAUSE, 0, this.say, this);
    // Says the line at once instead of waiting out the first PAUSE.
    this.say();
  }

  private say() {
    this.ui.comTips.refreshTips(this.words);
  }
}
