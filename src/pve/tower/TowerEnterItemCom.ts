/*
 * Draws one tower's gate, with its name and either the floor reached or the days it opens. A gate
 * puts itself into its parent when built and stays empty until setData fills it. The selection and
 * the finger are set apart from the data, so new data leaves both as they are.
 */
import type { tower } from '../../../build/types/messages';
import { type Group, type Parts, Tween } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseView } from '../../framework/view/BaseView';
import { onPicture } from '../../ui/kit/look';
import { TowerHelper } from './TowerHelper';

const SIZE = 128;

const skin = {
  self: { is: 'Self', width: SIZE, height: SIZE },
  imgGlow: { is: 'Picture', midX: 0, midY: 0, width: 190, height: 190, source: 'kit/glow', touchable: false, visible: false },
  imgGate: { is: 'Picture', width: SIZE, height: SIZE },
  plate: { is: 'NamePlate', midX: 0, top: 106, scale: 0.84, touchable: false },
  labLv: { is: 'Label', ...onPicture.note, size: 20, midX: 0, top: 144 },
  imgFinger: { is: 'Picture', midX: 0, top: -34, width: 48, height: 42, source: 'kit/gain', visible: false, touchable: false },
} satisfies Parts;

/** The gate of a tower on the wheel. */
export class TowerEnterItemCom extends BaseView<typeof skin> {
  static override skin: object = skin;
  data!: tower.Tower;
  private isSelected = false;

  constructor(parent: Group, readonly itemIndex: number) {
    super();
    this.touchable = true;
    // The anchor is the centre, 64 from each edge, so the gate grows and shrinks in place when
    // selected.
    Object.assign(this, { anchorX: SIZE / 2, anchorY: SIZE / 2 });
    parent.add(this);
  }

  setData(data: tower.Tower): void {
    const { imgGate, plate, labLv } = this.ui, isOpen = data.isOpen === 1;
    this.data = data;
    // tower_gate_{1..5}_png
    imgGate.source = `tower_gate_${data.kind}_png`;
    imgGate.greyed = !isOpen;
    plate.text = TowerHelper.getSubTowerName(data.kind);
    labLv.text = isOpen ? StringUtils.format(Lang.TOWER_LAYER_SHOW, data.lv) : TowerHelper.getOpenTimeDesc(data.kind);
  }

  get selected(): boolean {
    return this.isSelected;
  }
  /**
   * The glow switches at once, the size follows within 200 ms. Setting false matters too: only
   * that brings a gate down to 0.9.
   */
  set selected(on: boolean) {
    this.isSelected = on;
    this.ui.imgGlow.visible = on;
    Tween.of(this).to({ scale: on ? 1.12 : 0.9 }, 200, 'sineOut');
  }

  /** Points at it. */
  showFingerDB(on: boolean): void {
    const { imgFinger } = this.ui;
    // The bobbing loops without end, so it has to be stopped here; the reset below then clears
    // whatever offset it had reached.
    Tween.stop(imgFinger);
    Object.assign(imgFinger, { visible: on, rotation: 0, offsetY: 0 });
    // One round lifts the finger 12 and lowers it again in 800 ms.
    if (on) Tween.of(imgFinger, { loop: true }).to({ offsetY: -12 }, 400, 'sineInOut').to({ offsetY: 0 }, 400, 'sineInOut');
  }
}
