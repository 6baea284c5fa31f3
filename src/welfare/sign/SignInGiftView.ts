/*
 * Shows the gifts of a new player's first days, with the hero of the chosen day in front. The
 * choice lives in SignInGiftModel: a tap on a day posts it there, and that post redraws the
 * window. A claim goes out through SignInGiftCtrl; its reply changes the model, whose
 * 'update_gift_info' runs turn, and turn posts the next day or closes the window.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { Span } from '../../framework/util/timeStyles';
import { BaseWin } from '../../framework/view/BaseWin';
import { HeroHelper } from '../../hero/HeroHelper';
import { Func } from '../../gate/Func';
import { PropType } from '../../records/PropType';
import { GameSceneModel } from '../../role/GameSceneModel';
import { SignInGiftCtrl } from './SignInGiftCtrl';
import type { GiftDay } from './SignInGiftDayItem';
import { SignInGiftHelp } from './SignInGiftHelp';
import { SignInGiftModel } from './SignInGiftModel';
import { SignInGiftViewSkin } from './SignInGiftViewSkin';

/** The gifts of a new player's first days: who brings the one of the chosen day stands in front. */
export class SignInGiftView extends BaseWin<typeof SignInGiftViewSkin> {
  static override skin: object = SignInGiftViewSkin;
  static override readonly keepUnderVisible = true;
  static override readonly funcId = Func.SIGN_IN_GIFT;

  override initUI(): void {
    super.initUI();
    const { listDay, btnTake } = this.ui, model = SignInGiftModel.ins();
    this.addTouchList<GiftDay>(listDay, ({ item }) => model.postSelectDay(item.day));
    // The day is read at the tap, so it is the one chosen then.
    this.addTouchEvent(btnTake, () => SignInGiftCtrl.ins().C2sTakeReward(model.selectDay));
    this.refreshOn(this.turn, ...model.on('update_gift_info'));
    const clock = GameSceneModel.ins();
    // What can be taken depends on the clock too, so a new day redraws the window without any word
    // from the server.
    this.refreshOn(this.showDay, model.postSelectDay, ...clock.on('EVENT_ZERO_HOUR'), ...clock.newDay);
  }

  /** To the next gift; after the last one there is nothing to see. */
  private turn() {
    const model = SignInGiftModel.ins();
    // nextDay is 0 once all gifts are taken.
    if (model.nextDay) model.postSelectDay(model.nextDay);
    else this.closeSelf();
  }

  private showDay() {
    const { listDay, listGift, labGift, btnTake, labTime, imgTaken } = this.ui, model = SignInGiftModel.ins(), { selectDay } = model;
    // Counted once and handed on, so that the rows and the button are judged by the same moment.
    const { signedDays } = model.getSignedInfo(), { hasGet, bCanGet } = model.getSignStates(selectDay, signedDays);
    // The choice is part of a row's data, so the rows are rebuilt even when another day is merely
    // chosen.
    listDay.rows.replaceAll(Object.entries(Conf.NDaySigninRewardCnf).map(([key, { RewardNo }]): GiftDay => {
      const day = Number(key), [reward] = PropType.getFirstRewardList(RewardNo);
      return { day, reward, ...model.getSignStates(day, signedDays), isChosen: day === selectDay };
    }));
    listGift.rows.replaceAll(PropType.getFirstRewardList(Conf.NDaySigninRewardCnf[selectDay]?.RewardNo ?? 0));
    labGift.text = StringUtils.format(Lang.SIGN_IN_GIFT_TEXT, selectDay);
    btnTake.visible = btnTake.red = bCanGet;
    imgTaken.visible = hasGet;
    // Button, tick and waiting time exclude each other: one of the three shows.
    labTime.visible = !hasGet && !bCanGet;
    if (labTime.visible) {
      const done = () => this.showDay();
      // opensAt lies one second past the full day because started days are rounded up: for day 2,
      // 86400 seconds still count as 1 and 86401 as 2. The redraw at the end therefore finds the
      // gift ready.
      showTimeLeft(labTime, model.opensAt(selectDay), { words: Lang.SIGN_IN_GIFT_WAIT, style: Span.DAYS_OR_CLOCK, done });
    }
    this.showHero(SignInGiftHelp.getHeroNo(selectDay));
  }

  private showHero(heroNo: number) {
    const { imgScene, grpHero, labHero } = this.ui;
    // A hero without a background clears the picture, so that the last one does not stay.
    imgScene.source = HeroHelper.getHeroBg(heroNo) || null;
    labHero.text = Conf.HeroData[heroNo]?.Name ?? '';
    grpHero.show(heroNo);
  }
}
