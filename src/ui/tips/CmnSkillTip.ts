import type { HeroSkillDes } from '../../../build/types/tables';
import { Label, type Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { arriveNow } from '../kit/arriveNow';
import { colours, onPaper } from '../kit/look';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';

/** Which skill a tip explains, and who has it. */
export interface SkillTip {
  /** 3 for one that comes with a star rank. */
  type: number;
  /** The level of the hero, or his star rank. */
  lv: number;
  rare?: number;
  skillNo: number;
  limit?: number;
}

const BY_RANK = 3;
const WIDTH = 560;

const skin = {
  backRect: { is: 'Veil' },
  card: {
    is: 'Paper', midX: 0, midY: 0, width: WIDTH, parts: {
      imgBack: { is: 'Picture', x: 30, y: 30, width: 92, height: 92, source: 'kit/slot' },
      imgSkill: { is: 'Picture', x: 35, y: 35, width: 82, height: 82 },
      labName: { is: 'Label', ...onPaper.heading, x: 142, y: 38 },
      labState: { is: 'Label', ...onPaper.note, x: 142, y: 84 },
      line: { is: 'Divider', x: 26, y: 140, width: WIDTH - 52 },
      levels: { is: 'Group', x: 30, y: 162, column: { gap: 16 } },
    },
  },
} satisfies Parts;

const rowOf = (skillNo: number): HeroSkillDes | undefined =>
  Conf.HeroSkillDes[skillNo]
  ?? (Object.values(Conf.HeroSkillDes) as HeroSkillDes[]).find((row) => row.SkillLv.some((one) => one.SkillNo === skillNo));

/** Says what a skill does, at each of its levels. */
export class CmnSkillTip extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open({ type, lv, rare = Infinity, skillNo }: SkillTip): void {
    const { card, imgSkill, labName, labState, levels } = this.ui;
    const row = rowOf(skillNo);
    if (!row) return this.closeSelf();
    const wants = ({ SkillunLock = 0, RareunLock = 0 }: HeroSkillDes['SkillLv'][number]) =>
      type === BY_RANK ? { isOn: RareunLock <= lv, grade: 0, rank: RareunLock }
        : { isOn: SkillunLock <= lv && RareunLock <= rare, grade: SkillunLock, rank: RareunLock };
    const all = row.SkillLv.map((level) => ({ ...level, ...wants(level) }));
    const now = all.findLast(({ isOn }) => isOn);
    imgSkill.source = PathUtil.getSkillImgPath(row.SkillIcon);
    imgSkill.greyed = !now;
    labName.text = row.SkillName;
    labState.text = now ? CommonUtils.getLevelStr(now.SkillLv) : unlocks(all[0]!);
    levels.clear();
    for (const level of all) {
      const text = all.length > 1 ? `${CommonUtils.getLevelStr(level.SkillLv)}　${level.SkillDepict}` : level.SkillDepict;
      const label = levels.add(new Label(text));
      const isNow = level === now;
      Object.assign(label, onPaper.body, { width: WIDTH - 60, lineGap: 8, colour: isNow ? colours.paper.word : colours.paper.weak });
      if (!level.isOn && all.length > 1) label.text += `（${unlocks(level)}）`;
    }
    card.height = levels.y + levels.height + 34;
    arriveNow(card);
  }
}

const unlocks = ({ grade, rank }: { grade: number; rank: number }) =>
  StringUtils.format(Lang.SKILL_UNLOCK_AT, grade ? CommonUtils.getLevelStr(grade) : HeroConfigsHelper.getRareName(rank));
