/*
 * Fills the reward window for a newly gained frame with its picture, a name and a text, preferring
 * the skill's words to the frame's own.
 */
import { Conf } from '../../../framework/config/Conf';
import { PathUtil } from '../../../framework/util/PathUtil';
import { RiseView } from '../../../ui/reward/RiseView';

/** A new frame around the player's picture. */
export class HeadSkinActivateView extends RiseView {
  override titNameSource = 'img_jihuochenggon_ysz_png';

  override open(frame: number): void {
    super.open();
    const { Name, GetDes, SkillDes } = Conf.HeadFrameData[frame]!;
    const [name, words] = SkillDes?.split('#') ?? [];
    // An empty skill name also falls back to the frame's Name, but only a missing text falls back
    // to GetDes: "Guard" alone shows GetDes, "Guard#" shows an empty text.
    this.show({ after: PathUtil.getHeadSkinById(frame), skill: { name: name || Name, words: words ?? GetDes } });
  }
}
