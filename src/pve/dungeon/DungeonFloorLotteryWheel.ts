/*
 * Draws a disc in round layers and lays out one cell for each configured reward, evenly spaced and
 * clockwise from the top. The cells reach the base class through itemList in the order of the
 * configuration, so an index there is also an index into Wheel.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { full } from '../../ui/kit/look';
import { LotteryDrawer } from '../../ui/wheel/LotteryDrawer';
import { DungeonFloorLotteryItem } from './DungeonFloorLotteryItem';

const SIDE = 560;
const RADIUS = 190;
/**
 * Half the side of a cell, which turns the centre of a cell into its upper left corner.
 */
const CELL = 52;

/** A round layer of the disc, so far from its place's edge. */
const disc = (edge: number, colour: number) =>
  ({ is: 'Plate', left: edge, right: edge, top: edge, bottom: edge, corner: SIDE / 2 - edge, colour }) as const;

const skin = {
  self: { is: 'Self', width: SIDE, height: SIDE },
  rim: disc(0, 0x8a5a2b), gold: disc(4, 0xe9c27a), field: disc(14, 0xd8bc88), hub: disc(150, 0xecd9b4),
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
      // With 8 rewards, index 2 has a quarter turn: x is 280 + 190 - 52 = 418 and y is 280 - 0 -
      // 52 = 228, to the right of the centre.
      const angle = (i / Wheel.length) * Math.PI * 2, cell = this.ui.grpCells.add(new DungeonFloorLotteryItem());
      cell.data = reward;
      return Object.assign(cell, { x: SIDE / 2 + Math.sin(angle) * RADIUS - CELL, y: SIDE / 2 - Math.cos(angle) * RADIUS - CELL });
    });
  }
}
