/*
 * Sets up a line-up screen with configured heroes and monsters: five fixed enemies on one side, up
 * to five chosen heroes on the other. The lineup array is the state that everything turns on: add1
 * appends to it, tapped takes from it, and chosen does one or the other after a tap in the hero
 * list. Each change ends in refresh, which derives the list rows and the power label from the
 * lineup again. The field gets its owner and its points before figures are put on it.
 */
import { FightType } from '../../battle/sim/fightTypes';
import type { Parts, RowTap } from '../../engine';
import type { FieldOwner } from '../../hero/formation/ArrayField';
import { ArraySystemHelper } from '../../hero/formation/ArraySystemHelper';
import type { FieldEntry } from '../../hero/formation/FieldEntry';
import { lineupScore } from '../../records/lineupScore';
import type { OfferedHero } from '../../hero/formation/OfferedHero';
import { refusalOf } from '../../hero/formation/refusalOf';
import { sortHero } from '../../hero/formation/sortHero';
import { Conf } from '../../framework/config/Conf';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { full, onPicture } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { Page } from './Page';

/**
 * Places are tried in this order, so the lowest free number is filled first. They start at 1,
 * which lets a plain truth test tell a place from none.
 */
const PLACES = [1, 2, 3, 4, 5];
/**
 * Dealt out in turn by index, so the ninth hero gets 4 again.
 */
const ranks = [4, 6, 9, 12, 2, 1, 8, 21];

const skin = {
  imgFar: { is: 'Picture', midX: 0, top: -200, source: 'fight/map/map_001/behind1.png' },
  imgNear: { is: 'Picture', midX: 0, top: 340, source: 'fight/map/map_001/1.png' },
  field: { is: 'ArrayField', midX: 0, midY: 172 },
  labPower: { is: 'Label', ...onPicture.heading, midX: 0, top: 250 },
  own: { is: 'Group', left: 16, top: 24, row: { gap: 10 }, parts: {
    halo: { is: 'ArrayHaloButton' }, assist: { is: 'ArrayAssistItemCon' }, spirits: { is: 'ArraySpirtItemCon' },
  } },
  other: { is: 'Group', right: 16, top: 24, row: { gap: 10 }, parts: {
    otherSpirits: { is: 'ArraySpirtItemCon' }, otherAssist: { is: 'ArrayAssistItemCon' }, otherHalo: { is: 'ArrayHaloButton' },
  } },
  magics: { is: 'ArrayMagicItemCon', left: 16, top: 144 },
  otherMagics: { is: 'ArrayMagicItemCon', right: 16, top: 144 },
  down: { is: 'Ink', left: 0, right: 0, bottom: 136, height: 360, touchable: true, parts: {
    scroll: { is: 'ListBox', ...full, parts: {
      list: { is: 'List', rowClass: 'ArrayHeroItem', grid: { columns: 6, gap: 14, gapY: 14, pad: { left: 32, top: 18, bottom: 18 } } },
    } },
  } },
} satisfies Parts;

/**
 * Index i yields steady sample values: for i = 7 the Id is 8, the Grade 1 + 259 % 240 = 20 and the
 * Score 1000 + 5117 % 5000 = 1117. Indexes 6 to 10 are the special cases: a trial hero, two kinds
 * of mercenary, a dead one with hp 0, and one with 60 of 100 hp. The others have no hp set.
 */
const hero = (HeroNo: number, i: number): OfferedHero => Object.assign(new HeroItemInfo(HeroNo), {
  Id: i + 1, Rare: ranks[i % ranks.length]!, Grade: 1 + ((i * 37) % 240), Score: 1000 + ((i * 731) % 5000), FashionNo: 0,
  isTrial: i === 6, isMercenary: i === 7 ? 1 : i === 8 ? 2 : 0, trialBattleCnt: 0, hp: i === 9 ? 0 : i === 10 ? 60 : undefined,
  isDead: i === 9, rage: 400, attr: { MaxHp: 100 },
});

/** The field of line-up screens with all that lies around it. */
export class ArrayPage extends Page<typeof skin> implements FieldOwner {
  static override skin = skin;
  override readonly isWide = true;
  private lineup: FieldEntry[] = [];
  /**
   * Built once for the page; lineup entries and list rows are both drawn from these records, tied
   * together by Id.
   */
  private readonly heroes = Object.keys(Conf.HeroData).map((no, i) => hero(Number(no), i));

