/*
 * Tells for each kind of condition whether the player has reached a given value. The kinds read
 * role attributes or ask a feature by its name, and whatever cannot be read as a number counts as
 * 0. So a condition on a feature that is not there is simply not reached, unless it asks for 0
 * with `>=`.
 */
import { feature } from '../../framework/event/features';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';

type Reached = (value: number) => boolean;

const attr = (id: number) => Number(RoleModel.ins().getAttrValue(id)) || 0;
/** What a feature counts that may still be to come: it counts nothing then. */
const counted = (model: string, member: string): number => {
  const owner = feature<Record<string, unknown>>(model), found = owner?.[member];
  // A method is called on its owner, since it would lose `this` once taken off it.
  return Number(typeof found === 'function' ? found.call(owner) : found) || 0;
};

/** What a lesson can wait for, and whether the player has got so far. */
export const finishKinds: Readonly<Record<string, Reached>> = {
  guardian: (value) => counted('GuardianModel', 'curLv') >= value,
  taskCount: (value) => counted('GuardianModel', 'taskNum') >= value,
  // The current level has to lie beyond the value: 10 is reached at level 11, not at 10.
  passId: (value) => (feature('BattleModel')?.currLevelId ?? 0) > value,
  grade: (value) => attr(RoleAttr.Grade) >= value,
  vip: (value) => attr(RoleAttr.Vip) >= value,
  // The value is not used; any count above 0 will do.
  sourceWare: () => counted('SourceWareModel', 'checkSourceWareAct') > 0,
  magicBattleNum: (value) => counted('MagicModel', 'getDisplayNum') >= value,
  magicNum: (value) => counted('MagicModel', 'getActiveMagicNum') >= value,
  towerNum: (value) => counted('TowerModel', 'currTowerNum') > value,
  skyCrackLayer: (value) => counted('SkyCrackModel', 'getPassLayer') >= value,
  templeLayer: (value) => counted('FateTempleModel', 'getTempleLayer') > value,
  gameGirdWearCnt: (value) => counted('GameGirdModel', 'getWearCnt') >= value,
  runeSpiritBattleNum: (value) => counted('RuneSpiritModel', 'getBattleNum') >= value,
};
