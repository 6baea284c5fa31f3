/*
 * Draws an empty place for a hero: a glow, a stand, a blank figure, a plus sign and a caption that
 * the owner sets through text. The sign's animation starts with the events and is stopped on
 * leaving the stage.
 */
import { type Parts, Tween } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { onPicture } from '../../ui/kit/look';

/**
 * The time of half a beat: the sign shrinks for 700 and grows for 700, so a full round takes 1400.
 */
const BEAT = 700;

const skin = {
  self: { is: 'Self', childrenTouchable: false },
  imgLight: { is: 'Picture', midX: 0, bottom: 10, width: 620, height: 620, source: 'kit/glow' },
  imgStand: { is: 'Picture', midX: 0, bottom: 92, width: 400, height: 124, source: 'img_biaoti_taizi_png' },
  imgNobody: { is: 'Picture', midX: 0, bottom: 166, width: 250, height: 350, source: 'ui2/herorare/yxsj_hero_maskdefault.png' },
  imgAdd: { is: 'Picture', midX: 0, bottom: 224, width: 88, height: 88, anchorX: 44, anchorY: 44, source: 'kit/plus' },
  labAdd: { is: 'Label', ...onPicture.heading, midX: 0, bottom: 44 },
} satisfies Parts;

/** The empty place in the light of a hero who is still to be chosen. Its sign beats while it is seen. */
export class HeroWanted extends BaseView<typeof skin> {
  static override skin: object = skin;

  get text(): string {
    return this.ui.labAdd.text;
  }
  set text(value: string) {
    this.ui.labAdd.text = value;
  }

  protected override addEvents(): void {
    const { imgAdd } = this.ui;
    // Each round ends at the scale it began with, so the loop has no jump.
    Tween.of(imgAdd, { loop: true }).set({ scale: 1 }).to({ scale: 0.86 }, BEAT, 'sineInOut').to({ scale: 1 }, BEAT, 'sineInOut');
  }

  protected override leftStage(): void {
    super.leftStage();
    // The tween loops without end, so it has to be stopped here or it would go on for a sign
    // nobody sees.
    Tween.stop(this.ui.imgAdd);
  }
}
