/*
 * Shows the collected cards in rows of three, with the showcase above them. Opening it asks for
 * the collection, whose answer reaches showCards; that fills the list and passes the shown card to
 * the model, where showCase observes it. One button switches between looking and choosing, and the
 * status and the choice live in LuxuryGiftModel, shared with the card items.
 */
import type { cpfleaguechampion_hof } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { full, onPicture } from '../../ui/kit/look';
import { LuxuryGiftCtrl } from './LuxuryGiftCtrl';
import { Collection, LuxuryGiftModel } from './LuxuryGiftModel';
import type { CardRow } from './PfCollectListItem';

type Card = cpfleaguechampion_hof.Card;

const ROW = 3;
const LEAST = 9;

const skin = {
  self: { is: 'Self', ...full },
  grpShow: {
    is: 'Group', midX: 0, top: 20, width: 400, height: 330, parts: {
      cardShow: { is: 'PfCollectShowItem', midX: 0, top: 10, visible: false },
      grpEmpty: {
        is: 'Group', ...full, parts: {
          imgEmpty: { is: 'Picture', midX: 0, top: 10, width: 180, height: 236, source: 'img_zzdt_weishoucang_png' },
          lblEmpty: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 42, text: '还没有展示的收藏' },
        },
      },
    },
  },
  btnChange: { is: 'GoldButton', right: 20, top: 240, width: 190, visible: false },
  paper: {
    is: 'Paper', left: 14, right: 14, top: 366, bottom: 10, parts: {
      lblTips: { is: 'Heading', left: 24, right: 24, top: 18 },
      scroll: {
        is: 'ListBox', left: 18, right: 18, top: 64, bottom: 18, parts: { list: { is: 'List', rowClass: 'PfCollectListItem', column: { gap: 18 } } },
      },
    },
  },
} satisfies Parts;

/** The cards that the player has won over the seasons, and the one that he shows. */
export class PfCollectPanel extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  /**
   * Set by showCards and read by showButton: without a card there is nothing to choose, so the
   * button stays hidden.
   */
  private hasCards = false;

  override onAdded(): void {
    const model = LuxuryGiftModel.ins();
    this.addTouchEvent(this.ui.btnChange, () => this.change());
    this.observe(model.getCollectCB, this.showCards);
    this.observe(model.changeStatus, this.showButton);
    this.observe(model.setCollectShow, this.showCase);
    // Ends a choice that an earlier visit left open, before the collection is asked for.
    model.changeStatus(Collection.SEEN);
    LuxuryGiftCtrl.ins().getCollectData();
  }

  private showCards({ show, cinfo = [] }: Partial<cpfleaguechampion_hof.S2c_collect_ui>) {
    const typeOf = ({ item_no }: Card) => Conf.PlatformLeagueCollect[item_no]?.Type ?? 0;
    // The latest come first, and of equal times the higher Type; a card without a table row counts
    // as 0. toSorted leaves the message's own array as it was.
    const cards = cinfo.toSorted((a, b) => b.time - a.time || typeOf(b) - typeOf(a));
    // No cards give max(9, 0) / 3 = 3 rows of empty places; 10 cards give 3.33, rounded up to 4
    // rows, the last with one card.
    const count = Math.ceil(Math.max(LEAST, cards.length) / ROW);
    this.hasCards = cards.length > 0;
    LuxuryGiftModel.ins().setCollectShow(show);
    this.fillList(this.ui.list, Array.from({ length: count }, (_, i): CardRow => cards.slice(ROW * i, ROW * (i + 1))));
    this.showButton();
  }

  private showCase(card?: Card) {
    const { cardShow, grpEmpty } = this.ui;
    cardShow.visible = !!card;
    grpEmpty.visible = !card;
    cardShow.data = card ?? null;
  }

  private showButton() {
    const { btnChange, lblTips } = this.ui, isChoosing = LuxuryGiftModel.ins().setStatus === Collection.CHOOSING;
    btnChange.visible = this.hasCards;
    btnChange.label = isChoosing ? Lang.CONFIRM : Lang.PLATFORM_COLLECT_BTN;
    lblTips.text = isChoosing ? '请选择要展示的收藏' : '我的收藏';
  }

  private change() {
    const model = LuxuryGiftModel.ins();
    if (model.setStatus === Collection.SEEN) return void model.changeStatus(Collection.CHOOSING);
    // The second press sends the choice that the model holds, and only then goes back to SEEN,
    // which restores label and tip.
    LuxuryGiftCtrl.ins().setShowCollect(model.selItem, model.selSeason);
    model.changeStatus(Collection.SEEN);
  }
}
