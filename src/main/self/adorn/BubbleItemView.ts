/*
 * Draws one bubble in the list of bubbles, with a sample of words, and handles taps on it.
 * dataChanged sets name, button and marks from the row's data and leaves the bubble itself to
 * setBubble, which runs a frame later. A tap goes either to the item that unlocks the bubble or,
 * as an event, to the list.
 */
import type { Parts, Touch, Visual } from '../../../engine';
import { BaseItemDetailsPopView2 } from '../../../bag/use/BaseItemDetailsPopView2';
import { BagModel } from '../../../bag/BagModel';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { delayFrame } from '../../../framework/event/marks';
import { onPaper, rowBack, small } from '../../../ui/kit/look';
import { SoundTabItemRender } from '../../../ui/tab/SoundTabItemRender';
import { BubbleHelper } from '../../../ui/bubble/BubbleHelper';
import { BubbleView, type ChatBubble } from './BubbleView';
import { mayActivate } from './mayActivate';

const skin = {
  self: { is: 'Self', width: 304, height: 196 },
  imgBack: rowBack,
  grpBubble: {
    is: 'Group', midX: 0, top: 24, width: 244, height: 92, parts: {
      imgBubble: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0 },
      labWords: { is: 'Label', ...onPaper.body, midX: 0, midY: 0, text: '云海见！' },
    },
  },
  labName: { is: 'Label', ...onPaper.strong, midX: 0, bottom: 24 },
  btnActive: { is: 'GoldButton', ...small, midX: 0, bottom: 10 },
  imgUse: { is: 'Badge', left: -4, top: -4, height: 30, text: '使用中', colour: 'green' },
} satisfies Parts;

/** A bubble that the player can speak in, or unlock. */
export class BubbleItemView extends SoundTabItemRender<ChatBubble, typeof skin> {
  static override skin: object = skin;
  private pieces: Visual[] = [];

  protected override addEvents(): void {
    this.addTouchEvent(this, this.onTouch);
    // Items gained or spent can change whether the bubble may be unlocked, though the data of the
    // row stays the same.
    this.refreshOn(this.dataChanged, ...BagModel.ins().on('BAG_INFO_CAHNGE'));
  }

  protected override dataChanged(): void {
    const { labName, btnActive, imgUse, imgBack } = this.ui;
    const { Id, Use, HideBg, Active } = this.data;
    const row = Conf.BubbleData[Id]!;
    // Decides between name and button, which share the lower edge and are not shown together. An
    // owned bubble shows its name in full, one that cannot be unlocked yet shows it at 0.6.
    const isReady = !Active && mayActivate(row);
    Object.assign(labName, { text: row.Name, visible: !isReady, alpha: Active ? 1 : 0.6 });
    Object.assign(btnActive, { label: Lang.ACTIVE, visible: isReady, red: isReady });
    imgUse.visible = Use;
    imgBack.visible = !HideBg;
    this.setBubble();
  }

  @delayFrame(1)
  setBubble(): void {
    const { grpBubble, imgBubble, labWords } = this.ui;
    // Pieces of the last drawing go first; rows are drawn again with new data and would otherwise
    // pile them up.
    this.removePieces();
    this.pieces = BubbleHelper.creatBubble(grpBubble, imgBubble, this.data.Id);
    BubbleHelper.setBubbleLblColor(labWords, this.data.Id);
  }

  onTouch({ hit }: Touch): void {
    const { ActivationItem, ActivationItemNum = 1 } = Conf.BubbleData[this.data.Id]!;
    // Outside the button a tap selects, whether or not the bubble is owned; what follows is up to
    // the listener.
    if (!this.ui.btnActive.holds(hit)) this.list?.raise(BubbleView.BUBBLE_SEL, { data: this.data });
    else if (ActivationItem && Conf.ItemData[ActivationItem]) BaseItemDetailsPopView2.useItem(ActivationItem, ActivationItemNum);
  }

  protected override leftStage(): void {
    super.leftStage();
    this.removePieces();
  }

  private removePieces() {
    // splice(0) empties the array while handing out its pieces, so a second call finds nothing to
    // remove.
    for (const piece of this.pieces.splice(0)) piece.removeSelf();
  }
}
