import type { cpfleaguechampion } from '../../../build/types/messages';
import type { RowTap } from '../../engine';
import type { ArrayHero } from '../../ui/head/CmnArrayHero';
import { PeakPlayerFormationItem } from '../peak/top/PeakPlayerFormationItem';
import { LuxuryGiftCtrl } from './LuxuryGiftCtrl';

/** A team with which somebody came into the fame hall. */
export interface FameTeam extends cpfleaguechampion.PeakFormation {
  readonly season: number;
  readonly uid: number;
}

/** The same team, whose heroes can be looked at. */
export class PeakPlayerFormationItem2 extends PeakPlayerFormationItem {
  protected override addEvents(): void {
    super.addEvents();
    this.addEUIEvent(this.ui.listHero, 'rowTap', ({ data: { item: { heroNo, pos = 0 } } }: { data: RowTap<ArrayHero> }) => {
      const { season, uid } = this.data as FameTeam;
      if (heroNo) LuxuryGiftCtrl.ins().checkHeroInfo(season, uid, heroNo, pos);
    });
  }
}
