/*
 * Shows the event's hero, its reward and the sum paid so far, with one button that either takes
 * the reward or leads to payment. `initUI` draws once what comes from the tables and ties the
 * buttons and the model's news to their handlers. `open` sends a request and draws at once from
 * what the model already holds; the answer draws again through `refresh`. What `refresh` and
 * `takeOrPay` do hangs on `canGetReward`, which they read from the model each time.
 */
import type { Parts } from '../../../engine';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { showTimeLeft } from '../../../framework/util/showTimeLeft';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { Pose } from '../../../records/Pose';
import { Func } from '../../../gate/Func';
import { PropType } from '../../../records/PropType';
import { onPaper, onPicture } from '../../../ui/kit/look';
import { GiftBag328Ctrl } from './GiftBag328Ctrl';
import { GiftBag328Model } from './GiftBag328Model';

const SHOWCASE = 100;
/**
 * Scene, mask and frame share this one rectangle, so they lie exactly on top of each other. Moving
 * only one of them would shift the hero's cut-out against the frame.
 */
const scene = { left: 20, top: 70, width: 680, height: 800 } as const;

const skin = {
  backRect: { is: 'Veil' },
  grpAll: {
    is: 'Group', midX: 0, midY: 0, width: 720, height: 1240, touchable: false, parts: {
      imgBg: { is: 'Picture', ...scene, source: 'big_pay_scene_png', touchable: true },
      imgMask: { is: 'Picture', ...scene, source: 'img_shouchong_zhezhao_png' },
      grpMiddle: { is: 'HeroPainting', left: 360, top: 846, touchable: false, childrenTouchable: false },
      imgFrame: { is: 'Picture', ...scene, source: 'kit/card-frame', touchable: false },
      labTitle: { is: 'Label', ...onPicture.title, size: 44, left: 52, top: 104 },
      grpTime: {
        is: 'Group', left: 54, top: 166, row: { gap: 8, alignY: 'middle' }, touchable: false, parts: {
          imgClock: { is: 'Picture', source: 'kit/clock' }, labTime: { is: 'Label', ...onPicture.strong },
        },
      },
      grpBtns: {
        is: 'Group', right: 36, top: 560, column: { gap: 10 }, parts: {
          btnHero: { is: 'IconButton', icon: 'icon/funcicons/eye.png', label: '英雄详情' },
          btnFight: { is: 'IconButton', icon: 'icon/funcicons/play.png', label: '试玩' },
        },
      },
      paper: {
        is: 'Paper', left: 10, right: 10, top: 800, height: 380, parts: {
          labGoal: { is: 'Label', ...onPaper.heading, size: 26, midX: 0, top: 30 },
          list: { is: 'List', rowClass: 'BasePropItemBig', midX: 0, top: 84, row: { gap: 18 } },
          grpPaid: {
            is: 'Group', left: 40, bottom: 50, row: { gap: 8, alignY: 'middle' }, parts: {
              labPaidWords: { is: 'Label', ...onPaper.body, text: '已充值' }, labPaid: { is: 'Label', ...onPaper.good, size: 28 },
            },
          },
          btnGo: { is: 'GoldButton', right: 36, bottom: 28, width: 312, height: 88 },
        },
      },
      btnClose: { is: 'CloseButton', right: 8, top: 48 },
    },
  },
} satisfies Parts;

/** An event: whoever pays enough while it runs gets the hero who stands here. */
export class GiftBag328MainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.GIFT_BAG;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { grpMiddle, imgMask, list, labTitle, labGoal, btnGo, btnHero, btnFight, btnClose } = this.ui;
    // A table without `ShowHeroOffset` puts the hero at offset 0, 0.
    const model = GiftBag328Model.ins(), { ShowHero, ShowHeroOffset: [x, y] = [0, 0], RewardNo, Rmb } = Conf.GiftBagBase;
    // The mask cuts the painting to the shape of the scene.
    grpMiddle.clip = imgMask;
    if (ShowHero) grpMiddle.show(ShowHero, 0, Pose.AT_HOME, x, y);
    list.rows.replaceAll(PropType.getRewardList(RewardNo));
    // `getHeroNo` gives 0 when the table names no hero. If there is no row for the number, `hero`
    // is undefined and the title stays empty instead of throwing.
    const hero = Conf.HeroData[model.getHeroNo()];
    labTitle.text = hero?.HeroTitle ?? '';
    labGoal.text = StringUtils.format(Lang.BIG_PAY_GOAL, Rmb, hero?.Name);
    this.addTouchEvent(btnGo, this.takeOrPay);
    this.addTouchEvent(btnClose, () => this.closeSelf());
    this.addTouchEvent(btnHero, () => Vopen('HeroIllustrationHeroMainView', model.getHeroNo(), true, false));
    // Without a hero in the table the tap does nothing.
    this.addTouchEvent(btnFight, () => ShowHero && FightCtrl.ins().openFight(SHOWCASE, ShowHero));
    // `postTakeReward` calls `postUpdateInfo` inside, so one taken reward can bring `refresh`
    // twice. It must therefore stay free of steps that may run only once.
    for (const news of [model.postUpdateInfo, model.postTakeReward]) this.observe(news, this.refresh);
  }

  override open(): void {
    super.open();
    // `true` reports the window as seen and also keeps the answer from running `loginCheck`, which
    // could otherwise queue this same window again.
    GiftBag328Ctrl.ins().sendGetActInfo(true);
    this.refresh();
  }

  private refresh() {
    const { btnGo, labPaid, grpTime, labTime } = this.ui, model = GiftBag328Model.ins(), { canGetReward, uiInfo } = model;
    btnGo.label = canGetReward ? Lang.PICK : Lang.BIG_PAY_GO;
    btnGo.red = canGetReward;
    labPaid.text = StringUtils.format(Lang.COST_MONEY, uiInfo.chongzhi_rmb ?? 0);
    // After the end a waiting reward can keep the window open; the clock is then hidden.
    grpTime.visible = model.getEndTimeCdMs() > 0;
    // Asks the model again when the time is up, not the value read above, since a payment may have
    // come in between. With a reward waiting the window stays and is redrawn; otherwise it
    // expires.
    showTimeLeft(labTime, uiInfo.end_time ?? 0, { done: () => (model.canGetReward ? this.refresh() : this.expire()) });
  }

  /**
   * Decides by the state at the tap, not by the label. The window closes either way without
   * waiting for an answer, so the result of taking the reward reaches the model and not this view.
   */
  private takeOrPay() {
    if (GiftBag328Model.ins().canGetReward) GiftBag328Ctrl.ins().sendGetReward();
    else Vopen('RechargeJumpView', true);
    this.closeSelf();
  }
}
