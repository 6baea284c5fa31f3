/*
 * Shows the hero of the next pass reward, with a bar until his level is won and a badge from then
 * on. refreshHeroIcon compares the reward's level with the player's place and keeps the answer in
 * isGet, by which a tap later decides. Apart from this, updateTips starts a minute timer that
 * replays the words at growing pauses, and stopTick ends it when the view leaves the stage.
 */
import type { Parts, Touch } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseView } from '../../framework/view/BaseView';
import { Vopen } from '../../framework/view/ViewMgr';
import { onPicture } from '../../ui/kit/look';
import { BattleCtrl } from './BattleCtrl';
import { BattleModel } from './BattleModel';
import { CampaignHelper } from './CampaignHelper';

const MINUTE = 60_000;
/** After so many minutes each the words show again; the last one repeats. */
const PAUSES = [1, 2, 5];

/**
 * The words fade in within 300 ms, stay for 4200 and fade out in 400.
 */
const skin = {
  self: { is: 'Self', width: 344, height: 170 },
  imgBack: { is: 'Ink', left: 0, right: 0, top: 70, bottom: 0 },
  grpHeroModel: { is: 'Group', x: 64, y: 160, scale: 0.8, childrenTouchable: false },
  imgBanner: { is: 'Picture', left: 98, top: 46, width: 240, height: 52 },
  bar: { is: 'Bar', left: 132, top: 118, width: 144, colour: 'gold' },
  imgReady: { is: 'Badge', left: 132, top: 112, width: 144, height: 40, text: '点击领取', colour: 'green', visible: false },
  btnDetails: { is: 'HelpButton', right: 12, top: 108, width: 44, height: 44 },
  grpTips: {
    is: 'Group', left: 112, top: 176, alpha: 0, childrenTouchable: false, moves: {
      tipsTween: [
        { alpha: 0, offsetY: 16 }, { alpha: 1, offsetY: 0, ms: 300, ease: 'backOut' }, { wait: 4200, alpha: 0, ms: 400 },
      ],
    }, parts: {
      imgTips: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/tip' },
      lblTips: { is: 'Label', ...onPicture.note, left: 18, right: 18, top: 10, bottom: 10, alignY: 'middle' },
    },
  },
  imgRed: { is: 'RedDot', right: -4, top: 64 },
} satisfies Parts;

/** The hero who waits for the player at a level, and how far it is to him. */
export class CustomRewardItem extends BaseView<typeof skin> {
  static override skin: object = skin;
  private isGet = false;
  /**
   * Minutes since the words last showed.
   */
  private minutes = 0;
  /**
   * The pauses still to come; the first is the one that runs now.
   */
  private pauses = PAUSES;
  private hero: BaseUIEntity | null = null;

  refreshView(): void {
    this.refreshHeroIcon();
  }

  refreshHeroIcon(): void {
    // Once all heroes are taken the id is 0, no row is found, and the whole item hides.
    const row = Conf.CamPassReward[BattleModel.ins().customRewardShowId];
    this.visible = !!row;
    if (!row) return;
    const [chapter, level] = row.Adven, { bar, imgReady, grpTips, lblTips, imgBanner, imgRed, grpHeroModel } = this.ui;
    // Both are counted through the whole campaign, so they can be compared across chapters.
    const target = CampaignHelper.getLevelCnf(level, chapter)?.PassNum ?? 0, reached = CampaignHelper.getRealLevelCnf()?.PassNum ?? 0;
    // `reached` is the level still to be won, so it has to lie beyond the target. With target 5,
    // standing on 5 shows 4 of 5 and one level to go; standing on 6 makes the hero ready.
    this.isGet = reached > target;
    Object.assign(bar, { max: target, value: Math.min(reached - 1, target) });
    lblTips.text = this.isGet ? Lang.CUSTOM_REWARD_GET_TIPS : StringUtils.format(Lang.CUSTOM_REWARD_TIPS, target - reached + 1);
    imgRed.visible = imgReady.visible = this.isGet;
    // Then the badge says it.
    bar.visible = grpTips.visible = !this.isGet;
    imgBanner.visible = CommonUtils.getIsCn();
    imgBanner.source = `${row.ImgBanner}_png`;
    const dbName = `Chap_${row.HeroNo}`;
    // The figure is made once and then changed to the next hero, so that no second one piles up in
    // the group.
    if (this.hero) this.hero.refresh(dbName);
    else this.hero = createDB({ dbName }, 0, 0, grpHeroModel);
  }

  /** Shows what waits now, and then again less and less often. */
  updateTips(): void {
    this.minutes = 0;
    this.pauses = PAUSES;
    const timer = TimerMgr.ins();
    // A second opening must not add another timer, or the minutes would count twice as fast.
    if (!timer.isExists(this.tick, this)) timer.doTimer(MINUTE, 0, this.tick, this);
    this.timeline('tipsTween').play();
  }

  stopTick(): void {
    TimerMgr.ins().remove(this.tick, this);
    this.timeline('tipsTween').stop();
    // Stopping may catch the words half shown, so they are hidden by hand.
    this.ui.grpTips.alpha = 0;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this, this.tapped);
  }

  protected override leftStage(): void {
    this.stopTick();
    super.leftStage();
  }

  private tick() {
    // Counted from updateTips, the words come back after 1, 3, 8, 13 minutes and so on, as the
    // last pause of 5 stays in the list.
    if (++this.minutes !== this.pauses[0]) return;
    this.minutes = 0;
    this.timeline('tipsTween').play();
    if (this.pauses.length > 1) this.pauses = this.pauses.slice(1);
  }

  private tapped({ hit }: Touch) {
    const { customRewardShowId: id } = BattleModel.ins();
    // The whole item is one touch area, so the place of the hit tells the details button apart. It
    // is asked first; otherwise a tap on it would take a hero who is ready.
    if (this.ui.btnDetails.holds(hit)) Vopen('HeroIllustrationHeroMainView', Conf.CamPassReward[id]?.HeroNo, true, false);
    else if (this.isGet) BattleCtrl.ins().requestGetCustomReward(id);
  }
}
