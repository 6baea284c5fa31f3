/*
 * Lists what one skill of a ware does, a block for each star and then a block for each further
 * skill of its lines. The type picks the column of the tables through skillOf, for the head as
 * well as for the blocks. The ware and the type are set by parseParam, which must run before
 * setView.
 */
import type { MagicStar } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { StringUtils } from '../../framework/util/StringUtils';
import type { MagicWareInfo } from '../MagicWareInfo';
import { colours } from '../../ui/kit/look';
import { EleDesc } from '../../bag/tips/EleDesc';
import { EleDesc2 } from '../../bag/tips/EleDesc2';
import { magicSkillMark, skillText } from '../../bag/tips/skillText';
import { typeLine } from '../../bag/tips/tipLines';
import { levelColours, TipSkill } from '../../bag/tips/TipSkill';

/** Its own skill, and the one with which it assists. */
const OWN = 1;
/** The step of a star that says what its skill does. */
const MagicStepMin = 0;
const NOW_NUMBER = colours.ink.gold;

/** A line of a high rarity. */
interface Decoration {
  skillNo: number;
  rare: number;
}

/** Says what a skill of a magic ware does at each star, and behind them in the lines of high rarities. */
export class TipMagicSkill extends TipSkill {
  private ware!: MagicWareInfo;
  private type: number = OWN;

  override open(args: readonly [ware: MagicWareInfo, type?: number]): void {
    this.parseParam(args);
    // The old blocks go first, or opening the tip again would stack the new ones beneath them.
    this.removeGroupChildren();
    this.setView();
  }

  override parseParam([ware, type = OWN]: readonly unknown[]): void {
    this.ware = ware as MagicWareInfo;
    this.type = type as number;
  }

  get skillNo(): number {
    // Gives 0 when the present star has no skill of this type.
    return this.skillOf(this.ware.starCfg) ?? 0;
  }

  override setView(): void {
    this.setInfo();
    this.addSkillDesc();
    this.addLine();
    const note = this.type === OWN ? Lang.MAGIC_MAIN_SKILL_TIP_DESC : Lang.MAGIC_HELP_SKILL_TIP_DESC;
    this.addScrollGroup(new EleDesc(`|S=22&C=${levelColours.past}&T=${note}|`));
  }

  override setInfo(): void {
    const { ItemNo, cfg } = this.ware;
    const row = Conf.ItemData[ItemNo];
    // The name falls back from the ware's own row to the item row and then to nothing; a missing
    // rarity counts as 1.
    this.showSkill(this.skillNo, cfg.Name ?? row?.ItemName ?? '', row?.Rare ?? 1, typeLine(Lang.MAGIC_TIP_SKILL_NAME));
    this.showMark(magicSkillMark(this.type));
  }

  private skillOf(row: Pick<MagicStar, 'MagicSkillNo' | 'MagicPassiveSkillNo'> | undefined): number | undefined {
    // The tables hold lists of skills, of which the first is taken.
    return (this.type === OWN ? row?.MagicSkillNo : row?.MagicPassiveSkillNo)?.[0];
  }

  private addSkillDesc() {
    const { Id, MagicInfo } = this.ware;
    const stars = Object.entries(Conf.MagicStar[Id] ?? {});
    const lines = this.decorations();
    // Without lines the model is not asked, and 0 stands for no rarity reached.
    const reached: number = (lines.length && call('MagicLinesModel.getMagicCfg', Id)?.MagicRare) || 0;
    // Once a line is reached its skill takes over, so even the present star is coloured as past.
    const isPassed = lines.some(({ rare }) => rare <= reached);
    stars.forEach(([key, steps], i) => {
      const star = Number(key);
      const isNow = star === (MagicInfo?.Star ?? 0);
      // At star 3, star 4 is later, star 2 is past and star 3 is now, or past when a line is
      // reached. The numbers of star 3 are gold in both cases, because isNow is passed on
      // unchanged.
      const colour = star > (MagicInfo?.Star ?? 0) ? levelColours.later : isNow && !isPassed ? levelColours.now : levelColours.past;
      if (i) this.addLine();
      this.addLevel(star, this.skillOf(steps[MagicStepMin]), colour, isNow);
    });
    lines.forEach(({ skillNo, rare }, i) => {
      const name = (Lang as unknown as Record<string, string>)[`RARE_NAME_${rare}`] ?? '';
      const colour = rare <= reached ? levelColours.now : levelColours.later;
      this.addLine();
      // The count goes on behind the stars: after 5 stars the first line is level 6.
      this.addLevel(stars.length + i + 1, skillNo, colour, rare === reached, `(${name}${Lang.HERO_RARE}${Lang.CRACK_ADDUP_BTN2})`);
    });
  }

  private addLevel(level: number, skillNo: number | undefined, colour: number, isNow: boolean, condition?: string) {
    this.addScrollGroup(new EleDesc2({
      title: StringUtils.format(Lang.MAGIC_TIP_SKILL_DESC, level),
      text: StringUtils.parseNumColorTextFlow(skillText(skillNo).text, isNow ? NOW_NUMBER : colour),
      colour,
      condition,
    }));
  }

  /** The skills behind the stars, each once; the first is the one of the stars. */
  private decorations(): Decoration[] {
    const { Id } = this.ware;
    if (!call('MagicLinesModel.getIsOpenMagic', Id)) return [];
    const rows = Object.values(Conf.MagicDecorat[Id] ?? {}).map((lines) => lines[1]);
    const all = rows.map((row) => ({ skillNo: this.skillOf(row) ?? 0, rare: row?.MagicRare ?? 0 }));
    // Rows without a skill and repeats go first, and only then the leading one: 7, 7, 8, 9 becomes
    // 7, 8, 9 and then 8, 9. Slicing before filtering would leave the second 7 in the list.
    return all.filter(({ skillNo }, i) => skillNo && all.findIndex((one) => one.skillNo === skillNo) === i).slice(1);
  }
}
