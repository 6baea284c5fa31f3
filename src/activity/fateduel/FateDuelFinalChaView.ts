/*
 * Shows the final chapter's boss, the player's best damage and the steps of damage that bring
 * rewards, and starts the battle. The model's postFinalChapInfoBack leads to show, which redraws
 * the window from finalChaData and chapterData. A battle result makes the window ask for the
 * chapter again, and that answer leads back to show. The layout comes from finalSkin, which
 * FateDuelFinalChaView2 uses with another scene.
 */
import { FightModel } from '../../battle/flow/FightModel';
import type { Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, glimpse, onInk, onPaper, onPicture } from '../../ui/kit/look';
import { FateDuelCtrl } from './FateDuelCtrl';
import { FINAL } from './FateDuelHelper';
import type { HurtStep } from './FateDuelHurtRow';
import { FateDuelModel } from './FateDuelModel';

export const finalSkin = (scene: string) => ({
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1096, title: '最终章', parts: {
      grpBoss: {
        is: 'Group', ...across, top: 84, height: 336, parts: {
          view: glimpse(scene, 600, 336),
          grpFigure: { is: 'Group', midX: 0, bottom: 44, touchable: false, childrenTouchable: false },
          labBoss: { is: 'Label', ...onPicture.title, size: 30, midX: 0, top: 14 },
          imgFoot: { is: 'Picture', left: 0, right: 0, bottom: 0, height: 48, source: 'kit/name-plate' },
          labBest: { is: 'Label', ...onInk.body, size: 22, midX: 0, bottom: 10 },
        },
      },
      scroll: { is: 'ListBox', ...across, top: 436, bottom: 156, parts: {
        list: { is: 'List', rowClass: 'FateDuelHurtRow', column: { gap: 10 } },
      } },
      labLeft: { is: 'Label', ...onPaper.body, midX: 0, bottom: 116 },
      btnFight: { is: 'GoldButton', midX: 0, bottom: 30, label: '挑 战' },
    },
  },
} as const satisfies Parts);

const skin = finalSkin('ui2/bg/duel_sky.jpg');

/** The final chapter of a duel of fate: the boss who cannot fall, and what damage to him brings. */
export class FateDuelFinalChaView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * Handed to FateDuelCtrl.fight by the button; a subclass with another kind of battle overrides
   * it.
   */
  protected readonly fightType: number = 70;
  /**
   * Null until show first has data, then kept for later refreshes.
   */
  private boss: BaseUIEntity | null = null;

  override initUI(): void {
    super.initUI();
    const model = FateDuelModel.ins();
    this.addTouchEvent(this.ui.btnFight, () => FateDuelCtrl.ins().fight(this.fightType, FINAL));
    this.refreshOn(this.show, model.postFinalChapInfoBack);
    // Does not redraw by itself: best damage and battles left change on screen only when the new
    // answer arrives.
    this.refreshOn(() => FateDuelCtrl.ins().sendfateDuelFinalChapter(), ...FightModel.ins().on('EVENT_FIGHT_RESULT'));
  }

  private show() {
    const { finalChaData, chapterData } = FateDuelModel.ins(), { labBoss, labBest, labLeft, list, grpFigure } = this.ui;
    // Without data the window stays as the skin describes it.
    if (!finalChaData) return;
    // The boss needs a row in MonsterData, as taking a name out of undefined would throw.
    const { boss_no, max_hurt, hlist = [] } = finalChaData, { Name, Modle_Q } = Conf.MonsterData[boss_no]!;
    labBoss.text = Name;
    // Created only once, since show runs again after battles and would otherwise put another
    // figure into grpFigure each time.
    this.boss ??= createDB({ dbName: Modle_Q, aniName: STAND }, 0, 0, grpFigure);
    labBest.runs = TextFlow(StringUtils.format(Lang.FATEDUEL_BEST_HURT, ColorUtil.DARK_COMMON_YELLOW, CommonUtils.transNum(max_hurt)));
    // Battles left come from the chapter data, not from the final chapter's own answer, and count
    // as 0 while that is missing.
    labLeft.runs = TextFlow(
      StringUtils.format(Lang.EXPEDITION_ARENA_BATTLE_NUM, ColorUtil.NEW_COMMON_GREEN, chapterData?.left_battlecnt ?? 0),
    );
    // A step counts as reached from exactly its damage on: with a best of 500, steps of 300 and
    // 500 are reached and one of 800 is not.
    list.rows.replaceAll(hlist.map((step): HurtStep => ({ ...step, isReached: max_hurt >= step.hurt })));
  }
}
