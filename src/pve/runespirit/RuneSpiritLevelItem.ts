/*
 * Draws one pass as a pillar with its spirit and name. RuneSpiritLevelView decides which pass it
 * shows and where it stands, and must set the state before the data, because dataChanged reads the
 * state to decide on visibility.
 */
import type { rune_spirit_fight } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPicture } from '../../ui/kit/look';
import { RuneSpiritHelper } from './RuneSpiritHelper';
import { PassState } from './RuneSpiritModel';

export interface Pillar {
  readonly levelInfo: rune_spirit_fight.Pass;
  readonly chapNo: number;
  readonly diffNo: number;
  readonly index: number;
}

/**
 * Pillars further back are slightly faded and carry no name plate. The plate is 76 high and hangs
 * 58 below the pillar, so 18 of it overlap the picture.
 */
const skin = {
  self: { is: 'Self', width: 192, height: 372, in: { current: { alpha: 1 }, next: { alpha: 0.85 } } },
  imgPillar: { is: 'Picture', width: 192, height: 372, source: 'rune_spirit_pillar_png' },
  imgHero: { is: 'Picture', midX: 0, top: 44, width: 168, height: 208 },
  grpName: { is: 'NamePlate', midX: 0, bottom: -58, width: 220, height: 76, in: { next: { visible: false } }, parts: {
    labPass: { is: 'Label', ...onPicture.strong, midX: 0, top: 8 },
    labHero: { is: 'Label', ...onPicture.note, midX: 0, bottom: 8 },
  } },
} satisfies Parts<'current' | 'next'>;

/** A pillar on the ring, with the spirit that holds it. */
export class RuneSpiritLevelItem extends BaseItemRender<Pillar, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { levelInfo: { no, status }, chapNo, diffNo } = this.data, { imgHero, labPass, labHero } = this.ui;
    const { HeroIocn, PassName = '', HeroName = '' } = RuneSpiritHelper.getPassCnf(diffNo, chapNo, no) ?? {};
    // Null clears the picture that earlier data may have left.
    imgHero.source = HeroIocn ? `icon/npc/${HeroIocn}.png` : null;
    // Can hide a pillar that the view has just made visible; the front one is left as the view set
    // it.
    if (this.state === 'next') this.visible = status !== PassState.HIDDEN;
    labPass.text = PassName;
    labHero.text = HeroName;
  }
}
