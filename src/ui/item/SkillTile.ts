import type { HeroSkillDes } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { onInk } from '../kit/look';

const skin = {
  self: { is: 'Self', width: 116, height: 112 },
  imgBack: { is: 'Picture', midX: 0, top: 0, width: 80, height: 80, source: 'kit/slot' },
  imgSkill: { is: 'Picture', midX: 0, top: 5, width: 70, height: 70 },
  labName: { is: 'Label', ...onInk.body, size: 20, midX: 0, bottom: 0 },
} satisfies Parts;

/** A skill of somebody, on ink. A tap tells what it does. */
export class SkillTile extends BaseItemRender<HeroSkillDes, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this, () => Vopen('CmnSkillTip', { type: 1, lv: 1, skillNo: this.data.SkillLv[0]?.SkillNo ?? 0 }));
  }

  protected override dataChanged(): void {
    const { imgSkill, labName } = this.ui, { SkillIcon, SkillName } = this.data;
    imgSkill.source = PathUtil.getSkillImgPath(SkillIcon);
    labName.text = SkillName;
  }
}
