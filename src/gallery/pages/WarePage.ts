/*
 * Fills the lists of two tabs with wares and canon places taken from the tables. The first tab
 * shows the same wares in three kinds of rows and in two views; the second shows skills to choose
 * from and the places that hold them. Its button opens the success window with the first three of
 * those places.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Vopen } from '../../framework/view/ViewMgr';
import { MagicWareInfo } from '../../magic/MagicWareInfo';
import { Page } from './Page';
import { room, sheet } from './sheet';

const list = { is: 'List', row: { gap: 16 } } as const;

const skin = {
  paper: {
    ...sheet, parts: {
      tabs: { is: 'Tabs', items: '法宝|法典' },
      tab0: {
        is: 'Group', ...room, column: { gap: 12, alignX: 'middle' }, parts: {
          plain: { ...list, rowClass: 'MagicWareItem' }, lines: { ...list, rowClass: 'MagicWareItem3' },
          named: { ...list, rowClass: 'RecomMagicWareBattleItem' }, view: { is: 'MagicListView', height: 256 }, view2: { is: 'MagicListView2', height: 240 },
        },
      },
      tab1: {
        is: 'Group', ...room, column: { gap: 30, alignX: 'middle' }, parts: {
          choices: { ...list, rowClass: 'MagicCanonSkillSelItem2' }, places: { ...list, rowClass: 'MagicCanonSuccessItem1' },
          btnWon: { is: 'GoldButton', label: '激活法典' },
        },
      },
    },
  },
} satisfies Parts;

/** Two heroes, and the places of their canons that hold a skill. */
const CANONS = [1, 2];
const HELD = [5, 6];

/** Magic wares and canons as lists show them. */
export class WarePage extends Page<typeof skin> {
  static override skin = skin;

  protected override addEvents(): void {
    super.addEvents();
    const { plain, lines, named, view, view2, choices, places, btnWon } = this.ui;
    const wares = Object.keys(Conf.MagicData).slice(0, 5).map((no, i) => {
      const ware = new MagicWareInfo(Number(no));
      // Four wares get grades 5, 10, 15, 20 and stars 2 to 5; the fifth stays as its constructor
      // left it.
      if (i < 4) ware.setInfo({ MagicNo: ware.Id, Grade: 5 * (i + 1), Star: i + 2 });
      return ware;
    });
    for (const row of [plain, lines, named]) row.rows.replaceAll(wares);
    // Both views share one array, without the fifth ware.
    view.data = view2.data = wares.slice(0, 4);
    const all = CANONS.flatMap((magicNo) => HELD.map((magic_pos) => ({ heroId: 1, magicNo, magic_pos, skill_index: 1 })));
    // Places count from 1 and the array from 0, so place 5 is read from MagicPos[4].
    const skills = all.slice(0, 3).map(({ magicNo, magic_pos }) => Conf.MagicCodeInfo[magicNo]!.MagicPos[magic_pos - 1]!.SkillIndex[0]!);
    // The choices have rare 6, 8 and 10; the first is the current one, the third can't be used,
    // and the null at the end gives a row without data.
    choices.rows.replaceAll([...skills.map((cfg, i) => ({ cfg, rare: 6 + 2 * i, skill_idx: i + 1, currSkillIdx: 1, canUse: i < 2 })), null]);
    places.rows.replaceAll(all);
    this.addTouchEvent(btnWon, () => Vopen('MagicCanonActSuccess', all.slice(0, 3)));
  }
}
