/*
 * Shows a legion's row with a flag where other rows have a head. The skin is the basic one with
 * comHead exchanged for two stacked pictures, which are filled after the inherited method has
 * written the texts.
 */
import type { carmy_boss } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { PathUtil } from '../../../framework/util/PathUtil';
import { LegionBossRankItem, rankRowSkin } from './LegionBossRankItem';

/**
 * Without comHead this row can only take legions, since the inherited methods for players and maps
 * write to that part.
 */
const { comHead: _, ...others } = rankRowSkin;

const skin = {
  ...others,
  grpFlag: {
    is: 'Group', x: 108, midY: 0, width: 92, height: 92, parts: {
      imgBtm: { is: 'Picture', midX: 0, midY: 0, width: 92, height: 92 }, imgHead: { is: 'Picture', midX: 0, midY: -4, width: 56, height: 56 },
    },
  },
} satisfies Parts<'role' | 'role2'>;

/** A legion in the ranking of legions. */
export class LegionBossRankItem3 extends LegionBossRankItem<typeof skin> {
  static override skin: object = skin;

  protected override showLegion(legion: Partial<carmy_boss.ArmyRank>): void {
    const { imgBtm, imgHead } = this.ui, { army_icon = 0, army_photo = 0 } = legion;
    super.showLegion(legion);
    // A path that is missing clears the picture, so a row that is used again doesn't keep another
    // legion's flag.
    imgBtm.source = PathUtil.getLegionFlagImg(army_photo) ?? null;
    imgHead.source = PathUtil.getLegionIconImg(army_icon) ?? null;
  }
}
