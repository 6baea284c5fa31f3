/*
 * Draws a row of the tower's ranking: the shared replay row with a group added for the highest
 * floor and the time it was won. CmnRankItem does the common parts and calls on the overrides here
 * for the name and the extra fields.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Stamp } from '../../framework/util/timeStyles';
import { onPaper } from '../../ui/kit/look';
import { CmnRankItem } from '../../ui/rank/CmnRankItem';
import type { RankItem } from '../../ui/rank/RankItem';
import { RankReplaySkin } from '../../ui/rank/rankSkins';
import { serverFirst } from '../../ui/rank/TopOtherRankItem';

/**
 * Taken out of the shared parts so that it can be put back after grpPass, as the last one.
 */
const { btnData, ...shared } = RankReplaySkin;

const TowerRankYLItemSkin = {
  ...shared,
  grpPass: {
    is: 'Group', right: 142, midY: 0, column: { gap: 4, alignX: 'end' }, parts: {
      lblPassLayer: { is: 'Label', ...onPaper.strong, size: 20 },
      lblTime: { is: 'Label', ...onPaper.note, size: 18, alignX: 'end' },
    },
  },
  btnData,
} satisfies Parts<'own' | 'top' | 'other'>;

/** A place of the spirit tower's ranking, with the battle for the highest floor. */
export class TowerRankItemYL extends CmnRankItem<typeof TowerRankYLItemSkin> {
  static override skin: object = TowerRankYLItemSkin;
  override FightRecordViewKey = 'TowerViewYL';
  protected override readonly withServer = false;

  /** Its server comes with the name. */
  protected override setName(name: string): void {
    // Turns "s7.云中客" into "[s7]云中客".
    super.setName(serverFirst(name));
  }

  /**
   * A place without roleInfo shows floor 0, no time and no replay button.
   */
  protected override setUI({ roleInfo }: RankItem): void {
    const { lblPassLayer, lblTime, btnData } = this.ui, { pass_no = 0, pass_time, fid } = roleInfo?.extar ?? {};
    lblPassLayer.runs = TextFlow(StringUtils.format(Lang.TOWERYL_PASS_LAYER, pass_no));
    // Breaks the line at the first space, which puts the time of day below the date.
    lblTime.text = pass_time ? DateUtils.getFormatByTimeStamp(pass_time, Stamp.DATE_AND_TIME).replace(' ', '\n') : '';
    btnData.visible = !!fid;
  }
}
