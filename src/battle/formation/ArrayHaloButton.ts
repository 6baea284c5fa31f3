import { type Parts, Widget } from '../../engine';
import { feature } from '../../framework/event/features';
import { RES_DIR_BADGE_ICON } from '../../framework/util/resDirs';
import { full, onPaper } from '../../ui/kit/look';

/** The halo that camps give a side, and how many of its heroes are of light or dark. */
export interface Halo {
  readonly id: number;
  readonly lightDarkNum: number;
}

/** Whom a halo is reckoned of: those who stand on the field, with the camps that they count for. */
export interface Haloed {
  readonly camp?: number | undefined;
  readonly pos?: number;
}

const none: Halo = { id: 0, lightDarkNum: 0 };

const skin = {
  self: { is: 'Self', width: 72, height: 72, touchable: true, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  imgHalo: { is: 'Picture', midX: 0, midY: 0, width: 54, height: 54 },
  labNone: { is: 'Label', ...onPaper.note, midX: 0, midY: 0, text: '光环' },
} satisfies Parts;

/** Shows the halo of a line-up; a tap is the screen's. */
export class ArrayHaloButton extends Widget<typeof skin> {
  static override skin: object = skin;
  halo: Halo = none;

  static haloOf(side: readonly Haloed[]): Halo {
    return feature<{ getHaloIdByList?(side: readonly Haloed[]): Halo }>('FightModel')?.getHaloIdByList?.(side) ?? none;
  }

  show(side: readonly Haloed[]): void {
    this.halo = ArrayHaloButton.haloOf(side);
    const { imgHalo, labNone } = this.ui, { id } = this.halo;
    imgHalo.source = id ? `${RES_DIR_BADGE_ICON}${id}.png` : null;
    labNone.visible = !id;
  }
}
