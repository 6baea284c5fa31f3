import type { ActivateData } from '../../build/types/tables';
import { Lang } from '../framework/config/Lang';
import { call } from '../framework/event/features';
import { CommonUtils } from '../framework/util/CommonUtils';
import { StringUtils } from '../framework/util/StringUtils';
import { RoleAttr } from '../role/RoleAttr';
import { RoleModel } from '../role/RoleModel';
import { GameSceneModel } from '../role/GameSceneModel';

/** What must be reached, by what it is counted in. */
export type Conditions = NonNullable<ActivateData['Valum']>;

/** How far a player must be, counted in one way. */
export interface Condition {
  /** As it is read, with a count. */
  text(value: number, row: Conditions): string;
  now?(row: Conditions): number;
  /** The count to reach, where the table says it in another way. */
  wanted?(target: number, row: Conditions): number;
}

/** "玩家等级达到30级": the text of a condition is called like it. */
const write = (key: string, ...values: (number | string)[]) =>
  StringUtils.format((Lang as Record<string, unknown>)[`PREVIEW_COND_${key}`] as string ?? '', ...values);
const attribute = (key: string, id: number): Condition => ({
  text: (value) => write(key, value),
  now: () => RoleModel.ins().getAttrValue(id),
});

/** The conditions by their names in tables. Features add what they count themselves. */
export const conditionKinds: Record<string, Condition> = {
  CamMaxScore: {
    ...attribute('CamMaxScore', RoleAttr.CamAttackScore),
    text: (value) => write('CamMaxScore', CommonUtils.transNum(value, 2)),
  },
  RoleGrade: attribute('RoleGrade', RoleAttr.Grade),
  Vip: attribute('Vip', RoleAttr.Vip),
  ServerStartTime: {
    text: (value) => write('ServerStartTime', value),
    now: () => GameSceneModel.ins().serverOpenDay,
  },
  FiveServerTime: {
    text: (value) => write('ServerStartTime', value),
    now: () => GameSceneModel.ins().getSvrOpenDay5H(),
  },
  TowerKind: {
    text: (floor, { TowerKind = 0 }) => write('TowerKind', call('TowerHelper.getTowOpenConfByKind', TowerKind)?.KindName ?? '', floor),
    now: ({ TowerKind = 0 }) => call('TowerModel.getInfoByKind', TowerKind) ?? 0,
    wanted: (_, { TowerLv = 0 }) => TowerLv,
  },
};

export const conditionOf = (key: string): Condition => conditionKinds[key] ?? { text: (value) => write(key, value) };
