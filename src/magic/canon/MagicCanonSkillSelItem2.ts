/*
 * Draws one skill as a tile to choose from, marked when it is in use or locked. `MagicCanonCom`
 * works out each `CanonChoice`, and the tile only turns it into pictures and a name. The picture
 * and the name appear in the `normal` state alone, so a tile without data shows just its slot.
 */
import type { Parts } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper } from '../../ui/kit/look';
import { type CanonSkill, canonSkill, canonSkillNo } from './canonSkill';

/** A skill that a place of a canon can hold. */
export interface CanonChoice {
  readonly cfg: CanonSkill;
  /**
   * The lowest hero rarity that may use the skill; it also picks the colour of the name.
   */
  readonly rare: number;
  readonly skill_idx: number;
  /**
   * The same number in all rows of one place, and 0 while the place is empty.
   */
  readonly currSkillIdx: number;
  readonly canUse: boolean;
}

const shown = { visible: true };

const skin = {
  self: { is: 'Self', width: 148, height: 150 },
  imgBack: { is: 'Picture', left: 24, top: 5, width: 100, height: 100, source: 'kit/slot' },
  imgSkill: { is: 'Picture', left: 30, top: 11, width: 88, height: 88, visible: false, in: { normal: shown } },
  labName: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, bottom: 8, visible: false, in: { normal: shown } },
  imgChosen: { is: 'Picture', left: 18, top: -1, width: 112, height: 112, source: 'kit/chosen', visible: false, touchable: false, in: { selected: shown } },
  imgUsed: { is: 'Picture', right: 20, top: 2, width: 36, height: 36, source: 'kit/check-on' },
  grpLock: { is: 'Group', left: 24, top: 5, width: 100, height: 100, parts: { imgLock: { is: 'Picture', midX: 0, midY: 0, source: 'kit/lock' } } },
} satisfies Parts<'normal' | 'selected'>;

export class MagicCanonSkillSelItem2 extends BaseItemRender<CanonChoice | null, typeof skin> {
  static override skin: object = skin;

  /** It has just been chosen. */
  playEffect(): void {
    // 74 and 55 are the middle of `imgBack`: 24 + 100 / 2 across and 5 + 100 / 2 down. Move them
    // along with it.
    const effect = createDB({ dbName: 'yingxiongfuneng', loopTime: 1 }, 74, 55, this);
    effect.removeAfterPlayOnce = true;
    effect.play('effect2');
  }

  protected override dataChanged(): void {
    const { imgSkill, labName, imgUsed, grpLock } = this.ui, { data } = this;
    this.state = data ? 'normal' : '';
    imgUsed.visible = !!data && data.skill_idx === data.currSkillIdx;
    grpLock.visible = !!data && !data.canUse;
    // The old picture and name may remain set here, but the empty state already hides them.
    if (!data) return;
    const { name, icon } = canonSkill(canonSkillNo(data.cfg));
    imgSkill.source = icon;
    labName.text = name;
    ColorUtil.setColorByQuality(labName, data.rare);
  }
}
