/*
 * Announces a ranking in a window with its banner, the reward for the first place and two ways on.
 * The kind given to open picks the looks, the activity type and the reward, and is kept for the
 * buttons, which are wired once in initUI and read it when tapped.
 */
import type { LimitRankConditionRewardConfig } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { onPaper } from '../../ui/kit/look';
import { LimitActivateModel } from '../limited/LimitActivateModel';
import { OSLimitActTypes } from '../rankKinds';
import { LimitRankModel } from './LimitRankModel';
import { rankLooks } from './rankLooks';

/**
 * These lead WelfareView to the page of the rankings; the kind follows them as the third argument.
 */
const RANKINGS = [7, 56] as const;
const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 650, title: '冲榜开启', parts: {
      banner: { is: 'Banner', midX: 0, top: 84 },
      labFirst: { is: 'Label', ...onPaper.heading, midX: 0, top: 356, text: '榜首奖励' },
      list: { is: 'List', midX: 0, top: 406, rowClass: 'BasePropItem', row: { gap: 20 } },
      btnSee: { is: 'BlueButton', midX: -140, bottom: 36, label: '查看榜单' },
      btnGo: { is: 'GoldButton', midX: 140, bottom: 36, label: '立即参与' },
    },
  },
} satisfies Parts;

/** What the first of a ranking gets, and the ways to it and to its points. */
export class TowerRwRankActShowView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private kind = 0;

  override initUI(): void {
    super.initUI();
    const { btnSee, btnGo } = this.ui;
    this.addTouchEvent(btnSee, () => {
      this.closeSelf();
      // If WelfareView is already open it is left as it stands, and closing this window is enough
      // to get back to it.
      if (!Vmgr.getView('WelfareView')) Vopen('WelfareView', ...RANKINGS, this.kind);
    });
    this.addTouchEvent(btnGo, () => {
      this.closeSelf();
      LimitRankModel.ins().openServerRankJump(this.kind);
    });
  }

  override open(kind = 0): void {
    super.open();
    this.kind = kind;
    const { banner, list } = this.ui, { name, about, banner: art } = rankLooks[kind]!, type = OSLimitActTypes[kind]!;
    // The first row of the table holds the top places. For kind 2 it is looked up under activity
    // type 27; a type without rows leaves first undefined, and the list is then not filled.
    const [first]: LimitRankConditionRewardConfig[] = Object.values(Conf.LimitRankConditionRewardConfig[type] ?? {});
    banner.source = art;
    banner.title = name;
    banner.text = about;
    // The window closes by way of expire when the activity's time is up, so it can't go on
    // inviting players to a ranking that has ended.
    banner.until(LimitActivateModel.ins().getActTimeByActType(type), () => this.expire());
    if (first) list.rows.replaceAll(PropType.getFirstRewardList(first.RewardNo));
  }
}
