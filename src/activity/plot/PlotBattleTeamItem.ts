/*
 * Shows a side's fighters in a row of five small cells. `show` goes through the places and looks
 * for the fighter whose `pos` matches, so the order of the list doesn't matter and gaps stay
 * visible.
 */
import type { themeactivity } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { GuildRelicHeroInfo } from '../../records/GuildRelicHeroInfo';
import type { GuildHeroItem } from '../../ui/head/GuildHeroItem';
import { GuildRelicConst } from '../../ui/head/GuildRelicConst';

const SIDE = 96;
const SIZE = 0.5;
const APART = 51;

/**
 * Places count from 1, so place 1 lies at x 0 and place 3 at 102.
 */
const at = (pos: number) => ({ is: 'GuildHeroItem', x: APART * (pos - 1), y: 0, scale: SIZE }) as const;

/**
 * Four steps of 51 and one cell of 96 × 0.5 give a width of 252.
 */
const PlotBattleTeamItemSkin = {
  self: { is: 'Self', width: APART * 4 + SIDE * SIZE, height: SIDE * SIZE },
  comHero1: at(1), comHero2: at(2), comHero3: at(3), comHero4: at(4), comHero5: at(5),
} satisfies Parts;

/** The line-up of a side, place by place. */
export class PlotBattleTeamItem extends BaseView<typeof PlotBattleTeamItemSkin> {
  static override skin: object = PlotBattleTeamItemSkin;

  show(team: readonly themeactivity.PlotFighter[]): void {
    const { NOT_HERO, HAVE_HERO } = GuildRelicConst.HERO_ITEM_TYPE;
    for (let place = 1; place <= GuildRelicConst.TEAM_HERO_NUM; place++) {
      // The cell is found by its name in the skin, so `TEAM_HERO_NUM` must not exceed the cells
      // declared there.
      const one = team.find(({ pos }) => pos === place), cell = this.part<GuildHeroItem>(`comHero${place}`)!;
      cell.showAddIcon = false;
      // An empty place gets data too, otherwise a cell used before would keep its old hero.
      cell.data = one
        ? Object.assign(new GuildRelicHeroInfo(one.hero_no), {
            ItemType: HAVE_HERO, FashionNo: one.fashion_no, Grade: one.grade, Rare: one.rare, Pos: one.pos,
          })
        : Object.assign(new GuildRelicHeroInfo(), { ItemType: NOT_HERO });
    }
  }
}
