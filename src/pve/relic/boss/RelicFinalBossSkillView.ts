import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseView } from '../../../framework/view/BaseView';
import type { FinalBoss } from './difficulties';

const skin = {
  self: { is: 'Self' },
  tagList: { is: 'List', rowClass: 'RelicBossTagItem', left: 0, midY: 0, column: { gap: 10 } },
  skillList: { is: 'List', rowClass: 'ExpeditionArenaBossSkillItem', right: 0, midY: 0, row: { gap: 22 } },
} satisfies Parts;

/** What is special about a boss, and what he can do. */
export class RelicFinalBossSkillView extends BaseView<typeof skin> {
  static override skin: object = skin;

  /** Bosses of other modes are shown here too, each as a kind of its own. */
  setBossId({ Tag, Skill }: Pick<FinalBoss, 'Tag' | 'Skill'>, _kind: number): void {
    const { tagList, skillList } = this.ui;
    tagList.rows.replaceAll(Tag);
    skillList.rows.replaceAll(Skill.flatMap((no) => Conf.HeroSkillDes[no] ?? []));
  }
}