  protected override addEvents(): void {
    const { field, list } = this.ui;
    field.owner = this;
    field.setPoints(Conf.arraySystemCnf.ARRAY_A_POS);
    // Yields places 1 to 5, grades 30 to 34 and rares 2, 4, 6, 8 and 10.
    Object.keys(Conf.MonsterData).slice(0, 5).forEach((no, i) => field.createEnemy({ no: Number(no), pos: i + 1, grade: 30 + i, rare: 2 + 2 * i }));
    // Goes straight to add1, past the refusal check of chosen, and leaves place 5 free. The single
    // refresh below then serves all four.
    for (const one of this.heroes.slice(0, 4)) this.add1(one);
    this.addTouchList(list, ({ item }: RowTap<OfferedHero>) => this.chosen(item));
    this.showSlots();
    this.refresh();
  }

  /**
   * Hands out the current array itself. Adding changes it in place but tapped replaces it, so a
   * reference kept by the caller can go stale.
   */
  fighters(): readonly FieldEntry[] {
    return this.lineup;
  }

  /**
   * Compares by identity, so entry must be the very object held in lineup. The lineup is shortened
   * first, so fighters() already leaves the entry out while the field takes it off.
   */
  tapped(entry: FieldEntry): void {
    this.lineup = this.lineup.filter((one) => one !== entry);
    this.ui.field.takeOff(entry);
    this.refresh();
  }

  private chosen(item: OfferedHero) {
    // Looked up by Id, so the match does not depend on the list handing back the same hero
    // objects.
    const why = refusalOf(item, FightType.CAMPAIGN), entry = this.lineup.find(({ id }) => id === item.Id);
    if (why) return Toast.popTip(why);
    if (entry) return this.tapped(entry);
    // With all five places taken this is undefined: nothing lands, and the refresh changes no
    // membership.
    const pos = this.add1(item);
    if (pos) this.ui.field.land(pos);
    this.refresh();
  }

  private add1(bagHero: OfferedHero) {
    // With places 1, 2 and 4 taken this finds 3, so a gap is closed before a higher place is used.
    const { field } = this.ui, pos = PLACES.find((place) => !this.lineup.some((one) => one.pos === place));
    if (pos) this.lineup.push({ pos, id: bagHero.Id, no: bagHero.HeroNo, bagHero, entity: field.createHero(pos, bagHero) });
    return pos;
  }

  private refresh() {
    const { field, list, labPower } = this.ui, all = Object.fromEntries(this.heroes.map((one) => [one.Id, one]));
    // Starts from the full hero list each time, so a hero taken off shows up as free again without
    // any undoing.
    list.rows.replaceAll(ArraySystemHelper.parseHeroList(FightType.CAMPAIGN, this.heroes, this.lineup, all).sort(sortHero));
    labPower.text = `战力 ${lineupScore(this.lineup.map(({ bagHero }) => bagHero))}`;
    field.sortEntitys();
  }

  /**
   * Fills the side slots with one sample of each state, such as filled, empty, locked and secret.
   * Both sides share the same arrays, so changing an entry would show on both.
   */
  private showSlots() {
    const { ui } = this, spirits = [{ itemNo: 110001 }, {}, { isTreeLock: true }, { isSecret: true }];
    const magic = { cfg: { ItemNo: 180001 } }, boxes = [{ pos: 1, isAct: true, magic }, { pos: 2, isAct: true }, { pos: 3 }];
    ui.spirits.data = { data: spirits };
    ui.magics.data = { data: boxes };
    ui.otherSpirits.data = { data: spirits, isRight: true };
    ui.otherMagics.data = { data: boxes, isRight: true };
    ui.otherAssist.isRight = true;
    // The left slot shows the empty case and the right one the fourth hero. The fight type is set
    // ahead of the data, so it is in place when the hero arrives.
    for (const [slot, who] of [[ui.assist, null], [ui.otherAssist, this.heroes[3]!]] as const) {
      slot.setFightType(FightType.CAMPAIGN);
      slot.data = who;
    }
  }
}
