import type { Picture } from '../../engine';
import { SoundId } from '../../framework/sound/SoundId';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { CampTab1Skin } from './filterSkins';

export interface FilterCell {
  source: string | null;
  /** Grey where not; a tap is heard all the same. */
  canClick: boolean;
  camp?: number;
  /** True for an empty cell, which hears no touch. */
  touchEnabled?: boolean;
}

const SOUND = 126;

/** A cell of the hero filter. */
export class ComCampCarRarTabRenderer extends BaseItemRender<FilterCell> {
  static override skin: object = CampTab1Skin;

  constructor(skin: object | string | null = null) {
    super();
    this.skin = skin;
  }

  protected override dataChanged(): void {
    const { source, canClick, touchEnabled } = this.data;
    this.part<Picture>('imgIcon')!.source = source;
    this.greyed = !canClick;
    this.touchable = this.childrenTouchable = !touchEnabled;
    this.tapSound = this.index > 0 ? SOUND : SoundId.TAP;
  }
}
