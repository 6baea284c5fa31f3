/*
 * Shows a list of switches for battle effects and tells the player on closing if the settings
 * differ from those at opening. `open` copies the settings, then hands `onData` to `refreshOn`
 * with the model's `postFightEffect`. `onData` builds the rows from `RoleModel`, and `close`
 * compares the model with the copy. The window itself changes no setting: a row carries its state
 * in `select` and its identity in `tag`.
 */
import type { role } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Toast } from '../../ui/toast/Toast';
import { RoleModel } from '../../role/RoleModel';
import { Effects, type EffectSwitch } from './EffectListItem';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 664, parts: {
      scroll: { is: 'ListBox', left: 26, right: 26, top: 84, bottom: 28, parts: {
        list: { is: 'List', rowClass: 'EffectListItem', column: { gap: 10 } },
      } },
    },
  },
} satisfies Parts;

/** Which effects of skills battles leave out. */
export class EffectSettingView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private before: role.S2c_Close_Effect_MainUI | null = null;

  override open(): void {
    super.open();
    this.setTitle(Lang.SETTING_CHECK3);
    // A deep copy, since changes made in place in the model would otherwise show up in `before`
    // too and hide the difference.
    this.before = structuredClone(RoleModel.ins().effSetting);
    this.refreshOn(this.onData, RoleModel.ins().postFightEffect);
  }

  onData(): void {
    const { isCloseAll, isCloseQueen, isCloseElf, heroNos = [] } = RoleModel.ins().effSetting ?? {};
    const heroes = Conf.CloseBattleEffect.heros.map((no): EffectSwitch => (
      { desc: StringUtils.format(Lang.EFFECT_SETTING_HERO, Conf.HeroData[no]!.Name), select: heroNos.includes(no), tag: no }
    ));
    this.ui.list.rows.replaceAll([
      { desc: Lang.EFFECT_SETTING_GOD, select: !!isCloseQueen, tag: Effects.MAGIC_WARES },
      { desc: Lang.EFFECT_SETTING_ELF, select: !!isCloseElf, tag: Effects.SPIRITS },
      { desc: Lang.EFFECT_SETTING_ALL, select: !!isCloseAll, tag: Effects.ALL }, ...heroes,
    ]);
  }

  /**
   * Without a record at either end there is nothing to compare, so the answer is false. The order
   * of hero numbers does not matter: [3, 5] against [5, 3] is no change, while [3, 7] has the same
   * length but its 7 was not there before.
   */
  isChange(): boolean {
    const { before } = this, now = RoleModel.ins().effSetting;
    if (!before || !now) return false;
    const isSame = (['isCloseAll', 'isCloseQueen', 'isCloseElf'] as const).every((key) => before[key] === now[key]);
    return !isSame || before.heroNos.length !== now.heroNos.length || now.heroNos.some((no) => !before.heroNos.includes(no));
  }

  override close(): void {
    super.close();
    if (this.isChange()) Toast.popTip(Lang.EFFECT_SETTING_INFORCE);
  }
}
