/*
 * Draws one section of a chapter as a stone with its number, its stars and a glow when it is
 * chosen. The picture follows from the data alone, while `appear` adds a short tween on top that
 * the owner starts. That tween touches only the stone's scale, which is put back when the item
 * leaves the stage.
 */
import { type Parts, Tween } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPicture } from '../../ui/kit/look';
import { JingJieTBHelp } from './JingJieTBHelp';

export interface LinkedSection {
  readonly section: number;
  readonly stars: number;
  readonly isOpen: boolean;
  readonly isChosen: boolean;
}

const skin = {
  self: { is: 'Self', width: 96, height: 122, childrenTouchable: false },
  imgGlow: { is: 'Picture', x: 48, y: 50, anchorX: 75, anchorY: 75, width: 150, height: 150, source: 'kit/glow' },
  imgStone: { is: 'Picture', x: 48, y: 48, anchorX: 48, anchorY: 48, width: 96, height: 96 },
  stars: { is: 'Stars', midX: 0, top: 86, size: 26 },
  labName: { is: 'Label', ...onPicture.strong, size: 20, midX: 0, top: 112 },
} satisfies Parts;

/** A section on the way through its chapter. */
export class JingJieTBSectionItem extends BaseItemRender<LinkedSection, typeof skin> {
  static override skin: object = skin;

  /** It opens before the player's eyes. */
  appear(): void {
    const { imgStone } = this.ui;
    // A tween still under way would pull at the same scale, so it ends before the new one starts
    // from 0.4.
    Tween.stop(imgStone);
    Tween.of(imgStone).set({ scale: 0.4 }).to({ scale: 1.15 }, 260, 'sineOut').to({ scale: 1 }, 160);
  }

  protected override leftStage(): void {
    super.leftStage();
    Tween.stop(this.ui.imgStone);
    // Stopping may catch the stone halfway, say at 0.7, and it would come back at that size.
    this.ui.imgStone.scale = 1;
  }

  protected override dataChanged(): void {
    const { imgGlow, imgStone, stars, labName } = this.ui, { section, stars: earned, isOpen, isChosen } = this.data;
    const isLast = section === JingJieTBHelp.MaxSectionNum;
    // Stars decide first, then the last place, then whether it is open. An ordinary section with 2
    // stars is 'won', one open without stars 'now'. The last one is 'boss' open or not, and only
    // the grey tells the two apart.
    const look = earned ? (isLast ? 'bossWon' : 'won') : isLast ? 'boss' : isOpen ? 'now' : 'coming';
    imgStone.source = `campaign_level_${look}_png`;
    imgStone.greyed = !isOpen;
    imgGlow.visible = isChosen;
    stars.max = JingJieTBHelp.SectionStarNum;
    stars.value = earned;
    stars.visible = isOpen;
    labName.text = `${section}`;
  }
}
