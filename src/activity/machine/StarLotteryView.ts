/*
 * Shows a page of nine cards that are opened for a coin each, and offers the prize once all are
 * open. Taps only send requests through the controller; the screen is drawn from the model when
 * its events arrive. A changed set of cards runs `showCards`, which brings the rows up to date and
 * ends in `refresh`, while new coins or a taken reward run `refresh` alone. Both return early as
 * long as the model has no view info.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { RewardHelp } from '../../records/RewardHelp';
import { drawTime } from '../../ui/draw/drawSkin';
import { full, onPicture } from '../../ui/kit/look';
import type { StarCard } from '../theme/links/ThemeMachinesData';
import { ThemeActBase } from '../theme/ThemeActBase';
import type { StarLotteryCard } from './StarLotteryCard';

const COIN = 'ninegridscoin';
const GRIDS = 9;

const skin = {
  self: { is: 'Self', ...full },
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/star_cards.jpg' },
  grpTime: drawTime,
  held: { is: 'MoneySlot', right: 20, top: 14 },
  labRule: { is: 'Label', ...onPicture.strong, midX: 0, top: 84, text: '翻开九张星卡，相同的英雄越多，奖励越好' },
  listPrizes: { is: 'List', midX: 0, top: 124, rowClass: 'StarLotteryPrize', row: { gap: 14 } },
  list: { is: 'List', midX: 0, midY: 56, rowClass: 'StarLotteryCard', grid: { columns: 3, gap: 16, gapY: 14 } },
  panel: {
    is: 'Ink', left: 14, right: 14, bottom: 12, height: 120, parts: {
      btnAll: { is: 'BlueButton', midX: 0, midY: 0, width: 260, label: '全部翻开' },
      btnTake: { is: 'GreenButton', midX: 0, midY: 0, width: 260, label: '领取奖励', red: true },
      btnReset: { is: 'GoldButton', midX: 0, midY: 0, width: 260, label: '再来一局' },
    },
  },
} satisfies Parts;

/** Nine closed cards with heroes: a coin opens one, and the largest group of the same hero says what they bring. */
export class StarLotteryView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    super.onAdded();
    const { held, list, btnAll, btnTake, btnReset } = this.ui, { _model, _ctrl, themeId, tab_no } = this;
    held.icon = PathUtil.getVirtualPath(COIN);
    this.addTouchEvent(held.ui.btnAdd, () => Vopen('ItemGetWayView', COIN));
    this.addTouchList<StarCard>(list, ({ item }) => {
      // A card with a HeroNo is open already. This is asked before `canPay`, so that a tap on an
      // open card does not bring up the ways to get coins.
      if (!item.HeroNo && this.canPay(1)) _ctrl.requestStarLotteryOpenCard(themeId, tab_no, item.CardNo);
    });
    this.addTouchEvent(btnAll, () => {
      // Only closed cards have to be paid for: with 4 open, 9 - 4 = 5 coins are enough.
      if (this.canPay(GRIDS - _model.getIsShowCardNum())) _ctrl.requestLotteryOneOpenCard(themeId, tab_no);
    });
    this.addTouchEvent(btnTake, () => _ctrl.requestStarLotteryReward(themeId, tab_no));
    this.addTouchEvent(btnReset, () => _ctrl.requestLotteryResetCard(themeId, tab_no));
    _model.onEv('STARTLOTTERY_GET_REWARD', this.showReward, this);
    this.refreshOn(this.showCards, ..._model.on('STARTLOTTERY_UPDATE_VIEW', 'STARTLOTTERY_RESET_CARD', 'STARTLOTTERY_OPEN_CARD'));
    this.refreshOn(this.refresh, ..._model.on('STARTLOTTERY_UPDATE_COIN', 'STARTLOTTERY_GET_REWARD'));
    // Comes after the listeners are set, so that no event it leads to is missed.
    this.sentViewUiMsg();
  }

  private canPay(count: number): boolean {
    // Without view info he counts as having no coins, so a tap on a card opens the ways to get
    // some.
    const isEnough = (this._model.starLotteryViewInfo?.ninegrids_coin ?? 0) >= count;
    if (!isEnough) Vopen('ItemGetWayView', COIN);
    return isEnough;
  }

  /** Only those that have changed are drawn anew: others may still turn. */
  private showCards() {
    const { list, listPrizes } = this.ui, { starLotteryCardInfoObj, starLotteryViewInfo: info } = this._model, { rows } = list;
    if (!info) return;
    const cards = Object.values(starLotteryCardInfoObj);
    // Rows and cards are matched by position. Another number of cards, as at the first drawing,
    // replaces all rows; otherwise a row is put anew only where its HeroNo differs.
    if (rows.length !== cards.length) rows.replaceAll(cards);
    else cards.forEach((card, i) => (rows.at(i) as StarCard).HeroNo !== card.HeroNo && rows.put(card, i));
    // Each prize is shown by the first item of its reward; one whose reward list is empty gets no
    // row.
    listPrizes.rows.replaceAll((info.prizes ?? []).flatMap(({ count, reward_no }) => {
      const words = StringUtils.format(Lang.STAR_CARDS_ALIKE, count);
      return PropType.getFirstRewardList(reward_no).slice(0, 1).map((item) => ({ item, words }));
    }));
    this.updateTime();
    this.refresh();
  }

  private refresh() {
    const { held, list, btnAll, btnTake, btnReset } = this.ui, { starLotteryViewInfo: info } = this._model;
    if (!info) return;
    const isOpen = this._model.getIsShowCardNum() === GRIDS;
    held.amount = info.ninegrids_coin;
    // The three buttons lie on the same spot of the panel, so their conditions must exclude each
    // other: cards still closed, all open but not taken, all open and taken.
    btnAll.visible = !isOpen;
    btnTake.visible = isOpen && !info.is_taken;
    btnReset.visible = isOpen && info.is_taken;
    list.settle();
    // The dot marks the first closed card: with the first two open, `next` is 2. Without coins, or
    // with no card closed, it is -1, which matches no index and clears all dots.
    const next = info.ninegrids_coin > 0 ? (list.rows.items as StarCard[]).findIndex(({ HeroNo }) => !HeroNo) : -1;
    list.rows.items.forEach((_, i) => {
      const card = list.rowAt(i) as StarLotteryCard | null;
      if (card) card.red = i === next;
    });
  }

  private showReward() {
    const rewards = RewardHelp.allRewardInfo(this._model.starLotteryRewardInfo.rinfo);
    if (rewards.length) Vopen('RewardView', { rewards });
  }
}
