import type { Battle } from './Battle';
import { BuffComponent } from './buff/BuffComponent';
import { AIComponent } from './component/AIComponent';
import { BodyComponent } from './component/BodyComponent';
import type { ComponentClass } from './component/Component';
import { DBTimerComponent } from './component/DBTimerComponent';
import { IdleAlComponent } from './component/IdleAlComponent';
import { MoveComponent } from './component/MoveComponent';
import { NoSkillAlComponent } from './component/NoSkillAlComponent';
import { StateMachineComponent } from './component/StateMachineComponent';
import { FightType } from './fightTypes';
import { PassiveFxComponent } from './passive/PassiveFxComponent';
import { SkillComponent } from './skill/SkillComponent';

/** What a spirit or magic ware is made of, and a fighter too. Head bars and tips are the screen's. */
const virtualComponents: readonly ComponentClass[] = [SkillComponent, PassiveFxComponent, BuffComponent];

/** Replays: the record drives the fighters. */
export const recordComponents: readonly ComponentClass[] = [
  StateMachineComponent, DBTimerComponent, BodyComponent, ...virtualComponents, MoveComponent,
];
export const normalComponents: readonly ComponentClass[] = [AIComponent, ...recordComponents];
export const idleComponents: readonly ComponentClass[] = [IdleAlComponent, ...recordComponents];
export const dramaComponents: readonly ComponentClass[] = [NoSkillAlComponent, ...recordComponents];

/** The components of fighters in a battle, in the order in which they are made. */
export function componentsOf(battle: Battle, isVirtual: boolean): readonly ComponentClass[] {
  if (isVirtual) return virtualComponents;
  if (battle.isRecordFight) return recordComponents;
  if (battle.fightType === FightType.DRAMA) return dramaComponents;
  return battle.isIdleFight ? idleComponents : normalComponents;
}
