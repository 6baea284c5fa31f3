/*
 * Lets the party use a spring in the maze, either to rest as a whole or to wake one fallen hero.
 * `open` receives the cell and whether the spring can be used; `showHeroes` lists the wounded from
 * `MazeModel` whenever the chapter changes. Both buttons end in `rest`, which sends the request
 * through `MazeCtrl` and closes the window when the answer is there.
 */
import { Conf } from '../../framework/config/Conf';
import type { List, Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { lockUntil } from '../../framework/util/lockUntil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { HeroModel } from '../../hero/HeroModel';
import type { HeadWithRage } from '../../ui/head/MonsterHeadWithRageItem';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { MazeCtrl } from './MazeCtrl';
import { MazeModel } from './MazeModel';

/**
 * Full health on the scale of `wounds`: a hero with 2,500 has a quarter left, and one with 0 has
 * fallen.
 */
const WHOLE = 10_000;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 800, title: '阵营之泉', parts: {
      imgCamp: { is: 'Picture', left: 34, top: 92, width: 60, height: 60 },
      labDesc: { is: 'Label', ...onPaper.body, left: 112, right: 34, top: 84, lineGap: 6 },
      scroll: { is: 'ListBox', ...across, top: 204, bottom: 136, empty: '大家都安然无恙', parts: {
        list: { is: 'List', rowClass: 'MazeCampItem', grid: { columns: 5, gap: 24, gapY: 16, pad: { top: 8, left: 12 } } },
      } },
      labFar: { is: 'Label', ...onPaper.note, midX: 0, bottom: 60 },
      grpDown: { is: 'Group', midX: 0, bottom: 34, row: { gap: 40 }, parts: {
        btnWake: { is: 'BlueButton', label: '唤 醒' },
        btnRest: { is: 'GoldButton', label: '全队休整' },
      } },
    },
  },
} satisfies Parts;

/** A spring on the way: the party rests once, or wakes somebody who has fallen. */
export class MazeCampView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private passId = 0;

  override initUI(): void {
    super.initUI();
    const { btnWake, btnRest } = this.ui;
    // Hero 0 stands for the whole party: `MazeCtrl.rest` then leaves `heroId` out of the request.
    this.addTouchEvent(btnRest, () => this.rest(0, Lang.MAZE_CAMP_REST));
    this.addTouchEvent(btnWake, () => this.wake());
    this.refreshOn(this.showHeroes, ...MazeModel.ins().on('CHAPTER'));
  }

  /** `campId` is the camp whose heroes become wholly well. */
  override open(campId: number, passId: number, mayRest: boolean): void {
    super.open();
    const { imgCamp, labDesc, grpDown, labFar } = this.ui;
    this.passId = passId;
    imgCamp.source = `com_camp_${campId}_png`;
    labDesc.text = StringUtils.format(Lang.MAZE_CAMP_DESC, HeroConfigsHelper.getCampName(campId));
    // Someone who may not rest can still look at the wounded; the note takes the place of both
    // buttons.
    grpDown.visible = mayRest;
    labFar.text = mayRest ? '' : Lang.MAZE_FAR;
  }

  private get heroes(): List<HeadWithRage> {
    return this.ui.list as unknown as List<HeadWithRage>;
  }

  /** All who are wounded, the fallen first. */
  private showHeroes() {
    const { wounds = [] } = MazeModel.ins().mainTemp ?? {}, heroes = HeroModel.ins();
    // `filter` makes a new array, so sorting it leaves the order in the model alone. Wounds whose
    // hero is not in `HeroModel` drop out.
    const rows = wounds.filter(({ hp }) => hp < WHOLE).sort((a, b) => a.hp - b.hp).flatMap(({ heroId, hp, rage }) => {
      const hero = heroes.getHeroInfoById(heroId);
      // Each row inherits from the hero and carries health and rage itself, so the shared hero in
      // `HeroModel` is not written to.
      return hero ? [Object.assign(Object.create(hero) as HeadWithRage, { heroHp: hp, heroMaxHp: WHOLE, heroRage: rage })] : [];
    });
    this.heroes.rows.replaceAll(rows);
    // Rows rise by health, so the first one tells whether anybody has fallen. If so it is chosen
    // beforehand; otherwise nothing is, and waking is disabled.
    this.heroes.selectedIndex = rows[0]?.heroHp === 0 ? 0 : -1;
    this.ui.btnWake.enabled = rows[0]?.heroHp === 0;
  }

  private wake() {
    const hero = this.heroes.selectedItem;
    // The button is enabled as soon as one hero has fallen, but the player may have picked one who
    // is merely wounded, so the choice is checked here again.
    if (!hero || hero.heroHp) return Toast.popTip(Lang.MAZE_CAMP_CHOOSE);
    this.rest(hero.Id!, StringUtils.format(Lang.MAZE_CAMP_WOKE, Conf.HeroData[hero.HeroNo!]?.Name));
  }

  private rest(heroId: number, words: string) {
    // The spring helps once: a second tap would be refused.
    lockUntil(this);
    // The callback runs before `MazeCtrl` stores the new chapter, so the tip and the closing come
    // ahead of the refresh.
    MazeCtrl.ins().rest(this.passId, heroId, () => {
      Toast.popTip(words);
      this.closeSelf();
    });
  }
}
