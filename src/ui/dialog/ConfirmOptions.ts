import type { PropItemInfo } from '../../records/PropItemInfo';

/** What a question dialog asks, and who hears the answer. */
export interface ConfirmOptions {
  /** The name of a skin in place of the usual one. */
  skinName?: string;
  /** Words, or the name of a picture of them. */
  title?: string | undefined;
  /** A styled text, as `txtRedTips`. */
  content?: string | undefined;
  txtRedTips?: string | undefined;
  /** From left to right. */
  btnLabels?: readonly string[];
  /** Hears the number of the button, from 0. Not called when `cbThisObj` is a view that has closed meanwhile. */
  cbFun?: (button: number, ticked: boolean) => void;
  cbThisObj?: object;
  /** Called when the dialog closes, however that comes. */
  closeFun?: () => void;
  /** True hides the close button. */
  isShowCloseBtn?: boolean;
  /** A tap beside the dialog does not close it. */
  noRectClose?: boolean;
  /** False: nor is such a tap heard at all. */
  canTouch?: boolean;
  /** Under this number it is remembered until the next start that the player does not want to be asked again. */
  onceLoginType?: number;
  onceLoginChoosedCKBox?: boolean;
  /** The answer then; 1 where none is given. */
  onceLoginCbDefaultValue?: number;
  /** The buttons that remember the tick. */
  noConfirmIndexs?: readonly number[];
  /** 1: "确 定" must wait so many seconds. 2: after them the first button counts as pressed. */
  cdParams?: { type: number; cdTime: number };
  /** A picture of what the question is about, and words under it. */
  packItem?: { iconSource: string; addDesc: string };
  /** Things that the question is about. */
  awardItems?: readonly PropItemInfo[];
}
