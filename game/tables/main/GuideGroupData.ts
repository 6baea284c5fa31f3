import type { Id, Int } from '../kinds';

/** What the guide teaches: steps that belong together. */
export interface GuideGroupData {
  /** By their numbers in `GuideStepData`; those from 99995 on are no steps but jumps. */
  Group: Int[];
  /** 1: it is done when the battle has ended that its last step begins. */
  BattleEnd?: Int;
  /** After so many milliseconds the player may skip it. */
  Passtime?: Int;
  /** It ends where this function is closed, and hints wait for this level of the campaign. */
  Params?: { funcNo?: Id<'ActivateData'>; passId?: Int };
  /** A task of the first days that must be taken up. */
  TaskNo?: Int;
  /** 1: who comes back has had it. */
  RcIgnore?: Int;
  /** 1: for who comes back it waits at its first step. */
  CheckMain?: Int;
  /** What the player has then reached, however he did. */
  Finish?: {
    guardian?: Int;
    taskCount?: Int;
    passId?: Int;
    grade?: Int;
    vip?: Int;
    sourceWare?: Int;
    magicBattleNum?: Int;
    magicNum?: Int;
    towerNum?: Int;
    skyCrackLayer?: Int;
    templeLayer?: Int;
    gameGirdWearCnt?: Int;
    runeSpiritBattleNum?: Int;
  };
  /** What calls for a hint: 7 a lost battle of the campaign, 8 a full rage. */
  Trigger?: Int;
}
