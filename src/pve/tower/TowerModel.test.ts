/*
 * Drives TowerModel directly, with no window open, after play() has set up a game. The first test
 * feeds reached floors into refreshTowerList and reads back the slice of floors that comes out.
 * The second sends wins of two towers through refreshBattle and checks that the floors change for
 * the chosen one alone.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { TowerConst, TowerModType } from './TowerConst';
import { TowerHelper } from './TowerHelper';
import { TowerModel } from './TowerModel';

const { BATTLE, END, PASS, TOP, UNLOCK } = TowerConst.TowerStatus;

test('the floors around the next one, at the bottom, at the top and in the hard mode', async () => {
  await play();
  const model = TowerModel.ins(), { upCnt, downCnt, hardUnlockNum: hard } = TowerHelper, top = TowerHelper.getMaxLv(5);
  const shown = (lv: number, modType = 1) => {
    model.setSelectKind(5, modType);
    model.refreshTowerList({ lv });
    const floors = model.towerList.map(({ TowerNum, Status }) => [TowerNum, Status]);
    // Picks the lower end, the first real floor, the one to fight or the conquered top, and the
    // last entry; together they pin both edges of the slice.
    return [floors[0], floors[1], floors.find(([, status]) => status === BATTLE || status === END), floors.at(-1)];
  };
  expect(shown(0)).toEqual([[0, TOP], [1, BATTLE], [1, BATTLE], [1 + upCnt, UNLOCK]]);
  expect(shown(50)).toEqual([[0, TOP], [51 - downCnt, PASS], [51, BATTLE], [51 + upCnt, UNLOCK]]);
  expect(shown(top)).toEqual([[0, TOP], [top - downCnt, PASS], [top, END], [top + 1, TOP]]);
  expect([model.currTowerNum, model.getCenterIndex()]).toEqual([top + 1, 0]);
  // Floor hard + 5 comes next, the fifth of the hard ones, so the slice starts downCnt below 5 but
  // not under 1, counted from hard.
  expect(shown(hard + 4, TowerModType.HARD)[1]).toEqual([hard + Math.max(5 - downCnt, 1), PASS]);
});

test('a win of another tower leaves the floors on the screen as they are', async () => {
  await play();
  const model = TowerModel.ins();
  model.refreshMainTower({ tower: [{ kind: 1, lv: 3, isOpen: 1 }, { kind: 5, lv: 20, isOpen: 1 }] });
  model.setSelectKind(1);
  model.refreshTowerList({ lv: 3 });
  model.refreshBattle({ lv: 21, kind: 5 });
  model.challengeTowerWin(21, ['a']);
  // Kind 5 rises to 21 in the list, yet the chosen kind 1 still has floor 4 next.
  expect([model.currTowerNum, model.towerList[1]!.TowerNum, model.getMainTowList().map(({ lv }) => lv)]).toEqual([4, 1, [3, 21]]);
  expect(model.getInfoByKind(5)).toBe(21);
  model.refreshBattle({ lv: 4, kind: 1, recode: { lv: 4, fId: 'b' } });
  expect([model.currTowerNum, model.getCurrTowerNumInfo(4)!.FId]).toEqual([5, 'b']);
  model.subTowerActivate = true;
  expect([model.subTowerActivate, model.subTowerActivate]).toEqual([true, false]);
});
