import type { ByName, Int, Window } from '../kinds';

/** The functions of the game: which window each one opens, and when it is there. */
export interface ActivateData {
  ViewName?: Window;
  TabIndex?: Int;
  ViewParams?: unknown[];
  /** 1 opens the window as soon as the function is there. */
  AutoOpen?: Int;
  /** What a player reads who comes too early. */
  Info: string;
  Valum?: Conditions;
}

/** What must be reached, by what it is counted in. */
export interface Conditions {
  RoleGrade?: Int;
  CampChapterId?: Int;
  CampPassId?: Int;
  ServerStartTime?: Int;
  FiveServerTime?: Int;
  Vip?: Int;
  CamMaxScore?: Int;
  TowerKind?: Int;
  TowerLv?: Int;
  OrCondition?: ByName<Conditions>;
}
