/*
 * Runs the reveal of a draw from the movie to the title and the buttons at its end. Opening wipes
 * the last draw, then starPlay leads through the movie to playHeroAnimation, or straight there for
 * a repeated draw. The first card starts the turning, and showNextCard carries it on until all
 * have turned and actionEnd closes the run. A skip opens the ordinary cards together and puts
 * those who present themselves into a queue. The heroes, that queue and the mark for a repeated
 * draw are kept in TavernModel, not in the window.
 */
import { Tween } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { liveViewNamed } from '../../framework/view/View';
import { Vopen } from '../../framework/view/ViewMgr';
import { BagModel } from '../../bag/BagModel';
import { GuideCtrl } from '../../main/guide/GuideCtrl';
import { GuideModel } from '../../main/guide/GuideModel';
import type { TakeCardInfo } from '../../records/TakeCardInfo';
import { RoleModel } from '../../role/RoleModel';
import { Toast } from '../../ui/toast/Toast';
import { COLUMNS, TakeCardActionSkin } from './TakeCardActionSkin';
import { isPassedOver, type TavernCardItem } from './TavernCardItem';
import { Money, TakeType, TavernConst } from './TavernConst';
import { TavernCtrl } from './TavernCtrl';
import { TavernHelper } from './TavernHelper';
import { TavernModel } from './TavernModel';
import { tellShort } from './tellShort';

const FRAME = 1000 / 60;
/** Where the one card of a single draw comes to lie. */
const ALONE = { x: 360, y: 719, from: 949, scale: 1.2 } as const;
const CIRCLE = { x: 360, y: 760 } as const;
const TITLE = 140;
/** The title takes so long. */
const TITLE_TIME = 54 * FRAME;
const GUIDE_STEP = 20013;

/** Shows the heroes of a draw: one card, or ten that turn one after another. */
export class TakeCardActionView extends BaseWin<typeof TakeCardActionSkin> {
  static override skin = TakeCardActionSkin;
  readonly viewName = 'TakeCardActionView';
  /** Where each of ten cards comes to lie. */
  readonly CARD_POSION = [546, 378, 378, 546, 699, 699, 861, 1020, 1020, 861];
  /** So many turns have begun, or were skipped. */
  showCardNum = 0;
  /**
   * Only grows, so a card lifted later lies above those lifted before it, and the title goes one
   * above them all.
   */
  _zindexLen = 10;
  isEnd = false;
  isSkip = false;
  /** Can the player skip now? */
  isTouchSkip = false;
  titleDB: BaseUIEntity | null = null;
  bgDB: BaseUIEntity | null = null;
  private cardList: readonly TakeCardInfo[] = [];
  private isSeen = false;

  /** What an open reveal shows. */
  static getViewParam(name: string): { cardList: TakeCardInfo[]; type: number; maxRare: number } | undefined {
    const { takeCardList: cardList, takeNumType: type } = TavernModel.ins();
    // A reveal that is closed or not visible gives undefined; a draw without a best hero gives a
    // maxRare of 0.
    return liveViewNamed(name)?.visible ? { cardList, type, maxRare: TavernModel.ins().getMaxRareHero()?.Rare ?? 0 } : undefined;
  }

  override initUI(): void {
    super.initUI();
    const { comMovie, btnAgain, btnClose, closeBtn2 } = this.ui;
    comMovie.viewName = this.viewName;
    for (const card of this.cards) card.viewName = this.viewName;
    this.addTouchEvent(this, this.onTouchBtnSkip);
    this.addTouchEvent(btnAgain, this.onTouchAgainBtn);
    for (const button of [btnClose, closeBtn2]) this.addTouchEvent(button, () => this.closeSelf());
    this.refreshOn(this.refreshCost, ...RoleModel.ins().on('EVENT_ATTR_UPDATE'), ...BagModel.ins().on('BAG_INFO_CAHNGE'));
  }

  override open(): void {
    super.open();
    TavernModel.ins().onEv('SHOW_CARD_END', this.showNextCard, this);
    this.clean();
    // The first time it waits until it can be seen.
    if (this.isSeen) this.starPlay();
  }

  override broughtBack(): void {
    // Only the first time starts a run here. Coming back later must not begin the reveal again
    // from the start.
    if (this.isSeen) return;
    this.isSeen = true;
    this.starPlay();
  }

  override close(): void {
    super.close();
    // Cancels the delayed window with the rewards too, which could otherwise still open after this
    // one has gone.
    TimerMgr.ins().removeAll(this);
    GuideCtrl.ins().ignoreFinishIndex(this.viewName, GUIDE_STEP);
  }

  starPlay(): void {
    const model = TavernModel.ins(), isAgain = model.isAgainTakeCard;
    // The mark is good for one run only, so the movie plays again unless the next draw sets it
    // anew.
    model.isAgainTakeCard = false;
    if (isAgain) this.playHeroAnimation();
    else this.ui.comMovie.starPlay(() => this.playHeroAnimation());
  }

