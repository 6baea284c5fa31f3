/*
 * Draws one place of a canon by looking up the skill that it holds and showing its picture.
 * `skillNo` finds the number from the place's data, and `canonSkill` turns it into a name and an
 * icon. The base shows the picture alone; subclasses extend `dataChanged` and call `showName` when
 * they want the name plate, which starts hidden.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onInk } from '../../ui/kit/look';
import { canonSkill, canonSkillNo } from './canonSkill';

/** A place of a hero's canon, counted from 1, and the skill that it holds; 0 for none. */
export interface CanonPlace {
  readonly heroId?: number;
  readonly magicNo: number;
  readonly magic_pos: number;
  readonly skill_index: number;
}

const skin = {
  self: { is: 'Self', width: 110, height: 140, touchable: true, childrenTouchable: false },
  imgBack: { is: 'Picture', left: 5, top: 2, width: 100, height: 100, source: 'kit/slot' },
  imgSkill: { is: 'Picture', left: 11, top: 8, width: 88, height: 88 },
  imgAdd: { is: 'Picture', left: 33, top: 30, width: 44, height: 44, source: 'kit/plus', visible: false },
  imgCorner: { is: 'Picture', left: 0, top: -4, width: 36, height: 36 },
  grpName: {
    is: 'Group', left: -10, right: -10, bottom: 0, height: 32, visible: false, parts: {
      imgName: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/name-plate' },
      labLockTips: { is: 'Label', ...onInk.body, size: 20, midX: 0, midY: 0 },
    },
  },
  imgRed: { is: 'RedDot', right: 0, top: -2, visible: false },
} satisfies Parts;

/** The skill in a place of a canon. */
export class MagicCanonItem2 extends BaseItemRender<CanonPlace, typeof skin> {
  static override skin: object = skin;

  get skillNo(): number {
    const { magicNo, magic_pos, skill_index } = this.data;
    // Both positions count from 1: place 2 with `skill_index` 3 reads `MagicPos[1].SkillIndex[2]`.
    // An empty place has 0, so it reads index -1, finds undefined and ends as skill 0.
    const cfg = Conf.MagicCodeInfo[magicNo]?.MagicPos[magic_pos - 1]?.SkillIndex[skill_index - 1];
    return cfg ? canonSkillNo(cfg) : 0;
  }

  protected override dataChanged(): void {
    this.ui.imgSkill.source = canonSkill(this.skillNo).icon;
  }

  /** Its name stands below it. */
  protected showName(): void {
    const { grpName, labLockTips } = this.ui;
    labLockTips.text = canonSkill(this.skillNo).name;
    // Without a name the plate is hidden too, so no empty strip stays under the picture.
    grpName.visible = !!labLockTips.text;
  }
}
