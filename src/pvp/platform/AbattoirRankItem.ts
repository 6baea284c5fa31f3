/*
 * Fills one row of a ranking by cups: the count beside a cup picture and, below it, the name of
 * the tier that this count amounts to. The layout is the shared rank row with its score label
 * taken out and grpCups put in. The data comes from the raw league entry that the RankItem carries
 * in roleInfo.extar.
 */
import type { platform_league } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { onPaper, rankOnPaper } from '../../ui/kit/look';
import { CmnRankItem } from '../../ui/rank/CmnRankItem';
import type { RankItem } from '../../ui/rank/RankItem';
import { RankRowSkin } from '../../ui/rank/rankSkins';
import { AbattoirModel } from './AbattoirModel';

/** The names of higher tiers have the colour of the last one that is known. */
const LAST_COLOUR = 5;

const { lblScore: _, ...row } = RankRowSkin;

const skin = {
  ...row,
  grpCups: {
    is: 'Group', right: 24, midY: 0, column: { gap: 6, alignX: 'end' }, parts: {
      grpCount: {
        is: 'Group', row: { gap: 6, alignY: 'middle' }, parts: {
          imgCup: { is: 'Picture', width: 30, height: 30, source: 'icon_swjjc_jifen_png' }, labCups: { is: 'Label', ...onPaper.heading, size: 26 },
        },
      },
      labTier: { is: 'Label', ...onPaper.strong },
    },
  },
} satisfies Parts<'own' | 'top' | 'other'>;

/** Somebody in the ranking of the tiers. */
export class AbattoirRankItem extends CmnRankItem<typeof skin> {
  static override skin: object = skin;

  protected override setUI({ roleInfo }: RankItem): void {
    const { labCups, labTier } = this.ui, { get_cnt = 0 } = (roleInfo?.extar ?? {}) as Partial<platform_league.Rank>;
    // Cups for which the model finds no tier count as tier 1. An entry without get_cnt is looked
    // up with 0 cups.
    const { tierNo = 1 } = AbattoirModel.ins().getTierByCup(get_cnt) ?? {}, colours = Conf.PlatformTierTypeColor;
    labCups.text = `${get_cnt}`;
    labTier.text = Conf.PlatformLeagueTier[tierNo]?.TierName ?? '';
    // Row 5 must exist in the colour table, as its Rare is read without a check.
    labTier.colour = rankOnPaper[(colours[tierNo] ?? colours[LAST_COLOUR])!.Rare] ?? onPaper.strong.colour;
  }
}