  /** The cards come. */
  playHeroAnimation(): void {
    const { middle } = this.ui, { cards, cardList } = this;
    this.bgDB = createDB({ dbName: 'zhenfabeijing', aniName: 'in', loopTime: 1, invisibleClean: false }, CIRCLE.x, CIRCLE.y, middle, 1, 1, 1);
    // The circle plays its entry once and then loops. By the time this runs, clean may already
    // have set bgDB to null, hence the optional call.
    this.bgDB.onLoop((name) => name === 'in' && this.bgDB?.play('loop'));
    if (this.isSingle) return this.bringOne(cards[0]!);
    cardList.slice(0, cards.length).forEach((data, i) => {
      const card = cards[i]!, y = this.CARD_POSION[i]!;
      Object.assign(card, { data, visible: true, scale: 1, x: COLUMNS[i] });
      // Each card sets out two frames after the one before, so the tenth waits 18 frames, or 300
      // ms. It falls from 400 above its place to 30 below and settles back. Only the first card
      // starts the turning when it has landed; the others get their turn through showNextCard.
      Tween.of(card).set({ alpha: 0, y: y - 400 }).wait(2 * i * FRAME).to({ alpha: 1, y: y + 30 }, 8 * FRAME).to({ y }, 10 * FRAME)
        .call(() => i === 0 && this.showCardNum < this.total && this.showCardAnimation(this.showCardNum));
    });
  }

  /** A card's turn is over, or its hero has presented himself. */
  showNextCard(): void {
    // A callback that arrives after the end must not bring a second title.
    if (this.isEnd) return;
    // A single draw ends here whatever the count says, because bringOne turns its card without
    // raising showCardNum.
    if (this.isSingle || this.showCardNum >= this.total) this.actionEnd();
    else if (this.isSkip) this.showSkipUpCard();
    else this.showCardAnimation(this.showCardNum);
  }

  showCardAnimation(index: number): void {
    const card = this.cards[index]!;
    // Skipping becomes possible with the first turn, not while the cards are still on their way.
    this.isTouchSkip = true;
    this._zindexLen++;
    if (card.data.IsShowDesc) card.depth = this._zindexLen;
    // Counted as the turn begins, so the card now turning has the index showCardNum - 1. The skip
    // relies on that.
    this.showCardNum++;
    card.showCardAction();
  }

  actionEnd(): void {
    const { middle, down } = this.ui;
    this.isEnd = true;
    for (const card of this.cards) card.isClick = true;
    this.titleDB = createDB({ dbName: 'zhaohuanjieguo', loopTime: 1, invisibleClean: false }, this.width / 2, TITLE, middle, 1, 1, 2);
    this.titleDB.depth = this._zindexLen + 1;
    // The buttons react only after the title's 900 ms and a fade of 500 ms, so a hasty tap cannot
    // leave the reveal before the result is shown.
    Tween.of(down).wait(TITLE_TIME).call(() => this.titleShown()).to({ alpha: 1 }, 500).call(() => (down.childrenTouchable = true));
  }

  onTouchBtnSkip(): void {
    if (!this.isTouchSkip || this.isSkip) return;
    this.isSkip = true;
    this.skipPlayCardAction();
  }

  /** The ordinary cards lie open at once; those who present themselves still do, one after another. */
  skipPlayCardAction(): void {
    const { cards, cardList, total } = this, queue = TavernModel.ins().showHeroCardAry;
    // The last turn has already begun, and it comes to its end without help.
    if (this.showCardNum >= total) return;
    // With three turns begun the current card is index 2. Before any turn the result would be -1,
    // so it is held at 0.
    const current = Math.max(0, this.showCardNum - 1), isTurning = cards[current]!.isShowActionCard;
    // Leaves the cards that are not open yet, along with one still in the middle of its turn.
    // Index must be the card's place in the list, since it also picks the card.
    const open = cardList.slice(current).filter(({ Index: i }) => !cards[i]!.isShowCard || cards[i]!.isShowActionCard);
    const presents = ({ IsShowDesc }: TakeCardInfo) => IsShowDesc && !isPassedOver();
    // Tells whether a card with a description is still to come besides the one turning now. That
    // decides how the ordinary cards are opened below.
    const someRemain = open.some(({ Index, IsShowDesc }) => IsShowDesc && !(Index === current && isTurning));
    // A hero already on the screen counts as well: his closing calls showNextCard, which goes on
    // with the queue.
    let isPresenting = !!liveViewNamed('HeroCardView');
    for (const info of open) {
      const card = cards[info.Index]!;
      if (info.Index === current && isTurning) {
        card.showCard();
        if (presents(info)) card.present();
        isPresenting ||= presents(info);
      } else if (someRemain ? presents(info) : isPresenting) queue.push(info);
      else {
        // Queued cards are left out here because showCardAnimation counts them at their turn. Take
        // ten cards with legendary ones at 3 and 7 and a skip after two turns: six ordinary ones
        // raise the count to 8, and the two queued ones later bring it to 10. Counting them here
        // as well would end the run too early.
        this.showCardNum++;
        if (someRemain) card.showCard(false);
        else card.showCardAction();
      }
    }
    // The end of the present hero takes up the queue, so starting it here would bring a second one
    // over him.
    if (isPresenting) return;
    if (queue.length) this.showSkipUpCard();
    else if (this.showCardNum >= total && !this.isEnd) this.actionEnd();
  }

