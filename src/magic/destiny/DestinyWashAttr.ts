/*
 * Draws one place of the washing page: the name of its attribute, a bar with the value against the
 * best one, and a box for the lock. The page hands over a finished row, and dataChanged sets each
 * part from it, also for a place that is still closed. A tap on the box changes no data here; it
 * is raised through the list with the number of the place. Effects belong to the row that started
 * them and end when new data comes or the row leaves the stage.
 */
import type { Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { AttrUtil } from '../../records/AttrUtil';
import { full, onPaper, onPicture } from '../../ui/kit/look';
import { DestinyWashView } from './DestinyWashView';

/** What plays over a value that is new. */
export const WashEffect = { NONE: 0, SWEEP: 1, GLOW: 2 } as const;

/** A place of a piece, and what washing has brought there. */
export interface WashRow {
  /**
   * Counts from 1 and is also the star that opens the place: place 4 needs star 4.
   */
  no: number;
  /** Is the place open? */
  isAct: boolean;
  info?: { name: string; value: number } | undefined;
  /** The best value of that attribute, and the grade of this one. */
  max: number;
  /**
   * 0 where the place has no value, or where no grade is found for it.
   */
  color: number;
  isLock: boolean;
  /**
   * One of WashEffect. The page sets it before the rows reach the list, since the effect starts as
   * soon as the data is shown.
   */
  effType: number;
}

/** By grade; 0 has none. */
const COLOURS = ['green', 'green', 'blue', 'purple', 'gold', 'red'] as const;
const WIDTH = 384;
const HEIGHT = 30;
/**
 * The effects are placed by numbers inside grpBar, so its size is kept in constants: the middle is
 * at 192, 15.
 */
const MIDDLE = { x: WIDTH / 2, y: HEIGHT / 2 };

const DestinyWashBarSkin = {
  self: { is: 'Self', percentWidth: 100, height: 66 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labName: { is: 'Label', ...onPaper.strong, size: 22, left: 18, midY: 0 },
  grpBar: {
    is: 'Group', right: 84, midY: 0, width: WIDTH, height: HEIGHT, childrenTouchable: false, parts: {
      bar: { is: 'Bar', ...full, showText: false },
      labDesc: { is: 'Label', ...onPicture.strong, size: 20, midX: 0, midY: -1 },
    },
  },
  check: { is: 'Check', right: 14, midY: 0, width: 52 },
} satisfies Parts;

/** An attribute that washing has brought, or a place that waits for its star. */
export class DestinyWashAttr extends BaseItemRender<WashRow, typeof DestinyWashBarSkin> {
  static override skin: object = DestinyWashBarSkin;
  private sweep: BaseUIEntity | null = null;
  private glow: BaseUIEntity | null = null;

  /** The box shows what the server knows; the page asks it. */
  protected override addEvents(): void {
    this.addTouchEvent(this.ui.check, () => this.list?.raise(DestinyWashView.SEL_CHANGE, this.data.no));
  }

  protected override dataChanged(): void {
    const { labName, labDesc, bar, check } = this.ui;
    const { no, isAct, info, max, color, isLock } = this.data;
    // The test of info also narrows its type, which lets the lines below read name and value
    // without asking again.
    const isOpen = isAct && !!info;
    const value = isOpen ? written(info.name, info.value, max) : StringUtils.format(Lang.DESTINY_WASH_NO_ACTIVE, no);
    const { Text, Border } = Conf.DestinyBaptizeColor[isOpen ? color : 0]!;
    check.touchable = isOpen;
    // A closed place shows a ticked box that can't be touched; an open one shows its lock.
    check.selected = !isOpen || isLock;
    labName.text = isOpen ? AttrUtil.getAttrName(info.name) : '???  ';
    labDesc.runs = TextFlow(`|C=${Text}&ST=2&SC=${Border}&T=${value}|`);
    bar.max = isOpen ? max : 0;
    bar.value = isOpen ? info.value : 0;
    // A grade outside the six colours falls back to green.
    bar.colour = COLOURS[isOpen ? color : 0] ?? 'green';
    this.playEffects();
  }

  protected override leftStage(): void {
    super.leftStage();
    this.stopEffects();
  }

  private playEffects() {
    const { effType } = this.data, { grpBar } = this.ui;
    // New data can come to a row whose effects still run. Without this the fields would be
    // overwritten and the old effects could no longer be released.
    this.stopEffects();
    // The comparison makes the effects add up: 1 gives the sweep alone, 2 gives the sweep and the
    // glow, 0 gives neither.
    if (effType >= WashEffect.SWEEP) this.sweep = playOnce(grpBar, { dbName: 'tmsaoguang', ...MIDDLE });
    if (effType === WashEffect.GLOW) this.glow = createDB('tmgaojibian', MIDDLE.x, MIDDLE.y, grpBar);
  }

  private stopEffects() {
    this.sweep?.release();
    this.glow?.release();
    this.sweep = this.glow = null;
  }
}

/** The value against the best one. */
function written(key: string, value: number, max: number): string {
  // Both sides must have the same unit. For a percentage the best value is kept in hundredths, so
  // a max of 1500 is written as 15%; a plain 190 with a max of 200 becomes 190/200.
  const { attrValue, isPrecent } = AttrUtil.parseAttrData(key, value);
  return `${attrValue}/${isPrecent ? `${max / 100}%` : max}`;
}
