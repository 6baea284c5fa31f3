import { Conf } from '../../../framework/config/Conf';
import { PathUtil } from '../../../framework/util/PathUtil';
import { RiseView } from '../../../ui/reward/RiseView';

const LEARNED = 1;

/** The relic force can do something new: 1 it was learned, 0 it came with a level. */
export class RelicForceSkillUpView extends RiseView {
  override open(skillNo = 0, kind = LEARNED): void {
    super.open();
    const { SkillIcon = skillNo, SkillName = '', SkillLv = [] } = Conf.HeroSkillDes[skillNo] ?? {};
    const icon = PathUtil.getSkillImgPath(SkillIcon);
    this.show({
      title: kind === LEARNED ? 'img_biaoti_lwcf_ysz_png' : 'img_biaoti_qljx_ysz_png', after: icon,
      skill: { name: SkillName, words: SkillLv[0]?.SkillDepict ?? '' },
    });
  }
}
