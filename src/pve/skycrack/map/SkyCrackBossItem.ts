/*
 * Stands for a layer's boss on the map, with his figure, his name and a mark once he is beaten.
 * New data leads to a fresh look-up in the tables and in the model; a tap opens the boss panel for
 * the same layer.
 */
import type { Parts } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { STAND } from '../../../framework/anim/stand';
import { Conf } from '../../../framework/config/Conf';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vopen } from '../../../framework/view/ViewMgr';
import { onPicture } from '../../../ui/kit/look';
import { SkyCrackModel } from '../SkyCrackModel';

const skin = {
  self: { is: 'Self', width: 260, height: 250, anchorX: 130, anchorY: 200, touchable: true, childrenTouchable: false },
  imgStone: { is: 'Picture', x: 82, y: 126 },
  grpFigure: { is: 'Group', x: 130, y: 190, scale: 1.15 },
  grpName: { is: 'Group', midX: 0, bottom: 0, row: { gap: 8, alignY: 'middle' }, parts: {
    labName: { is: 'Label', ...onPicture.strong },
    tagWon: { is: 'Badge', text: '已击败', colour: 'green', height: 28 },
  } },
} satisfies Parts;

/** The boss of a layer; its data is the layer. */
export class SkyCrackBossItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;
  /**
   * Kept between data changes, so that a later boss replaces the figure instead of standing beside
   * it.
   */
  private figure: BaseUIEntity | null = null;

  protected override addEvents(): void {
    // A layer of 0 or no data at all makes the tap do nothing.
    this.addTouchEvent(this, () => this.data && Vopen('SkyCrackBattleBossPanel', this.data));
  }

  protected override dataChanged(): void {
    // An unknown layer falls back to monster number 0. If no such monster exists, name and model
    // name are empty.
    const { grpFigure, imgStone, labName, tagWon } = this.ui, monster = Conf.MonsterData[Conf.SkyCrackLayer[this.data]?.Boss ?? 0];
    const isWon = SkyCrackModel.ins().validateBossSkip;
    // Gives campaign_level_bossWon_png for a beaten boss and campaign_level_boss_png otherwise.
    imgStone.source = `campaign_level_${isWon ? 'bossWon' : 'boss'}_png`;
    labName.text = monster?.Name ?? '';
    // The badge also leaves the layout, so the name alone stays centred.
    tagWon.visible = tagWon.inLayout = isWon;
    const source = { dbName: monster?.Modle_Q ?? '', aniName: STAND };
    if (this.figure) this.figure.refresh(source);
    else this.figure = createDB(source, 0, 0, grpFigure);
  }
}
