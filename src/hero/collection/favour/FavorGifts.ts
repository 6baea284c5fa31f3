import { BagModel } from '../../../bag/BagModel';
import { Conf } from '../../../framework/config/Conf';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { FavorHelper } from './FavorHelper';
import { FavorModel } from './FavorModel';

/** Gifts in the bag. */
const GIFT = 111;

/** A gift as the list shows it, also one that the player doesn't have. */
export type Gift = PropItemInfo & {
  Num: number;
  isChoose: boolean;
  param: { HeroInfo: HeroItemInfo; isShowOne: number | undefined };
};

/** What the player can give to a hero, and which gift is next. */
export class FavorGifts {
  list: Gift[] = [];
  chosen: Gift | undefined;
  /** The next list chooses anew: the first gift that there is. */
  startsAnew = true;

  /** Reads the bag. A gift that is used up, or that he takes no more of, gives way to the next one. */
  refresh(hero: HeroItemInfo): void {
    const stacks = new Map(BagModel.ins().getEqArrBySubKind(GIFT).map((stack) => [stack.ItemNo, stack.Id]));
    const chosenNo = this.chosen?.ItemNo;
    this.list = Object.keys(Conf.HeroFeelItem).map(Number).map((no) => Object.assign(
      PropItemInfo.createCfgItem(no, BagModel.ins().getItemNum(no), false)!,
      { Id: stacks.get(no)!, isChoose: false, param: { HeroInfo: hero, isShowOne: Conf.HeroFeelItem[no]!.IsTotal } },
    ) as Gift);
    this.list.sort((a, b) => Number(b.Num > 0) - Number(a.Num > 0) || (a.Rare ?? 0) - (b.Rare ?? 0) || a.ItemNo - b.ItemNo);
    const [first] = this.list;
    const isAnew = this.startsAnew && !!first?.Num;
    if (isAnew) this.startsAnew = false;
    this.choose(isAnew || !first?.Num ? first : (this.list.find(({ ItemNo }) => ItemNo === chosenNo) ?? first));
    if (this.chosen && !this.canGive(this.chosen)) this.moveOn(this.chosen);
  }

  choose(gift: Gift | undefined): void {
    if (this.chosen) this.chosen.isChoose = false;
    this.chosen = gift;
    if (gift) gift.isChoose = true;
  }

  /** Is there one, and does the hero take it? */
  canGive({ ItemNo, Num, param }: Gift): boolean {
    return Num > 0 && FavorModel.ins().roomFor(ItemNo, param.HeroInfo) > 0;
  }

  /** What a hero takes without end is never chosen by itself. */
  private moveOn(from: Gift) {
    const rest = this.list.slice(this.list.indexOf(from) + 1);
    const next = rest.find((gift) => FavorHelper.getLimit(gift.ItemNo, gift.param.HeroInfo.Rare) && this.canGive(gift));
    this.choose(next ?? this.list[0]);
  }
}
