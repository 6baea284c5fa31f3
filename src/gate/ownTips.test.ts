/*
 * Checks the tips of functions that wait for the guild, as the guild's level changes.
 */
import { expect, test } from 'vitest';
import type { ActivateData } from '../../build/types/tables';
import { play } from '../../tests/kit/play';
import { RoleAttr } from '../role/RoleAttr';
import { RoleModel } from '../role/RoleModel';
import { ActivateModel } from './ActivateModel';
import { Func } from './Func';
import { ownTips } from './ownTips';

test('what waits for the guild says what the guild lacks', async () => {
  await play({ role: { numbers: { Grade: 40 } } });
  const tip = (id: number) => ownTips[id]!({ Info: '暂未开启' } as ActivateData), tips = [tip(1217)];
  // No guild, one below the wanted level 5, and one above it, which falls back to the row's own
  // text.
  for (const grade of [0, 3, 6]) {
    RoleModel.ins().setAttrValue(RoleAttr.ClubGrade, grade);
    tips.push(tip(Func.LEGION_BOSS));
  }
  // With the guild function closed, the bounty tip gives way to `Info`.
  delete ActivateModel.ins().openFuncMap[Func.GUILD];
  expect([...tips, tip(1208)]).toEqual(['开服第3天12:00开启', '请先加入帮派', '帮派等级达到5级开启', '暂未开启', '暂未开启']);
});
