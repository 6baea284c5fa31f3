/*
 * Fills two lists with names and puts an animated figure on a field for each row of the hero and
 * monster tables. The lists share one cell class and one arrangement. The figures are kept in
 * fighters, so that a choice in the lower tabs can make them all play the same action.
 */
import { grid, type Parts } from '../../engine';
import { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { STAND } from '../../framework/anim/stand';
import { Conf } from '../../framework/config/Conf';
import { heroes, monsters } from './newcomers';
import { Page } from './Page';
import { PersonCell } from './PersonCell';
import { room, sheet } from './sheet';

const ENTITY = 1;
const COLUMNS = 6;
/**
 * Keys become the tab labels and values the animation names. Both are read in this order, so the
 * selected index finds its action: the third tab, index 2, plays singleattack.
 */
const actions = { 站立: 'loading', 奔跑: 'run', 普攻: 'singleattack', 绝技: 'bigskill', 受击: 'behit', 倒下: 'dead' };

const skin = {
  paper: {
    ...sheet, parts: {
      tabs: { is: 'Tabs', items: '英雄|怪物|战斗' },
      tab0: { is: 'ListBox', ...room, parts: { heroes: { is: 'List' } } },
      tab1: { is: 'ListBox', ...room, parts: { monsters: { is: 'List' } } },
      tab2: {
        is: 'Group', ...room, parts: {
          acts: { is: 'InkTabs', left: 0, right: 0, bottom: 0, items: Object.keys(actions).join('|') },
          field: { is: 'Group', left: 0, right: 0, top: 60 },
        },
      },
    },
  },
} satisfies Parts;

/** Heroes and monsters side by side: whoever reads a name should find its bearer. */
export class PeoplePage extends Page<typeof skin> {
  static override skin = skin;
  private readonly fighters: BaseUIEntity[] = [];

  protected override addEvents(): void {
    super.addEvents();
    const { acts } = this.ui;
    for (const [list, names] of [[this.ui.heroes, heroes], [this.ui.monsters, monsters]] as const) {
      list.rowClass = PersonCell;
      list.arrange = grid({ columns: 5, gap: 4, gapY: 12, pad: { top: 8, bottom: 8 } });
      list.rows.replaceAll(names);
    }
    // Heroes come first and the index runs on through the monsters, so both share one grid without
    // a gap.
    [...Object.values(Conf.HeroData), ...Object.values(Conf.MonsterData)].forEach((row, i) => this.enter(row!.Modle, i));
    this.addEUIEvent(acts, 'selected', () => this.act(Object.values(actions)[acts.selectedIndex]!));
  }

  private enter(dbName: string, index: number) {
    const fighter = this.ui.field.add(new BaseUIEntity({ dbName, dbType: ENTITY, aniName: STAND }));
    // Six to a row: index 8 falls in column 2 of row 1, at x 272 and y 192.
    Object.assign(fighter, { scale: 0.56, x: 56 + (index % COLUMNS) * 108, y: 70 + Math.floor(index / COLUMNS) * 122 });
    this.fighters.push(fighter);
  }

  private act(name: string) {
    // The second argument is 1 for dead and 0 for the other actions.
    for (const fighter of this.fighters) fighter.play(name, name === 'dead' ? 1 : 0);
  }
}
