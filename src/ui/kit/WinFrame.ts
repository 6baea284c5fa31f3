import { frames, Group, type Parts, TabBar, Widget } from '../../engine';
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
/** What comes under a new tab may take so long before the frame is lowered to it. */
const PATIENCE = 150;
/** So near it may come to the lower edge of the stage. */
const EDGE = 70;

const partsOf = (group: Group) => Array.from({ length: group.count }, (_, i) => group.at(i)!);
const isStretched = ({ top, bottom, percentHeight }: Group) => Number.isFinite(top + bottom) || percentHeight === 100;

/** What becomes higher with a group: lists, and sunken ground that holds none. */
function growing(group: Group, withHidden: boolean): Group[] {
  return partsOf(group).flatMap((part) => {
    if (!(part instanceof Group && isStretched(part) && (part.visible || withHidden))) return [];
    if (part instanceof ListBox) return part;
    const within = growing(part, withHidden);
    return part instanceof Inset && !within.length ? part : within;
  });
}

/**
 * The frame of a window over others: its part `groupBg`. It holds what the window shows and brings it in. Around one list it is
 * no higher than that needs, under each of its tabs.
 */
export class WinFrame extends Widget<typeof skin> {
  static override skin: object = skin;
  private box: ListBox | null = null;
  private most = 0;
  /** May it become lower, too? */
  private isLoose = false;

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
    const fit = () => void (this.height = part.top + part.height + room);
    part.on('resize', () => frames.beforeDraw(fit));
  }

  protected override partsReady() {
    this.ui.imgTipsClose.text = Lang.CLOSE_EMPTY_TIPS;
  }

  protected override enteredStage() {
    super.enteredStage();
    arriveNow(this);
    if (!isStretched(this)) frames.beforeDraw(this.look, this);
  }

  /** Finds the one list that it follows; beside another one it fills its room. Under tabs only what is shown counts. */
  private look() {
    const tabs = partsOf(this).find((part) => part instanceof TabBar), [list, other] = growing(this, !tabs);
    tabs?.on('selected', this.turned, this);
    this.box = list instanceof ListBox && !other ? list : null;
    // A page may have tabs of its own above the list.
    const own = this.box && partsOf(this.box.parent!).find((part) => part instanceof TabBar);
    if (own !== tabs) own?.on('selected', this.turned, this);
    this.box?.view!.on('contentResize', this.follow, this);
    if (this.box) this.most ||= this.height;
    this.follow();
  }

  /** From now on the tabs stay where they are. */
  private turned() {
    if (this.most) Object.assign(this, { top: this.y, midY: NaN });
    frames.beforeDraw(this.look, this);
    frames.after(PATIENCE, this.loosen, this);
  }

  private loosen() {
    this.isLoose = true;
    this.look();
  }

  /** Follows the list while it arrives, and until there is something. Then it only grows: what lies under the finger stays there. */
  private follow() {
    const { box, most } = this, least = this.alpha < 1 || this.isLoose ? 0 : this.height;
    if (!this.stage || !most || (box && !box.stage)) return;
    this.isLoose = !!box?.isEmpty;
    let height = this.isLoose ? NOTE : !box || box.foot ? most : box.view!.contentHeight;
    for (let part: Group = box ?? this; part !== this; part = part.parent!) height += (part.top || 0) + (part.bottom || 0);
    this.height = Math.max(least, Math.min(most, height));
    const room = this.parent!.height - this.height;
    this.top = Math.min(this.top, Math.max(room / 2, room - EDGE));
  }
}
