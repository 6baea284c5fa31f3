/*
 * Draws one place for a strange fire and decides where a tap on it leads. dataChanged picks one of
 * three skin states: locked while the server's day or the level is too low, else worn or empty. A
 * tap asks in the same order and ends in a notice, the tips of the fire, the window to choose one,
 * or the ways to get one. The lock is worked out afresh at each call, but the look changes only
 * with new data; just the red dot also follows wearing and strengthening.
 */
import { BagModel } from '../../../bag/BagModel';
import { MAGIC_ELF_EQUIP_NO, MAGIC_ELF_EQUIP_TYPE } from '../../../bag/bagConstants';
import { TipWin } from '../../../bag/TipWin';
import { frames, type Parts } from '../../../engine';
import { playOnce } from '../../../framework/anim/playOnce';
import { Lang } from '../../../framework/config/Lang';
import { SoundMgr } from '../../../framework/sound/SoundMgr';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vopen } from '../../../framework/view/ViewMgr';
import { iconOf } from '../../../hero/equip/iconOf';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { onPicture } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';
import { eRelicForceRedType } from './forceRed';
import { levelOf } from './starCost';

/** A place of the relic force, and the strange fire that burns there. */
export interface ForceSlot {
  /**
   * Decides the level and the day that open the place.
   */
  Slot: number;
  /**
   * Picks the shadow picture, the name, the red points and the fires that the bag is searched for.
   */
  EquipType: number;
  EquipId?: number | undefined;
  /**
   * Undefined means that nothing burns here.
   */
  EquipInfo?: BagItemInfo | undefined;
}

const TAP = 100;
const ICON = 0.8;
const WORN = 2;
/**
 * The longest wait in milliseconds for the cue of the flame, counted from its start.
 */
const LATEST = 300;
const ARRIVES = { dbName: 'ruchang_huo', aniName: 'effect' };

/**
 * Without a state only plate, shadow and name show, and each state switches on its own parts. The
 * locked one swaps the name for unLockTxt, which stands at the same spot. Children take no
 * touches, so the whole place is one target.
 */
const RelicForeEquipItemSkin = {
  self: { is: 'Self', width: 118, height: 150, touchable: true, childrenTouchable: false },
  grpAll: {
    is: 'Group', left: 0, right: 0, top: 0, bottom: 0, parts: {
      imgPlate: { is: 'Picture', midX: 0, top: 0, width: 112, height: 112, source: 'img_zfzd_di_png' },
      imgShadow: { is: 'Picture', midX: 0, top: 16, width: 80, height: 80, in: { equip: { visible: false } } },
      item: { is: 'BasePropItem', midX: 0, top: 8, touchable: false, visible: false, in: { equip: { visible: true } } },
      imgAdd: { is: 'Picture', midX: 0, top: 40, visible: false, source: 'kit/plus', in: { add: { visible: true } } },
      imgLock: { is: 'Picture', midX: 0, top: 38, width: 34, height: 40, visible: false, source: 'kit/lock', in: { lockTip: { visible: true } } },
      stars: { is: 'Stars', midX: 0, top: 88, max: 0, size: 22, visible: false, in: { equip: { visible: true } } },
      labName: { is: 'Label', ...onPicture.note, midX: 0, bottom: 4, in: { lockTip: { visible: false } } },
      unLockTxt: { is: 'Label', ...onPicture.note, size: 20, midX: 0, bottom: 4, visible: false, in: { lockTip: { visible: true } } },
      imgRed: { is: 'RedDot', right: 2, top: 0, visible: false },
    },
  },
  grpEff: { is: 'Group', x: 59, y: 56, width: 0, height: 0, touchable: false, childrenTouchable: false },
} satisfies Parts<'add' | 'equip' | 'lockTip'>;

/** A place for a strange fire: closed, empty, or with what burns there. */
export class RelicForceEquipItemView extends BaseItemRender<ForceSlot, typeof RelicForeEquipItemSkin> {
  static override skin: object = RelicForeEquipItemSkin;
  /**
   * Holds first the delay of showEff and then the wait of LATEST. One field is enough, as the
   * second begins when the first has fired.
   */
  private timer = 0;

  /** It comes in with a flame, so many milliseconds from now. */
  showEff(delay: number): void {
    const { grpAll, grpEff } = this.ui, show = () => void (grpAll.visible = true);
    grpAll.visible = false;
    // Without this, a second call during the delay would let both flames play.
    frames.cancel(this.timer);
    // With a delay of 200 the flame starts after 200 ms, and the place appears at the cue "in" or
    // after 500 ms, whichever comes first. show may run twice, which changes nothing.
    this.timer = frames.after(delay, () => {
      playOnce(grpEff, { ...ARRIVES, cue: (name) => name === 'in' && show() });
      // Nobody waits for a flame that is still loading.
      this.timer = frames.after(LATEST, show);
    });
  }

