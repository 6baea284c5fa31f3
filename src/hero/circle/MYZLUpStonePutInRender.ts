/*
 * Draws one cell of the list from which bones are given up, and works out whether its bone is
 * chosen, free or locked. dataChanged fills the cell and sets `state`, which the `in` entries of
 * the skin turn into marks. That state rests on the selection in MYZLModel and on the number that
 * MYZLUpStonePutInView needs, so it is only as fresh as the last dataChanged. A null item makes
 * the cell that leads to more bones.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { EffectUtils } from '../../framework/util/EffectUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { fitWords } from '../../ui/kit/fitWords';
import { full, onPaper } from '../../ui/kit/look';
import { iconOf } from '../equip/iconOf';
import { MYZLModel } from './MYZLModel';
import { MYZLUpStonePutInView } from './MYZLUpStonePutInView';

type State = 'nullState' | 'selectState' | 'lockState' | 'canSelectState';
const mark = { is: 'Picture', midX: 0, visible: false } as const;
const seen = { visible: true } as const;

const skin = {
  self: { is: 'Self', width: 116, height: 172, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  imgAdd: { ...mark, midY: 0, width: 56, height: 56, source: 'kit/plus', in: { nullState: seen } },
  item: { is: 'BasePropItem', midX: 0, top: 10, in: { lockState: { greyed: true }, nullState: { visible: false } } },
  canSelectImg: { ...mark, top: 6, width: 104, height: 104, source: 'kit/chosen', in: { canSelectState: seen } },
  imgSelect: { ...mark, top: 6, width: 104, height: 104, source: 'kit/chosen', in: { selectState: seen } },
  imgTick: { is: 'Picture', right: 8, top: 70, width: 36, height: 36, source: 'kit/check-on', visible: false, in: { selectState: seen } },
  imgLock: { is: 'Picture', right: 10, top: 14, width: 26, height: 30, source: 'kit/lock', visible: false, in: { lockState: seen } },
  labName: { is: 'Label', ...onPaper.note, size: 20, midX: 0, top: 112 },
} satisfies Parts<State>;

/** A bone that could go when another one rises, or the way to more of them. */
export class MYZLUpStonePutInRender extends BaseItemRender<BagItemInfo | null, typeof skin> {
  static override skin: object = skin;

  /** Why it cannot be chosen; nothing where it can. */
  getLockedTips(): string | undefined {
    // `state` dates from the last dataChanged, so isFull is asked again: where room has been made
    // since, no reason is given.
    return this.state === 'lockState' && this.isFull ? Lang.NCIRCLE_PUTIN_LOCK : undefined;
  }

  protected override dataChanged(): void {
    const { item, labName, canSelectImg } = this.ui;
    const { data } = this;
    // Comes before the early return, or a cell that becomes empty would go on flickering for its
    // former bone.
    EffectUtils.stopFlicker(canSelectImg);
    item.data = data && iconOf(data);
    labName.text = '';
    this.state = this.stateNow;
    if (!data) return;
    ItemRendererEffect.zoomInAuto(this);
    const { ItemName = '', Rare = 1 } = Conf.ItemData[data.ItemNo] ?? {};
    labName.text = ItemName;
    ColorUtil.setColorByQuality(labName, Rare);
    // The name gets the width of the cell less 8: 116 leaves 108.
    fitWords(labName, 20, this.width - 8);
    if (this.state === 'canSelectState') EffectUtils.startFlicker(canSelectImg);
  }

  protected override leftStage(): void {
    super.leftStage();
    // A cell can leave the stage without another dataChanged, so the flicker has to end here too.
    EffectUtils.stopFlicker(this.ui.canSelectImg);
  }

  private get stateNow(): State {
    if (!this.data) return 'nullState';
    // Asked before isFull, so that a chosen bone is not locked by the very selection it belongs
    // to.
    if (MYZLModel.ins().getIndexInUpRareSelectDatasMap(this.data) >= 0) return 'selectState';
    return this.isFull ? 'lockState' : 'canSelectState';
  }

  private get isFull(): boolean {
    const { putInIdx } = MYZLModel.ins(), needed = MYZLUpStonePutInView.ins()?.maxLen ?? Infinity;
    // NaN means that no bone is being raised, and it needs isNaN because it equals nothing. With 2
    // needed and 2 chosen this is true; without a view the need is Infinity and it stays false.
    return !Number.isNaN(putInIdx) && MYZLModel.ins().getUpRareSelectDatas(putInIdx).length >= needed;
  }
}
