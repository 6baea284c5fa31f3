import { frames, type Group, List, type Parts, TabBar, type Visual, Widget } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { arriveNow } from './arriveNow';
import { fitWords } from './fitWords';
import { Inset } from './Inset';
import { ListBox } from './ListBox';
import { full, onInk, onPicture } from './look';

const skin = {
  self: { is: 'Self', width: 660, height: 900 },
  imgShadow: { is: 'Picture', left: -14, right: -14, top: -8, bottom: -20, source: 'kit/shadow', alpha: 0.6, touchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/dialog' },
  imgHead: { is: 'Picture', midX: 0, top: -22, width: 420, height: 84, source: 'kit/head' },
  labTitle: { is: 'Label', ...onInk.title, midX: 0, top: -4 },
  imgTitle: { is: 'Picture', midX: 0, top: -10, height: 60 },
  btnClose: { is: 'CloseButton', right: -12, top: -16 },
  imgTipsClose: { is: 'Label', ...onPicture.note, midX: 0, bottom: -52, visible: false },
} satisfies Parts;

/** What a list takes that has nothing to show. */
const NOTE = 360;

/**
 * The frame of a window over others: its part `groupBg`. It holds what the window shows and brings it in. Around a list that
 * lies between a top and a bottom it is no higher than that needs.
 */
export class WinFrame extends Widget<typeof skin> {
  static override skin: object = skin;
  private box: ListBox | null = null;
  private most = 0;
  private last: Group | null = null;
  private room = 0;

  get title() {
    return this.ui.labTitle.text;
  }
  set title(value: string) {
    this.ui.labTitle.text = value;
    fitWords(this.ui.labTitle, onInk.title.size, 320, 50);
  }

  setTitle(text: string): void {
    this.title = text;
  }

  /** From now on it ends so far below that part, however high that becomes. */
  endBelow(part: Group, room: number): void {
    Object.assign(this, { last: part, room });
    part.on('resize', () => frames.beforeDraw(this.fit, this));
  }

  private fit() {
    const { top, height } = this.last!;
    this.height = top + height + this.room;
  }

  protected override partsReady() {
    this.ui.imgTipsClose.text = Lang.CLOSE_EMPTY_TIPS;
  }

  protected override enteredStage() {
    super.enteredStage();
    arriveNow(this);
    this.box = this.findBox();
    if (!this.box) return;
    this.most ||= this.height;
    this.box.view!.on('contentResize', this.hug, this);
    this.hug();
  }

  /** The one list that it holds. Under tabs there are several, and one that ends in empty places fills its room. */
  private findBox(): ListBox | null {
    const parts = Array.from({ length: this.count }, (_, i) => this.at(i)!), boxes = parts.filter((part) => part instanceof ListBox);
    const isStretched = ({ top, bottom }: Visual) => Number.isFinite(top! + bottom!), [box] = boxes;
    const isAlone = boxes.length === 1 && !parts.some((part) => part instanceof TabBar || (part instanceof Inset && isStretched(part)));
    return isAlone && isStretched(box!) && !box!.foot ? box! : null;
  }

  /** While it arrives it follows its list. Then it only grows: what lies under the finger stays there. */
  private hug() {
    const { top, bottom, view } = this.box!, isEmpty = view instanceof List && !view.rows.length;
    const height = Math.min(this.most, top + bottom + (isEmpty ? NOTE : view!.contentHeight));
    this.height = this.alpha < 1 ? height : Math.max(this.height, height);
  }
}
