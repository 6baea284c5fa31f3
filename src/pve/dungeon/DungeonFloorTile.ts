/*
 * Draws a board tile from two pictures: the lower one follows the tile's state, the upper one is a
 * closed lid that shows only during `lift`. Opening a tile takes both, new data for the lower
 * picture and a call of `lift`.
 */
import { type Parts, Tween } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full } from '../../ui/kit/look';
import { TILE } from './board';
import { type DungeonFloorTileVo, TileState } from './DungeonFloorTileVo';

const OPENING = 320;

const skin = {
  self: { is: 'Self', width: TILE.width, height: TILE.height, touchable: false },
  imgTile: { is: 'Picture', ...full, source: 'dungeon_tile_shut_png' },
  imgTop: { is: 'Picture', ...full, source: 'dungeon_tile_shut_png', visible: false },
} satisfies Parts;

/** A tile of the board, open or still closed. */
export class DungeonFloorTile extends BaseItemRender<DungeonFloorTileVo, typeof skin> {
  static override skin: object = skin;

  /** The lid rises from a tile that has just opened. */
  lift(delay: number): void {
    const { imgTop } = this.ui;
    // An older tween would go on moving the lid, and its callback would hide it too early.
    Tween.stop(imgTop);
    Object.assign(imgTop, { visible: true, alpha: 1, offsetY: 0 });
    // The lid stays opaque during `delay`, so the open picture beneath is not seen before its
    // turn.
    Tween.of(imgTop).wait(delay).to({ alpha: 0, offsetY: -34 }, OPENING, 'sineOut').call(() => (imgTop.visible = false));
  }

  hideTop(): void {
    Tween.stop(this.ui.imgTop);
    this.ui.imgTop.visible = false;
  }

  protected override dataChanged(): void {
    this.ui.imgTile.source = this.data.tileState === TileState.OPEN ? 'dungeon_tile_open_png' : 'dungeon_tile_shut_png';
  }

  protected override leftStage(): void {
    super.leftStage();
    this.hideTop();
  }
}
