/*
 * Fills the result screen of a fight for damage from the outcome that the server sent along.
 * doInitUI writes the lines, initRewardList chooses which rewards are seen, and onClose decides
 * what follows. The last two share hasRes of FateDuelModel: rewards already listed here must not
 * be shown again on closing.
 */
import type { battle } from '../../../../build/types/messages';
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import { Group, Label, row } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { RewardHelp } from '../../../records/RewardHelp';
import { Badge } from '../../../ui/kit/Badge';
import { onPicture } from '../../../ui/kit/look';
import { FateDuelHelper } from '../FateDuelHelper';
import { FateDuelModel } from '../FateDuelModel';

/** Damage is written in full below a hundred thousand. */
const SHORT = 2;
const SIZE = 24;

/** The report of a fight for damage: it is always a success. */
export class FateDuelFightResultView extends BaseFightResult {
  protected override initIsWin(): boolean {
    return true;
  }

  protected override $getRewardSkinName() {
    return 'lines' as const;
  }

  private get duel(): Partial<battle.DuelOutcome> {
    // Without an outcome this is an empty object, so the defaults of its readers apply.
    return this.fightResult?.['fatefulResult'] ?? {};
  }

  protected override doInitUI(): void {
    super.doInitUI();
    const { is_consumecnt, now_hurt = 0, max_hurt = 0, this_score = 0, max_score = 0, addscore = 0, next_hurt = 0 } = this.duel;
    const hurtOf = (hurt: number) => CommonUtils.transNum(hurt, SHORT);
    // The best already includes this fight, so a record is a value equal to it: 9 of 9 is one, 7
    // of 9 is not. The test for more than 0 keeps 0 of 0 from being called a record.
    this.addRow(Lang.NOW_HURT1, hurtOf(now_hurt), now_hurt > 0 && now_hurt === max_hurt);
    if (is_consumecnt) {
      this.addRow(Lang.TOP_HURT, hurtOf(max_hurt));
      if (addscore > 0) this.addRow(Lang.ABYSS_SCORE_ADD, addscore);
      if (next_hurt) this.addLine(yellow(StringUtils.format(Lang.NEXT_REW_HURT, hurtOf(next_hurt))));
    } else {
      this.addRow(Lang.ABYSS_THIS_SCORE, this_score);
      this.addRow(Lang.ABYSS_TOP_SCORE, max_score);
      this.addLine(Lang.FATEDUEL_NO_CHALLENGE);
    }
  }

  private addRow(name: string, value: number | string, isRecord = false) {
    const line = yellow(StringUtils.format(Lang.HURT_COLOR, name, value));
    if (!isRecord) return this.addLine(line);
    const both = Object.assign(new Group(), { arrange: row({ gap: 14, alignY: 'middle' }) });
    both.add(line);
    both.add(Object.assign(new Badge(), { text: Lang.FATEDUEL_NEW_RECORD }));
    this.addLine(both);
  }

  /** The rewards of the battle itself land one by one; those for damage are listed. */
  protected override initRewardList(): void {
    const { is_consumecnt, next_hurt, rinfo = [] } = this.duel, { rewardGroup } = this.ui, { scroller, listAward } = rewardGroup.ui;
    DisplayUtils.setVisibleAndLayout(scroller, !!is_consumecnt && (!!next_hurt || rinfo.length > 0));
    const own = this.fightResult?.['rinfo'] ?? [];
    // Rewards of the battle itself end the method here, so hasRes stays as it was.
    if (own.length) return this.effectRewardList(own);
    // The outcome gives only the damage of the next step; its rewards are looked up in the final
    // chapter's data, which may not be there.
    const model = FateDuelModel.ins(), step = model.finalChaData?.hlist?.find(({ hurt }) => hurt === next_hurt);
    // Where nothing was reached, one sees what the next step brings.
    const shown = RewardHelp.allRewardInfo(rinfo.length ? rinfo : step?.rinfo);
    rewardGroup.makeRoom(shown.length);
    EuiUtils.setList(listAward, shown);
    // A mere look at the next step leaves the flag alone, so rewards that wait still appear on
    // closing.
    if (rinfo.length) model.hasRes = false;
  }

  protected override onClose(): void {
    const { buff_lv } = this.duel;
    super.onClose();
    // When the better blessing is shown, the rewards that wait must not cover it, so they are left
    // for later.
    if (!FateDuelHelper.showBuffUp(buff_lv)) FateDuelModel.ins().showKeptRewards();
  }
}

/**
 * The text goes through TextFlow, so marks inside it can colour single words differently from the
 * yellow.
 */
const yellow = (text: string) =>
  Object.assign(new Label(), onPicture.body, { size: SIZE, colour: ColorUtil.DARK_COMMON_YELLOW, runs: TextFlow(text) });
