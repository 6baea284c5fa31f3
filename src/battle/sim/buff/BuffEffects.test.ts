import { beforeEach, expect, test } from 'vitest';
import { type BattlePort, silent } from '../BattlePort';
import { field, fillTables, pass } from '../field';
import { eActType } from '../record/eActType';

const glow = { Type: 1, Fx: '0', EndPoint: '0', ShowConf: 'glow900', IsRepeat: 1 };

beforeEach(() => {
  fillTables({
    BuffData: {
      900: { ...glow, IsAdd: 1, EffNum: 1, MaxNum: 2 },
      901: glow,
      902: glow,
      903: { ...glow, IsAdd: 1, Overlay: 1 },
      904: { ...glow, IsRepeat: 0, IsAdd: 1 },
      905: { ...glow, ShowConf: 'debuff_shihua', IsRepeat: 0 },
      906: { ...glow, FashionNo: 1 },
      907: { ...glow, Fx: '4,1000,10,2' },
    },
    SkillShow: { glow900: { hurt: [{ res: 'glow' }] }, glow900_s7: { hurt: [{ res: 'glow' }] } },
  });
});

/** Adds buffs, takes away those with a minus sign, and says what the screen was told. Plays count from 1. */
function show(...ids: number[]) {
  const told: string[] = [], plays: number[] = [];
  const nameOf = (play: number) => (plays.includes(play) ? plays : [...plays, play]).indexOf(play) + 1;
  const port: BattlePort = {
    ...silent,
    playBuffEffet: (play, _, _id, name) => told.push(`play ${plays.push(play)} ${name}`),
    onRemoveEffect: (play) => told.push(`end ${nameOf(play)}`),
    playEffectNum: (play, count) => told.push(`count ${count}`),
    setEffectVisible: (play, isVisible) => told.push(`${isVisible ? 'show' : 'hide'} ${nameOf(play)}`),
    setGray: (_, on) => told.push(on ? 'grey' : 'colour'),
  };
  const battle = field({ port, a: [{ ackMode: [] }], b: [{ ackMode: [], fashionNo: 7 }] });
  const [owner, giver] = [1, 2].map((id) => battle.entityMgr.getEntityByObjID(id)!);
  for (const id of ids) {
    if (id > 0) owner!.buff.addBuff(giver!, id);
    else owner!.buff.removeBuffByID(-id, 1);
  }
  return { told, battle, owner: owner!, giver: giver! };
}

test.each([
  ['counts its stacks', [900, 900, 900, -900, -900],
    ['play 1 glow900', 'count 1', 'count 2', 'count 2', 'count 2', 'count 1', 'end 1']],
  ['is shared until the last has left', [901, 902, 901, -901, -902], ['play 1 glow900', 'end 1']],
  ['is one for each that overlays', [903, 903, -903, -903], ['play 1 glow900', 'play 2 glow900', 'end 1', 'end 2']],
  ['plays once each time', [904, 904, -904, -904], ['play 1 glow900', 'play 2 glow900']],
  ['is a grey body, refreshed or not', [905, 905, -905], ['grey', 'colour']],
  ['goes by the fashion of the giver', [906, -906], ['play 1 glow900_s7', 'end 1']],
])('an effect %s', (_, ids, expected) => {
  expect(show(...ids).told).toEqual(expected);
});

test('an effect hides while its owner is beyond the line; records tell all of it', () => {
  const { told, battle, owner, giver } = show();
  owner._x = 400;
  owner.buff.addBuff(giver, 907, false, [360]);
  pass(battle, 20);
  owner._x = 300;
  pass(battle, 100);
  owner.buff.removeBuffByID(907);
  pass(battle, 20);
  expect(told).toEqual(['play 1 glow900', 'hide 1', 'show 1', 'end 1']);
  const acts = battle.record.createReport(true)!.cmd.flatMap(({ a }) => a);
  const ofEffects: readonly number[] = [eActType.EFF_BUFF, eActType.BUFFEff];
  expect(acts.filter(([code]) => ofEffects.includes(code))).toEqual([
    [eActType.EFF_BUFF, 'a10', 907, 'glow900', null, null, null, 0, null],
    [eActType.BUFFEff, 'a10', 907, false],
    [eActType.BUFFEff, 'a10', 907, true],
    [eActType.EFF_BUFF, 'a10', 907, 'glow900', null, true, null, null, null],
  ]);
});
