/*
 * Shows the guard of a cell with his looks, power, heroes and rewards, the recommended magic ware
 * and a box to skip the fight. The base class stores the trigger and fills the rewards, and open
 * adds what is special to a guard. The skip setting lives in RelicModel: a touch only sends the
 * wish, and showSkip draws what the model holds. RelicEventBigBossView builds on this class with a
 * skin of its own.
 */
import type { jet_throne } from '../../../../build/types/messages';
import type { Parts, Ui } from '../../../engine';
import { call } from '../../../framework/event/features';
import { onSetback } from '../../../framework/net/setback';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { PathUtil } from '../../../framework/util/PathUtil';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { Vopen } from '../../../framework/view/ViewMgr';
import { Func } from '../../../gate/Func';
import { onPaper, onPicture, small } from '../../../ui/kit/look';
import { RelicCtrl } from '../RelicCtrl';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';
import { EleType } from '../RelicTowerMapHelper';
import { RelicEventChallengeView } from './RelicEventChallengeView';
import { FIGHT_HEIGHT, fightBelow, fightView } from './RelicEventSkin';

/** His hall, and what is said of him there. */
export const guardView = {
  imgBg: { is: 'Picture', ...fightView },
  imgBoss: { is: 'Picture', midX: 0, top: 96, width: 240, height: 240 },
  imgName: { is: 'Picture', left: 48, top: 98, height: 44 },
  grpFight: {
    is: 'Group', left: 48, top: 304, row: { gap: 6, alignY: 'middle' }, parts: {
      imgPower: { is: 'Picture', width: 34, height: 34, source: 'icon/funcicons/power.png' }, labFight: { is: 'Label', ...onPicture.heading },
    },
  },
  grpRecom: {
    is: 'Group', right: 48, top: 98, column: { gap: 4, alignX: 'middle' }, touchable: false, parts: {
      magicIcon: { is: 'Picture', width: 72, height: 72 }, labRecom: { is: 'Label', ...onPicture.note, text: '推荐法宝' },
    },
  },
  btnRecord: { is: 'InkButton', ...small, width: 120, height: 56, right: 48, top: 286, label: '记录' },
} satisfies Parts;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: FIGHT_HEIGHT, title: '神使', parts: {
      ...guardView,
      ...fightBelow,
      grpSkip: {
        is: 'Group', right: 44, bottom: 50, row: { gap: 8, alignY: 'middle' }, parts: {
          cbxSkip0: { is: 'Check' }, labSkip: { is: 'Label', ...onPaper.note, text: '跳过' },
        },
      },
    },
  },
} satisfies Parts;

type GuardParts = Ui<typeof skin>;

const USUAL = ['img_sxzd_guaiwu1_png', 'img_sxzd_guaiwu_putong_ysz_png', 'img_sxzd_bossdi_lan_png'] as const;
/**
 * Each entry keeps the order figure, name, hall, the same in which open hands them to the three
 * pictures. Kinds of cell not listed here get USUAL.
 */
const looks: Readonly<Record<number, readonly [figure: string, name: string, hall: string]>> = {
  [EleType.LORD]: ['img_sxzd_guaiwu3_png', 'img_sxzd_guaiwu_shouling_ysz_png', 'img_sxzd_bossdi_hong_png'],
  [EleType.ELITE]: ['img_sxzd_guaiwu2_png', 'img_sxzd_guaiwu_ermeng_ysz_png', 'img_sxzd_bossdi_zi_png'],
};

/** A guard: nobody passes him by. */
export class RelicEventGuardView extends RelicEventChallengeView {
  static override skin: object = skin;

  protected get guard(): GuardParts {
    // The type promises the whole guard skin, yet a subclass may bring one without the skip parts.
    // Those must be looked up with part before use, as initUI does.
    return this.ui as GuardParts;
  }

  override initUI(): void {
    super.initUI();
    const { btnRecord } = this.guard, model = RelicModel.ins();
    // The trigger is read at the touch, when open has already stored it; during initUI there is
    // none yet.
    this.addTouchEvent(btnRecord, () => Vopen('RelicEvRecordsChallengeView', this.trigger!.in_degree));
    if (!this.part('cbxSkip0')) return;
    // Sends the opposite of the stored setting: 0 when is_skip is 1, otherwise 1.
    this.addTouchEvent(this.guard.cbxSkip0, () => RelicCtrl.ins().sendSetSkip(model.uiInfo?.is_skip ? 0 : 1));
    this.refreshOn(this.showSkip, model.postSetSkip);
    // A setback draws the box from the model again, so it does not go on showing a wish that was
    // not stored.
    onSetback(this.showSkip, this);
  }

  override open(trigger: jet_throne.S2c_Trigger): void {
    super.open(trigger);
    const { imgBoss, imgName, imgBg, labFight } = this.guard, { battle_type = 0, score = 0, hero_info } = trigger.com_guard ?? {};
    // Depends on the trigger stored by super.open, as cell goes through it. Without a config for
    // the cell the kind is 0, and the lookup ends in looks[0] ?? USUAL.
    [imgBoss.source, imgName.source, imgBg.source] = looks[this.cell?.EleType ?? 0] ?? USUAL;
    this.fightType = battle_type;
    labFight.text = CommonUtils.transNum(score);
    this.setHeroList(hero_info);
    this.showMagic();
  }

  private showMagic() {
    const { grpRecom, magicIcon } = this.guard, isOpen = ActivateUtils.checkIsOpen(Func.MAGIC_WARES);
    // The magic feature is asked only once it is open to the player, and only about the first ware
    // recommended. Without a ware the whole group is hidden, so no label stands there without its
    // icon.
    const ware = isOpen && call('MagicModel.getMagicInfoById', RelicHelp.getMagicRecomCnf()[0] ?? 0);
    grpRecom.visible = !!ware;
    if (ware) magicIcon.source = PathUtil.getIconPath(ware.ItemNo);
  }

  private showSkip() {
    const { cbxSkip0, grpSkip } = this.guard, model = RelicModel.ins();
    cbxSkip0.selected = !!model.uiInfo?.is_skip;
    // The box gets its value even when the group is hidden, so it is right as soon as the group is
    // shown.
    grpSkip.visible = model.canShowSkip();
  }
}