  protected override addEvents(): void {
    const { postEquipWear, postEquipStreng } = RelicModel.ins();
    this.addTouchEvent(this, () => this.tapped());
    // Both change what the red dot depends on without giving this row new data.
    this.refreshOn(this.showRed, postEquipWear, postEquipStreng);
  }

  /**
   * With the timer cancelled nothing else would show the place again, so one that leaves halfway
   * through its entrance is made visible here.
   */
  protected override leftStage(): void {
    super.leftStage();
    frames.cancel(this.timer);
    this.ui.grpAll.visible = true;
  }

  protected override dataChanged(): void {
    const { imgShadow, item, stars, labName, unLockTxt } = this.ui, { EquipType, EquipInfo } = this.data, { level, day } = this;
    // The lock comes before the item: a closed place looks closed even with a fire in it.
    this.state = this.isLocked ? 'lockTip' : EquipInfo ? 'equip' : 'add';
    // img_zfzd_{307..312}_png
    imgShadow.source = `img_zfzd_${EquipType}_png`;
    labName.text = this.slotName;
    // The day is told before the level. A place that needs day 2 and level 50 names the day on day
    // 1, and from day 2 on the level, if that is still too low.
    unLockTxt.text = this.isEarly ? StringUtils.format(Lang.RELIC_FORCE_NEW_EQUIP_OPEN_TIP4, day)
      : StringUtils.format(Lang.RELIC_FORCE_NEW_EQUIP_OPEN_TIP3, level);
    item.data = EquipInfo ? iconOf(EquipInfo) : null;
    item.hideBackImg();
    item.setIconAniScale(ICON);
    stars.value = EquipInfo?.Streng ?? 0;
    this.showRed();
  }

  private get level(): number {
    return RelicHelp.getSlotOpen(this.data.Slot);
  }

  private get day(): number {
    return RelicHelp.getSlotOpenDay(this.data.Slot);
  }

  /**
   * The day itself counts as open: a place for day 2 is early on day 1 only.
   */
  private get isEarly(): boolean {
    return GameSceneModel.ins().serverOpenDay < this.day;
  }

  /**
   * Reaching the level exactly is enough. Both conditions must hold for the place to open.
   */
  private get isLocked(): boolean {
    return this.isEarly || levelOf() < this.level;
  }

  /**
   * The key is put together at run time, hence the cast; Lang must have an entry for each
   * EquipType in use.
   */
  private get slotName(): string {
    return (Lang as Record<string, unknown>)[`RELIC_FORCE_EQUIP_SLOT_${this.data.EquipType}`] as string;
  }

  private showRed() {
    const model = RelicModel.ins(), { EquipType } = this.data, { EquipWear, EquipStreng } = eRelicForceRedType;
    this.ui.imgRed.visible = model.getRedPoint(EquipWear, EquipType) || model.getRedPoint(EquipStreng, EquipType);
  }

  private tapped() {
    const { Slot: slot, EquipType, EquipInfo: equip } = this.data, model = RelicModel.ins();
    SoundMgr.ins().playSoundById(TAP);
    if (this.isLocked) return Toast.popTip(StringUtils.format(Lang.RELIC_FORCE_NEW_EQUIP_OPEN_TIP, this.day, this.level, this.slotName));
    // The shared model learns the place before a window opens. A locked place has returned by now
    // and leaves the former value.
    model.eSlot = slot;
    if (equip) {
      // The bag's record goes first; the copy in the slot serves when the bag does not know the
      // Id.
      const own = BagModel.ins().getBagInfoById(equip.Id) ?? equip;
      TipWin.showItemTips(equip, [{ type: WORN, slot, equip: own, equipArr: model.getTipEquip(model.magicEquip), realSuit: true }]);
    } else if (BagModel.ins().getEqArrBySubKind(EquipType).length) Vopen('RelicForceWearView', EquipType);
    else {
      // The two arrays run in parallel, one index for type and item. An unknown type gives -1,
      // which reads undefined, and nothing opens.
      const no = MAGIC_ELF_EQUIP_NO[MAGIC_ELF_EQUIP_TYPE.indexOf(EquipType)];
      if (no) Vopen('ItemGetWayView', no);
    }
  }
}