  showSkipUpCard(): void {
    // Taken from the front, so the heroes present themselves in the order of their cards.
    const next = TavernModel.ins().showHeroCardAry.shift();
    if (next) this.showCardAnimation(next.Index);
  }

  onTouchAgainBtn(): void {
    const model = TavernModel.ins(), { takeType, takeNumType: count } = model, isTen = count === TavernConst.TEN_TAKE_CARD;
    if (!model.isCanGetHero(count, this)) return;
    const { isCanTake, itemNo } = this.ui.comPropItem.tavernPropInfo;
    // Set before the request, so the next opening knows to leave out the movie. A draw that cannot
    // be paid clears it.
    model.isAgainTakeCard = isCanTake;
    if (!isCanTake) {
      // For other types the player is told which item is short and the window stays open; only the
      // integral type closes it.
      if (takeType !== TakeType.INTEGRAL) return itemNo ? tellShort(itemNo) : undefined;
      Toast.popTip(Lang.INT_CARD_TIPS);
      return this.closeSelf();
    }
    const lotteryId = model.getTakeCardTypeId(takeType);
    if (lotteryId === null) return;
    // Paying with diamonds needs a yes for ten cards and for any advanced draw. Everything else
    // goes to the server at once.
    const asks = itemNo === Money.DIAMONDS && (isTen || takeType === TakeType.ADVANCED);
    if (asks) TavernHelper.showConfirmBuyUseView(takeType, lotteryId, isTen);
    else TavernCtrl.ins().requestTakeCard(lotteryId, count);
  }

  private get cards(): TavernCardItem[] {
    const { comHero0, comHero1, comHero2, comHero3, comHero4, comHero5, comHero6, comHero7, comHero8, comHero9 } = this.ui;
    // The order matters: a position here is the Index of the hero and also the place in COLUMNS
    // and CARD_POSION.
    return [comHero0, comHero1, comHero2, comHero3, comHero4, comHero5, comHero6, comHero7, comHero8, comHero9];
  }

  private get isSingle() {
    return TavernModel.ins().takeNumType === TavernConst.ONCE_TAKE_CARD;
  }

  private get total() {
    // A draw of three heroes ends after three turns, and heroes beyond the tenth have no card and
    // do not count.
    return Math.min(this.cardList.length, this.cards.length);
  }

  /** Nothing is left of the last draw. */
  private clean() {
    const { down, comMovie, btnAgain } = this.ui, model = TavernModel.ins();
    this.isTouchSkip = this.isEnd = this.isSkip = false;
    this.cardList = model.takeCardList;
    this.showCardNum = 0;
    model.showHeroCardAry = [];
    for (const card of this.cards) {
      Object.assign(card, { visible: false, isClick: false, depth: 0 });
      card.removeDB();
    }
    btnAgain.label = this.isSingle ? Lang.TAKE_AGAIN_ONE : Lang.TAKE_AGAIN_TEN;
    this.refreshCost();
    this.titleDB?.release();
    this.bgDB?.release();
    this.titleDB = this.bgDB = null;
    // The fade from the last end may still be running, and it would make the buttons visible and
    // touchable during the new run.
    Tween.stop(down);
    TimerMgr.ins().removeAll(this);
    down.alpha = 0;
    // Only childrenTouchable is given back in actionEnd; the group itself covers the whole screen
    // and stays untouchable.
    down.touchable = down.childrenTouchable = false;
    comMovie.removeAllDB();
  }

  private refreshCost() {
    const { takeType, takeNumType } = TavernModel.ins();
    this.ui.comPropItem.refreshView(takeType, takeNumType, false);
  }

  private bringOne(card: TavernCardItem) {
    Object.assign(card, { data: this.cardList[0], visible: true, x: ALONE.x, scale: ALONE.scale });
    // Turned directly and not through showCardAnimation, so isTouchSkip stays false and a single
    // card cannot be skipped.
    Tween.of(card).set({ alpha: 0, y: ALONE.from }).to({ alpha: 1, y: ALONE.y }, 400, 'backOut').call(() => card.showCardAction());
  }

  private titleShown() {
    const { dismissRewardList: rewards } = TavernModel.ins();
    if (liveViewNamed('GuideView')) GuideModel.ins().show();
    if (!rewards.length) return;
    const tipStr = CommonUtils.getIsCn() ? Lang.AUTO_DISMISS_TIPS : '';
    TimerMgr.ins().setDelayFrame(3, () => Vopen('RewardView', { rewards, tipStr }), this, []);
  }
}
