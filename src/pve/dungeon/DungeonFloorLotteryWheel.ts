import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { full } from '../../ui/kit/look';
import { LotteryDrawer } from '../../ui/wheel/LotteryDrawer';
import { DungeonFloorLotteryItem } from './DungeonFloorLotteryItem';

const SIDE = 560;
const RADIUS = 205;
const CELL = 52;

const skin = {
  self: { is: 'Self', width: SIDE, height: SIDE },
  imgRays: { is: 'Picture', ...full, source: 'kit/rays', alpha: 0.4 },
  grpCells: { is: 'Group', ...full },
  grpArrow: {
    is: 'Group', x: SIDE / 2, y: SIDE / 2, parts: { imgArrow: { is: 'Picture', anchorX: -92, anchorY: 28, rotation: -90, width: 56, height: 56, source: 'kit/arrow-right' } },
  },
} satisfies Parts;

/** The wheel of a lottery that lies on the board. */
export class DungeonFloorLotteryWheel extends LotteryDrawer<typeof skin> {
  static override skin: object = skin;
  override clearRewardIndex = false;

  protected override built(): void {
    const { Wheel } = Conf.DungeonCnf;
    this.itemCount = Wheel.length;
    this.itemList = Wheel.map((reward, i) => {
      const angle = (i / Wheel.length) * Math.PI * 2, cell = this.ui.grpCells.add(new DungeonFloorLotteryItem());
      cell.data = reward;
      return Object.assign(cell, { x: SIDE / 2 + Math.sin(angle) * RADIUS - CELL, y: SIDE / 2 - Math.cos(angle) * RADIUS - CELL });
    });
  }
}
