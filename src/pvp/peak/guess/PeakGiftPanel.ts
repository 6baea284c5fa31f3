/*
 * Lets the player pick one of the two in a match and lists the gifts he can send to that one.
 * `show` brings the match, a tap on a name sets `receiver`, and a row announces its gift through
 * the model, whereupon `doGive` adds receiver and match and sends it. The rows are rebuilt
 * whenever the server's list of purchases arrives, and that list is asked for again after a
 * purchase, a gift, a payment or a change in the bag.
 */
import type { cpfleaguechampion, platform_war } from '../../../../build/types/messages';
import { BagModel } from '../../../bag/BagModel';
import type { Label, Parts } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { RoleHelper } from '../../../role/RoleHelper';
import { RoleModel } from '../../../role/RoleModel';
import { fitWords } from '../../../ui/kit/fitWords';
import { full, onInk } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { PeakHelper } from '../PeakHelper';
import { PeakPart } from '../PeakPart';
import type { PeakGift } from './PeakGiftItem';

type Match = cpfleaguechampion.PeakGuessMatch;

/**
 * Counted from 1, so that 0 is free for nobody and a place in a list of both players plus 1 is the
 * side.
 */
const LEFT = 1;
const RIGHT = 2;
const WIDTH = 688;
const NAME = { size: 24, width: 250, height: 34 } as const;
const mark = { is: 'Picture', left: 10, midY: 0, width: 40, height: 40, source: 'peak33_png' } as const;
const name = { is: 'Label', ...onInk.strong, colour: onInk.body.colour, left: 60, midY: 0 } as const;
const choice = { is: 'Group', top: 12, width: 324, height: 56, touchable: true } as const;
const ground = { is: 'Picture', ...full, source: 'kit/row-ink' } as const;

const skin = {
  self: { is: 'Self', width: WIDTH, height: 312 },
  imgBack: { is: 'Picture', ...full, source: 'kit/ink' },
  gpChoose1: { ...choice, left: 14, parts: { back1: ground, imgChoose1: mark, lblChoose1: name } },
  gpChoose2: { ...choice, right: 14, parts: { back2: ground, imgChoose2: mark, lblChoose2: name } },
  strip: {
    is: 'Scroller', left: 14, right: 14, top: 78, height: 222, scrollsY: false, parts: {
      list: { is: 'List', rowClass: 'PeakGiftItem', row: { gap: 10 } },
    },
  },
} satisfies Parts;

/** The gifts that there are, and who of the two gets them. */
export class PeakGiftPanel extends PeakPart<typeof skin> {
  static override skin: object = skin;
  private match: Match | undefined;
  /** Who gets them. */
  private receiver = 0;
  /**
   * The animation that asks for a receiver, present only after a gift was tried without one.
   */
  private reminder: BaseUIEntity | null = null;

  show(match: Match | undefined): void {
    const { lblChoose1, lblChoose2 } = this.ui, { left, right } = match?.versus ?? {};
    // Set before the choice is renewed, because `chooseRole` reads the players from it. If the
    // receiver now stands right, `indexOf` gives 1 and the side is 2; if he is gone, -1 + 1 = 0
    // clears the choice.
    this.match = match;
    this.showName(lblChoose1, left);
    this.showName(lblChoose2, right);
    // Another match has other players, and who stays may stand on the other side.
    if (this.receiver) this.chooseRole([left?.uid, right?.uid].indexOf(this.receiver) + 1);
  }

  /** Gifts that are bought or given change what there is. */
  askGifts(): void {
    this.forgetReminder();
    // A hidden panel asks for nothing, so whoever shows it has to call this again.
    if (this.visible) this.ctrl.sendGift();
  }

  protected override addEvents(): void {
    const { model, ui: { gpChoose1, gpChoose2 } } = this;
    this.match = undefined;
    // Works without a match, since 0 passes both checks in `chooseRole`, and resets `receiver` and
    // both marks.
    this.chooseRole(0);
    this.addTouchEvent(gpChoose1, () => this.chooseRole(LEFT));
    this.addTouchEvent(gpChoose2, () => this.chooseRole(RIGHT));
    this.observe(model.doGive, ({ id, use }) => this.doGive(id, use));
    this.observe(model.postGift, (bought) => this.refGift(bought));
    this.refreshOn(
      this.askGifts, model.postBuyGift, model.postGiveGift, ...RoleModel.ins().on('CHONGZHI'), ...BagModel.ins().on('BAG_INFO_CAHNGE'),
    );
  }

  protected override leftStage(): void {
    super.leftStage();
    this.forgetReminder();
  }

  private showName(label: Label, player: cpfleaguechampion.MatchPlayer | undefined) {
    label.text = player ? RoleHelper.serAndName(player.srvname, player.name) : Lang.ROUND_EMPTY;
    fitWords(label, NAME.size, NAME.width, NAME.height);
  }

  private refGift(bought: readonly platform_war.BuyInfo[] = []) {
    const gifts = Object.entries(Conf.LeagueChampionGiftBuy).map(([no, { Sort: sort }]): PeakGift => {
      const id = Number(no), most = PeakHelper.giftLimit(id), count = bought.find((one) => one.id === id)?.buy_cnt ?? 0;
      // With a limit of 5, four bought leave it on sale and five sell it out. A limit of 0 is sold
      // out from the start, and a negative one never is.
      return { id, sort, limit: most >= 0 && count >= most };
    });
    this.ui.list.rows.replaceAll(gifts.toSorted((a, b) => a.sort - b.sort));
  }

  /** 0 chooses nobody. */
  private chooseRole(side: number) {
    // For side 0 `player` is the right one, so the lines below must look at `side` before they use
    // it.
    const { match, ui: { imgChoose1, imgChoose2 } } = this, player = side === LEFT ? match?.versus?.left : match?.versus?.right;
    if (side && !match) return;
    // An empty place cannot be chosen; the player is told, and the earlier choice stays.
    if (side && !player) return Toast.popTip(Lang.PLATFORM_PEAK30);
    this.receiver = side ? player!.uid : 0;
    imgChoose1.source = side === LEFT ? 'peak34_png' : 'peak33_png';
    imgChoose2.source = side === RIGHT ? 'peak35_png' : 'peak33_png';
    this.forgetReminder();
  }

  private doGive(id: number, count: number) {
    const { receiver, match } = this, gift = Conf.LeagueChampionGiftBuy[id];
    if (!receiver) {
      // Repeated tries keep the one animation instead of piling up more.
      this.reminder ??= createDB('songlitixing', WIDTH / 2, 40, this);
      return Toast.popTip(Lang.PLATFORM_PEAK28);
    }
    if (!count) return Toast.popTip(Lang.PLATFORM_PEAK29);
    // An unknown gift or a match without an id ends here without a message.
    if (gift && match?.id) this.ctrl.sendGiveGift(receiver, gift.GiftNo, count, match.id);
  }

  private forgetReminder() {
    this.reminder?.release();
    // Cleared so that the next try without a receiver creates a new one.
    this.reminder = null;
  }
}
