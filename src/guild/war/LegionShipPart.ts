/*
 * Shows one part of a ship: its picture, its name and how much `hp` it has left. It handles no
 * taps itself and only sets their sound; LegionShipItem calls `show` with the data and listens for
 * the tap.
 */
import type { legionwar } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { SoundId } from '../../framework/sound/SoundId';
import { BaseView } from '../../framework/view/BaseView';
import { full, onPaper } from '../../ui/kit/look';

/**
 * In the order of `equipId`, which counts from 1: id 2 takes index 1, the anchor.
 * LEGION_SHIP_PARTS in Lang must have the same order.
 */
const ICONS = ['icon/item/ship_sail.png', 'icon/item/ship_anchor.png', 'icon/item/powder_bomb.png'] as const;

const skin = {
  self: { is: 'Self', width: 128, height: 176 },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  imgPart: { is: 'Picture', midX: 0, top: 10, width: 84, height: 84 },
  labName: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, top: 100 },
  barHp: { is: 'Bar', left: 10, right: 10, bottom: 12, colour: 'red' },
  badge: { is: 'Badge', midX: 0, top: 36, visible: false },
} satisfies Parts;

/** A part of a ship that can be shot at. */
export class LegionShipPart extends BaseView<typeof skin> {
  static override skin: object = skin;

  constructor() {
    super();
    this.tapSound = SoundId.TAP;
  }

  show({ equipId, hp, max_hp }: legionwar.Equip): void {
    const { imgPart, labName, barHp, badge } = this.ui;
    imgPart.source = ICONS[equipId - 1] ?? null;
    // With no `hp` left the picture turns grey and the badge covers it; both are set back when the
    // part has `hp` again.
    imgPart.greyed = badge.visible = !hp;
    labName.text = Lang.LEGION_SHIP_PARTS[equipId - 1]!;
    barHp.max = max_hp;
    barHp.value = hp;
    badge.text = Lang.LEGION_SHIP_BROKEN;
  }
}
