/*
 * Draws one line of a hero's voice list, with its title and its words, and plays it on a tap. The
 * key built from hero and skin finds the words; the story view uses the same key to list the
 * titles, so both must agree on its form.
 */
import type { Parts } from '../../../engine';
import { SoundMgr } from '../../../framework/sound/SoundMgr';
import type { CViewSound } from '../../../framework/sound/voices';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { onPaper, rowBack } from '../../../ui/kit/look';
import { round } from '../../state/gradeSkin';

export interface VoiceLine {
  title: CViewSound;
  heroNo: number;
  fashionNo: number;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 92, touchable: true, childrenTouchable: false },
  imgBack: rowBack,
  btnSay: { is: 'Button', left: 16, midY: 0, skin: round('hero_round_voice_png') },
  labTitle: { is: 'Label', ...onPaper.strong, left: 96, top: 14 },
  labWords: { is: 'Label', ...onPaper.note, left: 96, bottom: 14 },
} satisfies Parts;

/** Something that a hero says; a tap lets one hear it. */
export class HeroIllustrationVoiceRenderer extends BaseItemRender<VoiceLine, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The whole row listens, as its children take no touches; the round button is only a sign.
    this.addTouchEvent(this, () => {
      const { title, heroNo, fashionNo } = this.data;
      // The former voice is cut off first, so that quick taps do not let two lines sound together.
      SoundMgr.ins().stopHeroEffect();
      SoundMgr.ins().playCViewSound(title, heroNo, fashionNo);
    });
  }

  protected override dataChanged(): void {
    const { title, heroNo, fashionNo } = this.data, { labTitle, labWords } = this.ui;
    labTitle.text = SoundMgr.getCViewSoundsTitle(title);
    // The words stand in a field named after the title with _tans added. Hero 1023 is looked up as
    // 1023 without a skin and as 1023_s2 in skin 2; a missing entry leaves the line empty.
    labWords.text = SoundMgr.getCViewCnfs()[voiceKey(heroNo, fashionNo)]?.[`${title}_tans`] ?? '';
  }
}

/** A hero speaks otherwise in another skin. */
export const voiceKey = (heroNo: number, fashionNo = 0): string => `${heroNo}${fashionNo ? `_s${fashionNo}` : ''}`;
