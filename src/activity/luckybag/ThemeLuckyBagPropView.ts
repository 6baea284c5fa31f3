/*
 * Lists the grand prizes that the server offers and sends the player's choice back. Opening picks
 * the bag of the event or the treasure, asks it for the candidates and fills the list when the
 * model reports them; confirm then hands the picked candidate to the same bag.
 */
import { RewardHelp } from '../../records/RewardHelp';
import type { Pick } from '../theme/PickRow';
import { PickWin, pickSkin } from '../theme/PickWin';
import { bagOf, type LuckyBag } from './bags';
import type { BagInfo, Candidate } from './LuckyBagModel';

interface HeartPick extends Pick {
  readonly prize: Candidate;
}

/** The player chooses the grand prize that a lucky bag is played for. */
export class ThemeLuckyBagPropView extends PickWin<HeartPick> {
  static override skin: object = pickSkin('终极大奖');
  private bag!: LuckyBag;

  /** Of the event; else of the treasure. */
  override open(isThemeAct: boolean): void {
    super.open();
    this.bag = bagOf(isThemeAct);
    this.ui.labNote.text = '翻开福袋前，先选出本轮的大奖';
    // Listens before it asks, so that the answer finds its listener.
    this.bag.model.onEv('LUCKYBAG_SELECTITEM_UPDATE', this.refreshHeroListView, this);
    this.bag.askCandidates();
  }

  /** Whether one that was won so often can come again, the server says. */
  protected override mayPick(pick: HeartPick): boolean {
    return super.mayPick({ ...pick, used: 0 });
  }

  protected override confirm({ prize }: HeartPick): void {
    this.bag.choose(prize);
  }

  private refreshHeroListView() {
    const { model } = this.bag, { nbag_no = 0 } = model.getLuckyBagSelectInfo() ?? {}, info = model.getLuckyBagInfo();
    this.showPicks(model.getLuckyBagHeartInfo().flatMap((prize) => {
      const { heart_itemno: no = 0, heart_vitemno, heartcount: count, usecount: used, max_usecount: most, bag_no } = prize;
      // Prizes of a later bag are locked until that bag: with nbag_no 2, a prize of bag 3 gets 3,
      // and one of bag 2 gets 0.
      const lockedUntil = bag_no > nbag_no ? bag_no : 0;
      return RewardHelp.disposeRewardInfo({ tagtype: no ? 'item' : heart_vitemno!, no, count })
        .map((item) => ({ prize, item, used, most, lockedUntil, isChosen: isChosen(prize, info) }));
    }));
  }
}

/**
 * The same item in another bag or number is another prize, so bag, count and id must all match.
 */
const isChosen = (prize: Candidate, info: BagInfo | undefined) =>
  info?.heart_bagno === prize.bag_no && info.heartcount === prize.heartcount &&
  (prize.heart_itemno ? info.heart_itemno === prize.heart_itemno : info.heart_vitemno === prize.heart_vitemno);
