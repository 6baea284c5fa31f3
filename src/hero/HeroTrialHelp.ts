import { type Group, Picture } from '../engine';

const TAG = 'trialTagIcon';

/** Marks heroes that are lent for an activity. */
export class HeroTrialHelp {
  /** On a tall card. Answers the mark, where there is one. */
  static setAvatar1Icon(card: Group | null | undefined, on: boolean): Picture | null {
    return HeroTrialHelp.mark(card, on, -9);
  }

  /** On a place of a line-up. */
  static setArrayIcon(place: Group | null | undefined, on: boolean): Picture | null {
    return HeroTrialHelp.mark(place, on, -12, 0.8);
  }

  private static mark(on: Group | null | undefined, shown: boolean, right: number, scale = 1) {
    let tag = (on?.find(TAG) ?? null) as Picture | null;
    if (on && shown && !tag) {
      tag = on.add(new Picture('img_xyxzthd_xs_ysz_png'));
      Object.assign(tag, { name: TAG, touchable: false, right, midY: 0, width: 84, height: 46, scale });
    }
    if (tag) tag.visible = shown;
    return tag;
  }
}
