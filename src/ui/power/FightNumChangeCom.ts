import { frames, type Parts, Tween } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseView } from '../../framework/view/BaseView';
import { layers } from '../../framework/view/layers';
import { viewCode } from '../../framework/view/ViewCode';
import { Vmgr } from '../../framework/view/ViewMgr';
import { full, onPicture } from '../kit/look';

const skin = {
  self: { is: 'Self', width: 460, height: 92, anchorX: 230, anchorY: 46 },
  imgBack: { is: 'Picture', ...full, source: 'kit/notice' },
  grpWords: {
    is: 'Group', midX: 0, midY: 0, row: { gap: 12, alignY: 'middle' }, parts: {
      label: { is: 'Label', ...onPicture.heading, colour: 0xffe492, text: '战力' },
      rollNum: { is: 'RollNumber' },
      imgUp: { is: 'Picture', source: 'kit/gain', width: 26, height: 30 },
      labGain: { is: 'Label', ...onPicture.good, size: 28 },
    },
  },
} satisfies Parts;

/** Where the ribbon of a title begins, and how far that of a frame stands out. */
const RIBBON = 60;
const FRAME_TITLE = 26;
const ARRIVE = 160;
const STAY = 1300;
const LEAVE = 260;

/** Tells over all windows how far the fighting power has changed. Changes that follow each other run on in one. */
export class FightNumChangeCom extends BaseView<typeof skin> {
  static override skin: object = skin;
  private static shown: FightNumChangeCom | null = null;
  private from = 0;

  /** `y` is how far below the top of the screen it stands. */
  static isShowNumChange(old = 0, power = 0, y = 0): void {
    // A change can come before the widgets that its skin names.
    if (old === power || !viewCode.find('RollNumber')) return;
    const view = (this.shown ??= new FightNumChangeCom());
    view.show(old, power, y);
  }

  protected show(old: number, power: number, y: number) {
    const { rollNum, labGain, imgUp } = this.ui;
    const isNew = !this.stage;
    if (isNew) {
      this.from = rollNum.value = old;
      layers.UI_GUIDE.add(this);
      Vmgr.on('open', this.giveWay, this);
      Object.assign(this, { midX: 0, top: y, alpha: 0, scale: 0.6, touchable: false, childrenTouchable: false });
    }
    const gain = power - this.from;
    imgUp.visible = imgUp.inLayout = gain > 0;
    labGain.text = gain ? `${gain > 0 ? '+' : '-'}${CommonUtils.transFightNum(Math.abs(gain))}` : '';
    Object.assign(labGain, gain > 0 ? onPicture.good : onPicture.bad, { size: 28 });
    rollNum.rollTo(power);
    Tween.stop(this);
    Tween.of(this).to({ alpha: 1, scale: 1 }, isNew ? ARRIVE : 0, 'backOut').wait(STAY).to({ alpha: 0 }, LEAVE).call(() => this.removeSelf());
    this.giveWay();
  }

  protected override leftStage() {
    super.leftStage();
    Vmgr.off('open', this.giveWay, this);
  }

  private giveWay() {
    frames.beforeDraw(this.stepAside, this);
  }

  /** A window over others stands below it, and so does the title of what has risen. */
  private stepAside() {
    const front = Vmgr.getTop(), view = front && Vmgr.getView(front);
    const title = view?.part('comRewardView'), below = title ?? view?.part('groupBg');
    if (!below || !this.parent) return;
    const { x, y } = below.toStage(0, title ? RIBBON : -FRAME_TITLE);
    // Where it will stand when it has arrived.
    this.top = Math.max(0, this.parent.fromStage(x, y).y - below.offsetY - this.height);
  }
}
