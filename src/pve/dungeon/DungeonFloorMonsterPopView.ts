/*
 * The window shows the monsters at one place of the board, what beating them brings and the heroes
 * who can be sent. Apart from the place's seq it keeps no state: each refresh reads board, monster
 * and heroes anew from DungeonFloorModel. Taps on a hero go to the model through the hero rows,
 * and the fight button asks the model for the choice and hands it to DungeonFloorCtrl. Once the
 * monster is gone from the board, the next refresh closes the window.
 */
import type { dungeon } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { PropType } from '../../records/PropType';
import { Toast } from '../../ui/toast/Toast';
import { across, onPaper } from '../../ui/kit/look';
import { DungeonFloorConfHelp } from './DungeonFloorConfHelp';
import { DungeonFloorCtrl } from './DungeonFloorCtrl';
import { DungeonFloorModel } from './DungeonFloorModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 770, parts: {
      labName: { is: 'Label', ...onPaper.heading, left: 34, top: 78 },
      labGrade: { is: 'Label', ...onPaper.note, right: 34, top: 82 },
      grpEnemies: {
        is: 'Inset', ...across, top: 122, height: 156, parts: {
          listMonster: { is: 'List', rowClass: 'DungeonFloorHeadWithRageItem', midX: 0, midY: 0, row: { gap: 20 } },
        },
      },
      labReward: { is: 'Heading', midX: 0, top: 296, text: '战胜可得' },
      listReward: { is: 'List', rowClass: 'BasePropItem', midX: 0, top: 344, row: { gap: 16 } },
      labHero: { is: 'Heading', midX: 0, top: 460 },
      listHero: { is: 'List', rowClass: 'DungeonFloorMyHeroRender2', midX: 0, top: 512, row: { gap: 18 } },
      btnFight: { is: 'GoldButton', midX: 0, bottom: 32, label: '挑 战' },
    },
  },
} satisfies Parts;

/** Who stands at a place of the board, and which hero fights him. */
export class DungeonFloorMonsterPopView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private seq = 0;

  override initUI(): void {
    super.initUI();
    this.setTitle(Lang.DUNGEON_FLOOR_TITLE_MONSTER_POP);
    this.ui.labHero.text = Lang.DUNGEON_FLOOR_CHOOSE_HERO;
    this.addTouchEvent(this.ui.btnFight, this.fight);
  }

  override open(seq: number): void {
    super.open();
    // The seq is kept before refresh is registered, because refresh finds its monster by it.
    this.seq = seq;
    const model = DungeonFloorModel.ins();
    // The model posts postUseItemUpd at the end of postUseItem, when heroes, monsters and drops
    // are already changed, so refresh sees the finished board. Choosing a hero is not among these
    // events, as the hero rows follow it themselves.
    this.refreshOn(this.refresh, ...model.on('update_base_info'), model.postUpdateBattleResult, model.postUseItemUpd);
  }

  private refresh() {
    const { baseInfo: board } = DungeonFloorModel.ins(), monster = board?.monsters.find(({ seq }) => seq === this.seq);
    // He has fallen meanwhile.
    if (!board || !monster) return this.closeSelf();
    const { labName, labGrade, listMonster, listReward, listHero } = this.ui, [first] = monster.monsters;
    const rank = DungeonFloorConfHelp.isBoss(this.seq) ? Lang.DUNGEON_FLOOR_BOSS : Lang.DUNGEON_FLOOR_GUARD;
    // The first unit gives name and grade for the whole group. Without one the name stays empty
    // and the grade reads 1.
    labName.text = `${rank}　${Conf.MonsterData[first?.monsterNo ?? 0]?.Name ?? ''}`;
    labGrade.text = StringUtils.format(Lang.DUNGEON_FLOOR_MONSTER_LV, first?.grade ?? 1);
    listMonster.rows.replaceAll(monster.monsters.map(headOf));
    // The reward depends on both the floor and the place. Where the configuration has no row, the
    // number 0 is looked up.
    listReward.rows.replaceAll(PropType.getFirstRewardList(Conf.DungeonFloorCnf[board.floor]?.[this.seq]?.RewardNo ?? 0));
    listHero.rows.replaceAll(board.heros);
  }

  private fight() {
    // The model falls back to the first living hero, so a fight can start without a tap on
    // anybody. Nothing comes back only when all have fallen; then the window stays open and a tip
    // is shown.
    const hero = DungeonFloorModel.ins().getChoosedMyHeroId();
    if (!hero) return Toast.popTip(Lang.DUNGEON_FLOOR_FIGHT_TIPS2);
    DungeonFloorCtrl.ins().C2sStartBattle(hero, this.seq);
    this.closeSelf();
  }
}

/**
 * Brings a monster into the shape that parse2HeroRageItemData gives heroes, so both can use the
 * same head. Rage is fixed at 0 here, and an unknown monster counts as Rare 1.
 */
const headOf = ({ monsterNo, grade, maxHp, hp }: dungeon.Unit) => {
  return { HeroNo: monsterNo, Rare: Conf.MonsterData[monsterNo]?.Rare ?? 1, Grade: grade, heroMaxHp: maxHp, heroHp: hp, heroRage: 0 };
};
