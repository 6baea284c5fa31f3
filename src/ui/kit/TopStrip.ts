import { type Parts, Widget } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { CommonMoneyBar } from '../money/CommonMoneyBar';
import { fitWords } from './fitWords';
import { full, onInk } from './look';

const skin = {
  self: { is: 'Self', height: 84 },
  // Behind a notch.
  imgAbove: { is: 'Plate', left: 0, right: 0, top: -140, height: 141, colour: 0x452919, touchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/wood-title' },
  labTitle: { is: 'Label', ...onInk.title, midX: 0, midY: -3 },
  imgTitle: { is: 'Picture', midX: 0, midY: -3 },
  btnHelp: { is: 'HelpButton', left: 20, midY: -3, visible: false },
} satisfies Parts;

/** Beside moneys. */
const EDGE = 14;
/** Room that a title needs beside moneys. */
const TITLE = 150;
/** Between the help button and the title. */
const GAP = 8;
/** Around the words of a painted title. */
const AIR = 8;

/** The wooden strip above a window that fills the screen: its part `comTopView`. */
export class TopStrip extends Widget<typeof skin> {
  static override skin: object = skin;
  private moneyBar: CommonMoneyBar | null = null;

  constructor() {
    super();
    this.left = 0;
    this.right = 0;
    this.top = 0;
  }

  get title() {
    return this.ui.labTitle.text;
  }
  set title(value: string) {
    this.ui.labTitle.text = value;
    this.askCommit();
  }

  /** What the player has, on the right; the title makes room. It is there from the first time that it is asked for. */
  get comMoneyBar(): CommonMoneyBar {
    if (this.moneyBar) return this.moneyBar;
    const bar = (this.moneyBar = this.add(new CommonMoneyBar()));
    Object.assign(bar, { right: EDGE, midY: -3 });
    bar.on('resize', this.askCommit, this);
    return bar;
  }

  /** The types of the moneys that it shows. */
  get moneys(): readonly number[] {
    return this.moneyBar?.moneyTypes ?? [];
  }
  set moneys(types: readonly number[]) {
    this.comMoneyBar.initMoneyTypes(types);
  }

  /** The picture of a title in place of its words. */
  setTitScoure(source: string): void {
    this.ui.imgTitle.source = source;
  }

  /** The rules that its help button opens; 0 for none. */
  setHelpId(rule: number): void {
    let at = this.parent;
    while (at && !(at instanceof BaseWin)) at = at.parent;
    at?.setBtnHelp(rule);
    // The title makes room for the button.
    this.askCommit();
  }

  protected override partsReady() {
    this.ui.imgTitle.on('loaded', this.askCommit, this);
  }

  protected override resized() {
    this.askCommit();
  }

  protected override commit() {
    const { labTitle, imgTitle, btnHelp } = this.ui;
    const taken = this.moneyBar?.width ?? 0;
    if (!taken) return fitWords(labTitle, onInk.title.size, 300, 60);
    const most = this.width - 2 * EDGE - TITLE;
    this.moneyBar!.scale = Math.min(1, most / taken);
    const left = btnHelp.visible ? btnHelp.left + btnHelp.width + GAP : 24;
    Object.assign(labTitle, { midX: NaN, left });
    Object.assign(imgTitle, { midX: NaN, left: left - AIR });
    // Some hosts have buttons of their own on the right: the moneys stand in the middle then.
    const end = this.moneyBar!.left > 0 ? this.moneyBar!.left : this.width - Math.min(taken, most) - EDGE;
    const room = end - left - EDGE;
    fitWords(labTitle, onInk.title.size, room, 60);
    imgTitle.scale = imgTitle.width ? Math.min(1, (room + 2 * AIR) / imgTitle.width) : 1;
  }
}
