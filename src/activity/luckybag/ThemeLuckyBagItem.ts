import { type Parts, Tween } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { MovieClip } from '../../framework/anim/MovieClip';
import { Conf } from '../../framework/config/Conf';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { RES_DIR_MC } from '../../framework/util/resDirs';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RewardHelp } from '../../records/RewardHelp';
import { full } from '../../ui/kit/look';
import type { OpenedBag } from './LuckyBagModel';

/** A cell of the board, from 1 on, with what was in it once it is open. */
export interface BagCell {
  readonly index: number;
  readonly vo: OpenedBag | undefined;
  /** It is the grand prize. */
  readonly isHeart: boolean;
  /** The picture of the closed bag. */
  readonly closed: string;
}

const SIZE = 116;
/** Without its pictures the opening ends after so many milliseconds. */
const LONGEST = 2000;
const PRESSED = 0.9;

const skin = {
  self: { is: 'Self', width: SIZE, height: SIZE },
  imgSlot: { is: 'Picture', ...full, source: 'kit/slot' },
  imgBag: { is: 'Picture', x: SIZE / 2, y: SIZE / 2, anchorX: 50, anchorY: 50, width: 100, height: 100, touchable: false },
  icon: { is: 'BasePropItem', midX: 0, midY: 0 },
  grpEffect: { is: 'Group', x: SIZE / 2, y: SIZE / 2, touchable: false },
  grpTouch: { is: 'Group', x: SIZE / 2, y: SIZE / 2, touchable: false },
} satisfies Parts;

/** A bag that is still closed, or what was in it. */
export class ThemeLuckyBagItem extends BaseItemRender<BagCell, typeof skin> {
  static override skin: object = skin;

  /** Opens before the player's eyes. The prize comes a little before the end. */
  updateRenderView(showPrize: () => void, end: () => void): void {
    const { imgBag, grpTouch } = this.ui, timers = TimerMgr.ins();
    Tween.stop(imgBag);
    Tween.of(imgBag).to({ scale: 1.15 }, 120, 'sineOut').to({ scale: 0 }, 260, 'sineIn');
    grpTouch.clear();
    // mc/fudai
    grpTouch.add(new MovieClip(end)).playFile(`${RES_DIR_MC}fudai`);
    timers.delayTimer(Conf.ThemeActivityCommonCfg.LuckyBagRewardDeley, showPrize, this);
    timers.delayTimer(LONGEST, end, this);
  }

  protected override addEvents(): void {
    const { imgBag } = this.ui, scale = (size: number) => () => void (imgBag.scale = size);
    this.ties.add(this, 'down', scale(PRESSED));
    for (const end of ['up', 'upOutside', 'lost']) this.ties.add(this, end, scale(1));
  }

  protected override dataChanged(): void {
    const { imgBag, icon, grpEffect } = this.ui, { vo, isHeart, closed } = this.data;
    this.removeMod();
    const [prize] = vo ? RewardHelp.disposeRewardInfo(vo.rinfo) : [];
    Tween.stop(imgBag);
    Object.assign(imgBag, { source: closed, scale: 1 });
    imgBag.visible = !vo;
    icon.visible = !!vo;
    icon.data = prize;
    if (isHeart) createDB({ dbName: 'fanpai', aniName: 'kuang' }, 0, 0, grpEffect);
  }

  protected override leftStage(): void {
    super.leftStage();
    this.removeMod();
  }

  private removeMod() {
    TimerMgr.ins().removeAll(this);
    this.ui.grpTouch.clear();
    this.ui.grpEffect.clear();
  }
}
