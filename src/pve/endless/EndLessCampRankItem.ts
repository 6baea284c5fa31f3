/*
 * Fills a ranking row with layer and wave, and with the best hero if the reply brought one. The
 * camp is not part of the server's row: `EndLessCampRankView` adds it, and the tap on the hero
 * needs it.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { PropItemInfo } from '../../records/PropItemInfo';
import { onPaper } from '../../ui/kit/look';
import { CmnRankItem } from '../../ui/rank/CmnRankItem';
import type { RankItem } from '../../ui/rank/RankItem';
import { RankRowSkin } from '../../ui/rank/rankSkins';
import { EndLessCampCtrl } from './EndLessCampCtrl';

const skin = {
  ...RankRowSkin,
  lblScore: { is: 'Label', ...onPaper.strong, right: 20, midY: 0, alignX: 'end', lineGap: 6 },
  hero: { is: 'BasePropItem', right: 118, midY: 0, scale: 0.74, visible: false },
} satisfies Parts<'own' | 'top' | 'other'>;

/** A place in the ranking of a camp: how far he came, and of the first ones their best hero. */
export class EndLessCampRankItem extends CmnRankItem<typeof skin> {
  static override skin: object = skin;

  protected override setUI({ roleInfo }: RankItem): void {
    // A place that nobody holds has no `roleInfo`; the empty object then leaves the text blank and
    // the hero hidden.
    const { lblScore, hero } = this.ui, { level, wave, heros = [], camp } = roleInfo?.extar ?? {}, [best] = heros;
    lblScore.text = level ? StringUtils.format(Lang.CAMPENDLESS_FAR, level, wave) : '';
    hero.visible = !!best;
    // Stops here so that no hero is built from nothing.
    if (!best) return;
    hero.data = PropItemInfo.createHeroItem(best, false);
    hero.setClickEvent(() => EndLessCampCtrl.ins().lookRankHeroInfos(camp, Number(roleInfo!.uid), best.Id));
  }
}
