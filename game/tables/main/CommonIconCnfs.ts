import type { Art, Id, Int, Window } from '../kinds';

/** Some functions have no row: code alone knows whether they are there. */
type Func = Id<'ActivateData'> | 1135 | 1307 | 1419;

/** The icons at the sides of the main screen, by their numbers. */
export interface CommonIconCnfs {
  /** The group: 1 on the right, 2 on the left. */
  type: Int;
  /** 1 lets it show at all. */
  isOnline?: Int;
  /** The player's level from which on it stands beside the city. */
  RoleGrade?: Int;
  /** What must be open to the player. */
  FuncId?: Func | Func[];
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
  /** Its red point shows with any of these: points that the server switches, all those of a system, a new function. */
  RedTips?: { redNo?: Id<'RedTipsData'>[]; sysRedNo?: Int[]; newFunNo?: Int[] };
  /** The hour at which its red point comes back each day. */
  DailyRPHour?: Int;
}
