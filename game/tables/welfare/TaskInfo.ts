import type { ById, Id, Int } from '../kinds';

/** Tasks: each has one round or several. */
export interface TaskInfo {
  TaskType: Int;
  /** What it counts; nothing where its type has a rule of its own. */
  Deed?: Deed;
  /** The place among the tasks of its type; their numbers decide where it is the same. */
  Priority?: Int;
  /** The function where it is done. */
  JumpNo?: Id<'ActivateData'>;
  /** The lesson that begins there. */
  GuideId?: Int;
  /** The level of the guardian that it belongs to: it is there only while that is the next one. */
  Guardian?: Int;
  /** Only victories in battles of these types count, all that there have ever been. */
  Fights?: Int[];
  /** The page of the advance tasks that it belongs to, besides the first one. */
  Group?: Int;
  /** The heroes that it counts: of a career, and from a level on. */
  Hero?: { Career: Int; Grade: Int };
  /** The place of a goal of merged servers, and what counts for it since they were merged: a deed, or won battles of a type. */
  Merge?: { Day: Int; Tab: Int; Deed?: Deed; Fight?: Int };
  /** What counts for it while guilds hold their feast. */
  Feast?: Deed;
  TaskLv: ById<TaskRound>;
}

export interface TaskRound {
  Title?: string;
  Desc: string;
  MaxProgress: Int;
  Rewards: Id<'RewardData'>;
  /** What it adds to the chests of its type. */
  Points?: Int;
  /** The level of the campaign that is its goal, counted from the first one. */
  PassNum?: Int;
  /** 1 is a pack to buy, for so many diamonds and from a VIP level on. */
  Type?: Int;
  Price?: Int;
  VipLimit?: Int;
}

/** One that is missing here is told with `did` in the sandbox. */
export type Deed =
  | 'bounty'
  | 'diamonds'
  | 'draw'
  | 'gather'
  | 'grade'
  | 'guildBeast'
  | 'guildTrial'
  | 'hatch'
  | 'hook'
  | 'login'
  | 'pass'
  | 'pay'
  | 'shop'
  | 'speak'
  | 'summon'
  | 'train'
  | 'win'
  | 'wish';
