import { type Parts, Widget } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { levelFont } from '../../ui/head/headSkins';

export const RING_WIDTH = 170;
export const RING_HEIGHT = 88;
const FEET = 22;
/** Above his head the level is never hidden by who stands before him. */
const HEAD = 186;

const skin = {
  self: { is: 'Self', width: RING_WIDTH, height: RING_HEIGHT, anchorX: RING_WIDTH / 2, anchorY: FEET },
  imgRare: { is: 'Picture', midX: 0, y: FEET - RING_HEIGHT / 2, width: RING_WIDTH, height: RING_HEIGHT },
  grpBody: { is: 'Group', x: RING_WIDTH / 2, y: FEET },
  grpLevel: {
    is: 'Group', midX: 0, row: { gap: 2, alignY: 'middle' }, parts: {
      imgCamp: { is: 'Picture', width: 26, height: 26 },
      labLevel: { is: 'BitmapLabel', font: levelFont },
    },
  },
} satisfies Parts;

/** The ring under the feet of somebody of that star rank. */
export const ringOf = (rare: number): string =>
  // img_zhandhoubuzheng_yingxiongzhanwei{1..9}_png
  `img_zhandhoubuzheng_yingxiongzhanwei${CommonUtils.getArrayRound(rare) ?? 1}_png`;

/** What belongs to a figure of a line-up: under him the ring of his rank, above him his camp and his level. */
export class ArrayEntityInfo extends Widget<typeof skin> {
  static override skin: object = skin;

  show(rare: number, camp: number, grade: number, size: number): void {
    const { imgRare, imgCamp, grpLevel } = this.ui;
    imgRare.source = ringOf(rare);
    imgCamp.source = `com_camp_${camp}_png`;
    imgRare.visible = grpLevel.visible = !!grade;
    grpLevel.top = FEET - HEAD * size;
    this.showLevel(grade);
  }

  showLevel(grade: number): void {
    this.ui.labLevel.text = CommonUtils.getLevelStr(grade);
  }

  showRing(on: boolean): void {
    this.ui.imgRare.alpha = on ? 1 : 0;
  }
}
