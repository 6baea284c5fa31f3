import type { Art, ById, Id, Int } from '../kinds';

/** A page of the welfare window. */
export interface WelfareData {
  Name: string;
  /** Its picture on the tab. */
  Icon: Art<'icon/funcicons/{}.png', string>;
  /** The pane that shows it. */
  ClassName?: string;
  /** What the pane is made with; a list gives it several values. */
  Param?: unknown;
  Sort: Int;
  /** 0 takes it away. */
  Effective?: Int;
  /** 1 where the page follows its function. The others follow an activity that runs for a time. */
  Special?: Int;
  FunId?: Id<'ActivateData'>;
  LimitType?: Int;
  LimitTheme?: string;
  /** The red points of the server that belong to it. */
  RedTipsNo?: Id<'RedTipsData'>[];
  /** 1 shows it in any case, but for a review abroad. */
  IsForceShow?: Int;
  /** 1 hides it while a package is under review: on iOS, abroad, as a mini game. */
  IsIOSShield?: Int;
  IsShowDNY?: Int;
  IsShowXYX?: Int;
  HelpId?: Id<'RuleData'>;
  /** What lies behind it, in place of the picture of its kind. */
  ActBg?: Art<'ui2/bg/{}.jpg', string>;
  isVCenter?: Int;
  /** A picture that the pane shows, and where. */
  ActImg?: Art<'ui2/welfare/{}', string>;
  Pos?: [Int, Int];
}

/** By kind of the window, then by page. No two pages of any kinds have the same number. */
export type Table = ById<ById<WelfareData>>;
