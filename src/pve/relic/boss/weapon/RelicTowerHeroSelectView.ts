/*
 * Offers the heroes who may take one weapon slot, filtered by camp through a tab. Opening it
 * stores the wanted rarity and the slot, works out the candidates from them and hands these to
 * campTab, which calls fill with the heroes to show. The slot is kept in a static field because
 * the rows and the sorting read it from the class, so it must be set before either of them runs.
 */
import type { Parts } from '../../../../engine';
import { Lang } from '../../../../framework/config/Lang';
import { CallFunc } from '../../../../framework/event/CallFunc';
import { ColorUtil } from '../../../../framework/util/ColorUtil';
import { StringUtils } from '../../../../framework/util/StringUtils';
import { TextFlow } from '../../../../framework/util/TextFlowMaker';
import { BaseWin } from '../../../../framework/view/BaseWin';
import { ExclusiveEquipHelper } from '../../../../hero/equip/exclusive/ExclusiveEquipHelper';
import { HeroModel } from '../../../../hero/HeroModel';
import { HeroConfigsHelper } from '../../../../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../../../../records/HeroItemInfo';
import { landInTurn } from '../../../../ui/kit/arriveNow';
import { across, onPaper } from '../../../../ui/kit/look';
import { RelicModel } from '../../RelicModel';

const RelicTowerSelectHeroSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 940, parts: {
      decsLb: { is: 'Label', ...onPaper.note, midX: 0, top: 88 },
      scroll: { is: 'ListBox', ...across, top: 128, bottom: 108, parts: {
        list: { is: 'List', rowClass: 'RelicTowerHeroItem', column: { gap: 10, pad: { top: 4, bottom: 8 } } },
      } },
      noMsg0: { is: 'EmptyNote', midX: 0, midY: 0, text: '没有符合条件的英雄', visible: false },
      campTab: { is: 'ComCampCarRarTab', midX: 0, bottom: 26 },
    },
  },
} satisfies Parts;

const ALL = 0;
/**
 * Rows that take part in the landing animation; those further down are simply there.
 */
const FIRST_ROWS = 6;

/** Who gets a stronger weapon in the relic tower. */
export class RelicTowerHeroSelectView extends BaseWin<typeof RelicTowerSelectHeroSkin> {
  static override skin: object = RelicTowerSelectHeroSkin;
  static override readonly keepUnderVisible = true;
  /** The slot that it was opened for last. */
  static idx = 1;
  override background = true;
  override showStyle = 3;
  override titNameSource = 'img_biaoti_yxxz_ysz_png';
  private Rare = 0;

  override open({ rare, idx }: { rare: number; idx: number }): void {
    super.open();
    const { decsLb, campTab } = this.ui;
    this.Rare = rare;
    // Must come before candidates and before the tab calls back: the slot's own hero, the order of
    // the rows and their buttons all depend on it.
    RelicTowerHeroSelectView.idx = idx;
    const colour = ColorUtil.getColorByQuality(rare, true);
    decsLb.runs = TextFlow(StringUtils.format(Lang.RELIC_EX_DESC3, colour, HeroConfigsHelper.getRareName(rare)));
    campTab.setHeros(this.candidates());
    campTab.setClickCallBackFun(new CallFunc(this.fill, this));
    // Comes last, as the tab needs both its heroes and its callback by then.
    campTab.callBackAgain();
  }

  /** The slot's own hero stays; those of other slots are taken. */
  private candidates(): HeroItemInfo[] {
    const { towerExDic, towerExList } = RelicModel.ins(), own = towerExDic[RelicTowerHeroSelectView.idx]?.hero_id;
    return HeroModel.ins().getHeroListByCampAndCareer(ALL).filter(({ Id, HeroNo, Rare }) => {
      // With hero 7 in slot 1 and hero 9 in slot 2, a window opened for slot 1 still offers 7 and
      // leaves out 9.
      const isTaken = Id !== own && towerExList.some(({ hero_id }) => hero_id === Id);
      // A hero without an exclusive weapon is left out, since there would be nothing to raise.
      return Rare >= this.Rare && !isTaken && !!ExclusiveEquipHelper.getExclusive(HeroNo, Id);
    });
  }

  private fill(heroes: HeroItemInfo[]) {
    const { scroll, list, noMsg0 } = this.ui;
    // A list still gliding from the last touch would move on after the jump to the top, so it is
    // stopped first.
    scroll.halt();
    scroll.scrollY = 0;
    // Sorts a copy, because sort works in place and the array belongs to the tab.
    list.rows.replaceAll([...heroes].sort((a, b) => worth(b) - worth(a)));
    noMsg0.visible = !heroes.length;
    // The rows have to be laid out before rowAt can hand them to the animation. With fewer than
    // six heroes the places without a row are dropped.
    list.settle();
    landInTurn(Array.from({ length: FIRST_ROWS }, (_, i) => list.rowAt(i)).filter((row) => row !== null));
  }
}

/** Those in the line-up against the boss first, then the slot's own hero, then by rank and level. */
function worth({ Id, Rare, Grade, HeroNo }: HeroItemInfo): number {
  // The large bonuses make the groups. Rare 5, Grade 3 and HeroNo 12 give 5000 + 30 + 12 = 5042;
  // in the slot that becomes 105042, and in the line-up 10005042.
  const { owarDic, towerExDic } = RelicModel.ins(), isOwn = towerExDic[RelicTowerHeroSelectView.idx]?.hero_id === Id;
  return (owarDic[Id] ? 10_000_000 : 0) + (isOwn ? 100_000 : 0) + 1000 * Rare + 10 * Grade + HeroNo;
}
