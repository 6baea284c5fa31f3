/*
 * Offers the other fight types that allow syncing and saves one line-up for all that are ticked,
 * in a single request. `open` captures the line-up in `copy`, taps flip the marks of the rows, and
 * the button runs `copy` for each ticked type.
 */
import type { battle } from '../../../../build/types/messages';
import type { Parts, RowTap } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseWin } from '../../../framework/view/BaseWin';
import { AssistFightHelp } from '../../../ui/head/AssistFightHelp';
import { across, onPaper } from '../../../ui/kit/look';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import type { SyncTarget } from './SyncRow';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 580, height: 760, title: '一键同步', parts: {
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 92, text: '把当前阵容用于勾选的玩法' },
      scroll: { is: 'ListBox', ...across, top: 134, bottom: 130, parts: {
        list: { is: 'List', rowClass: 'SyncRow', column: { gap: 10 } },
      } },
      btnSync: { is: 'GoldButton', midX: 0, bottom: 34, label: '同 步' },
    },
  },
} satisfies Parts;

/** Copies a line-up to other fight types. */
export class ArraySyncTipsView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * A bare placeholder until `open` replaces it with one that carries the line-up.
   */
  private copy: (type: number) => Parameters<FightCtrl['arraySetMoreFormation']>[0][number] = (battle_type) => ({ battle_type });

  override initUI(): void {
    super.initUI();
    const { list, btnSync } = this.ui;
    this.addTouchList(list, ({ item }: RowTap<SyncTarget>) => {
      item.isChosen = !item.isChosen;
      // The marks live in `isChosen`; clearing the list's own selection leaves several rows free
      // to be ticked.
      list.selectedIndex = -1;
      this.refresh(list.rows.items);
    });
    this.addTouchEvent(btnSync, () => {
      const chosen = (list.rows.items as SyncTarget[]).filter(({ isChosen }) => isChosen);
      FightCtrl.ins().arraySetMoreFormation(chosen.map(({ type }) => this.copy(type)));
      this.closeSelf();
    });
  }

  override open(type: number, ad_type: number, owarlist: readonly battle.unit[], assist_id: number | null): void {
    super.open();
    // The assist goes along just to types that admit one: for the others, or with a null id, the
    // key is left out altogether. Each copy gets its own array.
    this.copy = (battle_type) => ({
      battle_type, ad_type, owarlist: [...owarlist], ...(assist_id && AssistFightHelp.canAssist(battle_type) && { assist_id }),
    });
    // Keys of an object are strings, hence `Number`. The type being copied is left out.
    const others = Object.keys(Conf.HeroArrayName).map(Number).filter((one) => one !== type && Conf.HeroArrayName[one]!.Sync);
    this.refresh(others.map((one) => ({ type: one, isChosen: false })));
  }

  private refresh(targets: readonly SyncTarget[]) {
    // A tap passes the list's own items, so they are copied before the list is refilled from them.
    this.ui.list.rows.replaceAll([...targets]);
    this.ui.btnSync.enabled = targets.some(({ isChosen }) => isChosen);
  }
}
