/*
 * Gathers the hero heads and cards in their different states, to be seen side by side. The first
 * tab holds single views, each made, added to a group and then given its data; the second holds a
 * list of 40 cards, the third a long list for fast scrolling. Nearly all the data comes from the
 * function hero, which derives a steady record from an index.
 */
import { grid, type Parts, Tween } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { AvatarItemBigView } from '../../ui/head/AvatarItemBigView';
import { AvatarItemCircleView } from '../../ui/head/AvatarItemCircleView';
import { AvatarItemView } from '../../ui/head/AvatarItemView';
import { AvatarItemView1 } from '../../hero/list/AvatarItemView1';
import { BaseClickItemView } from '../../ui/head/BaseClickItemView';
import { BaseHeadCom } from '../../ui/head/BaseHeadCom';
import { CmnArrayHero } from '../../ui/head/CmnArrayHero';
import { MonsterHeadWithRageItem } from '../../ui/head/MonsterHeadWithRageItem';
import { small } from '../../ui/kit/look';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { Page } from './Page';
import { room, sheet } from './sheet';

const COUNT = 300;

const skin = {
  paper: {
    ...sheet, parts: {
      tabs: { is: 'Tabs', items: '头像|卡片|快滚' },
      tab0: {
        is: 'Group', ...room, parts: {
          heads: { is: 'Group', left: 0, right: 0, top: 10, grid: { columns: 6, gap: 12, gapY: 14 } },
          wounded: { is: 'Group', left: 108, top: 340, row: { gap: 12 } },
          bigs: { is: 'Group', left: 0, right: 0, top: 466, grid: { columns: 5, gap: 10, gapY: 12 } },
          rounds: { is: 'Group', left: 0, right: 0, top: 620, grid: { columns: 6, gap: 12, gapY: 14 } },
          places: { is: 'Group', left: 0, right: 0, top: 740, grid: { columns: 6, gap: 12, gapY: 14 } },
        },
      },
      tab1: { is: 'ListBox', ...room, parts: { cards: { is: 'List' } } },
      tab2: {
        is: 'Group', ...room, parts: {
          box: { is: 'ListBox', left: 0, right: 0, top: 0, bottom: 84, parts: { fast: { is: 'List' } } },
          btnEnd: { is: 'BlueButton', ...small, midX: 0, bottom: 4, label: '到底' },
        },
      },
    },
  },
} satisfies Parts;

const numbers = () => Object.keys(Conf.HeroData).map(Number);
/**
 * One head is shown for each of these, and hero goes through them in turn.
 */
const ranks = [1, 2, 4, 6, 8, 9, 11, 12, 14, 15, 20, 21];

/**
 * The index goes round both the heroes and the ranks: 13 gives Id 14, the second rank, 2, and
 * Grade 1 + 481 % 240 = 2. What stands in more is applied last and wins over these values.
 */
function hero(i: number, more: Partial<HeroItemInfo> = {}): HeroItemInfo {
  const all = numbers();
  return Object.assign(new HeroItemInfo(all[i % all.length]), { Id: i + 1, Rare: ranks[i % ranks.length], Grade: 1 + ((i * 37) % 240) }, more);
}

/** Heads and cards of heroes, alone and by the hundred. */
export class HeroPage extends Page<typeof skin> {
  static override skin = skin;

  protected override addEvents(): void {
    super.addEvents();
    const { heads, wounded, bigs, rounds, places, cards, fast, btnEnd } = this.ui;
    ranks.forEach((_, i) => (heads.add(new AvatarItemView()).data = hero(i)));
    // After the twelve ranks come the special heads: one set to null, four by rare alone, one with
    // an assistType, and one fed from a plain object whose HeroNo is 0.
    heads.add(new AvatarItemView()).setNull();
    for (const rare of [1, 4, 6, 9]) heads.add(new AvatarItemView()).setUnlimitedCamp(rare);
    heads.add(new AvatarItemView()).data = hero(3, { assistType: 1 });
    heads.add(new AvatarItemView()).data = { itemNo: 10007, CampImg: 2, Rare: 6, HeroNo: 0 };
    // The same hero three times, full, hurt and at zero; the rage follows the hp with 500, 225 and
    // 0.
    for (const heroHp of [100, 45, 0]) {
      wounded.add(new MonsterHeadWithRageItem()).data = Object.assign(hero(5), { heroMaxHp: 100, heroHp, heroRage: 5 * heroHp });
    }
    // The constructor gets true for the last of the five alone, and the second one carries an
    // assistType. The heroes are those of index 0, 3, 6, 9 and 12.
    for (let i = 0; i < 5; i++) bigs.add(new AvatarItemBigView(i > 3)).data = hero(i * 3, { assistType: i === 1 ? 1 : 0 });
    for (let i = 0; i < 6; i++) rounds.add(new AvatarItemCircleView()).data = hero(i * 2 + 1);
    // One ordinary entry, one not alive, one hidden and one null, so that each way of drawing a
    // place is seen.
    const others = [{ heroNo: 1002, rare: 9, grade: 80 }, { heroNo: 1003, rare: 12, grade: 60, isAlive: false }, { heroNo: 1004, isHide: true }, null];
    for (const other of others) places.add(new CmnArrayHero()).data = other;
    places.add(new BaseClickItemView()).data = PropItemInfo.createCfgItem(10003, 5)!;
    places.add(new BaseHeadCom()).refreshHead(1006);
    // Row class and arrangement are set before the rows, so that the rows are laid out with them
    // from the start.
    cards.rowClass = AvatarItemView1;
    cards.arrange = grid({ columns: 4, gap: 11, gapY: 12, pad: { top: 6, bottom: 10 } });
    // Every fifth card, from the first on, has BackupGrade 10; the others have 0.
    cards.rows.replaceAll(Array.from({ length: 40 }, (_, i) => hero(i, { BackupGrade: i % 5 ? 0 : 10 })));
    fast.rowClass = AvatarItemView;
    fast.arrange = grid({ columns: 6, gap: 10, gapY: 10, pad: { top: 6, bottom: 10 } });
    fast.rows.replaceAll(Array.from({ length: COUNT }, (_, i) => hero(i)));
    this.addTouchEvent(btnEnd, () => this.scrollToOther());
  }

  /**
   * Goes to the end, or back to the start when already there. The end is the content height less
   * the visible height: 5000 in a box of 800 gives 4200. Content that fits gives zero or less, so
   * the target is 0.
   */
  private scrollToOther() {
    const { box, fast } = this.ui;
    const end = fast.contentHeight - box.height;
    Tween.of(fast).to({ scrollY: fast.scrollY < end ? end : 0 }, 2000, 'sineInOut');
  }
}
