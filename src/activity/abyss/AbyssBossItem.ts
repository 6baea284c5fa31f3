/*
 * Draws one boss from the record it is given: figure, stone, name, and either his life or the
 * stars won from him. Setting the data runs dataChanged, which rewrites each part, so an item can
 * pass from one boss to another. Above all the stars decide the look: 0 means that he still
 * stands, more than 0 that he has fallen.
 */
import type { Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';
import { Conf } from '../../framework/config/Conf';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPicture } from '../../ui/kit/look';

export interface WaitingBoss {
  /** Its number in `MonsterData`. */
  readonly no: number;
  /** What is left of him, in 1/10000. */
  readonly life: number;
  readonly stars: number;
  readonly isChosen: boolean;
}

const PERCENT = 100;

/**
 * The anchor at 150 is half the width of 300, so the x that a parent gives is the middle of the
 * item.
 */
const skin = {
  self: { is: 'Self', width: 300, height: 290, anchorX: 150, touchable: true, childrenTouchable: false },
  imgGlow: { is: 'Picture', midX: 0, top: 20, width: 300, height: 220, source: 'kit/glow' },
  imgStone: { is: 'Picture', midX: 0, top: 144 },
  grpFigure: { is: 'Group', x: 150, y: 206, scale: 1.15 },
  labName: { is: 'Label', ...onPicture.strong, midX: 0, top: 222 },
  barLife: { is: 'Bar', midX: 0, top: 256, width: 220, colour: 'red', max: 10_000, showText: false },
  labLife: { is: 'Label', ...onPicture.note, size: 20, bold: true, midX: 0, top: 257 },
  stars: { is: 'Stars', midX: 0, top: 254, size: 30, max: 3 },
} satisfies Parts;

/** The boss of a chapter, with what is left of him; one who has fallen shows the stars for it. */
export class AbyssBossItem extends BaseItemRender<WaitingBoss, typeof skin> {
  static override skin: object = skin;
  private figure: BaseUIEntity | null = null;

  protected override dataChanged(): void {
    const { imgGlow, imgStone, grpFigure, labName, labLife, barLife, stars } = this.ui, { no, life, isChosen, stars: won } = this.data;
    const { Name = '', Modle_Q = '' } = Conf.MonsterData[no] ?? {}, source = { dbName: Modle_Q, aniName: STAND };
    imgGlow.visible = isChosen;
    imgStone.source = `campaign_level_${won ? 'bossWon' : 'boss'}_png`;
    grpFigure.greyed = won > 0;
    labName.text = Name;
    barLife.value = life;
    // Rounded up, so that a boss with any life left does not show 0%: 7,801 gives 79% and 1 gives
    // 1%.
    labLife.text = `${Math.ceil(life / PERCENT)}%`;
    stars.value = won;
    stars.visible = won > 0;
    // The bar and the stars lie in the same place, so one is hidden whenever the other shows.
    barLife.visible = labLife.visible = !won;
    if (this.figure) this.figure.refresh(source);
    else this.figure = createDB(source, 0, 0, grpFigure);
  }
}
