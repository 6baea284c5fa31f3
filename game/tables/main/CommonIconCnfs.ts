import type { Art, Int, Window } from '../kinds';

/** The icons at the sides of the main screen, by their numbers. */
export interface CommonIconCnfs {
  /** The group: 1 on the right, 2 on the left. */
  type: Int;
  /** 1 lets it show at all. */
  isOnline?: Int;
  /** The player's level from which on it stands beside the city. */
  RoleGrade?: Int;
  /** What must be open to the player. */
  FuncId?: Int | Int[];
  /** What a tap opens, and with what. */
  ViewName?: Window;
  ViewParams?: unknown[];
  /** The class that draws it. */
  iconCls?: string;
  /** 1 leaves the decision to a rule of its own. */
  isSpecial?: Int;
  /** Anything but 0 and 1 puts it on the screen of fights. */
  BattleOrder?: Int;
  /** 1 hides it from mini games under review, from players who may not pay, abroad under review, on iOS under review. */
  IsShowXYX?: Int;
  IsHideCtrl?: Int;
  IsShowDNY?: Int;
  IsIOSAudit?: Int;
  IsIOSShield?: Int;
  /** Its picture, and the word below. */
  iconId?: Art<'ui2/uiPanel/{}.png', string>;
  Name?: string;
  /** A skeleton over it with its action, or frames. */
  DBName?: Art<'dragon/ui/{}', string>;
  ActionName?: string;
  MCName?: string;
  /** When its red point shows. */
  RedTips?: { redNo?: Int[]; sysRedNo?: Int[]; newFunNo?: Int[] };
  /** The hour at which its red point comes back each day. */
  DailyRPHour?: Int;
}
