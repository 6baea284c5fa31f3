/*
 * Lets the player choose which of a hero's things are to be taken off, and previews what comes
 * back. The choice lives in HeroModel as chooseId, not in this window: a touch changes it there
 * and asks for a new preview, and the answer redraws both ticks and rewards. The button sends the
 * same chooseId, and the window closes when the reset is reported.
 */
import type { hero as messages } from '../../../build/types/messages';
import type { Rarity } from '../../bag/smelt/RarityCheck';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { RewardHelp } from '../../records/RewardHelp';
import { across, onPaper } from '../../ui/kit/look';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 760, parts: {
      hero: { is: 'AvatarItemBigView', left: 40, top: 92, touchable: false },
      labTake: { is: 'Label', ...onPaper.strong, left: 190, top: 90 },
      ticks: { is: 'List', rowClass: 'RarityCheck', left: 190, top: 130, reuse: false, grid: { columns: 2, gap: 70, gapY: 4 } },
      labGets: { is: 'Label', ...onPaper.strong, midX: 0, top: 262 },
      scroll: {
        is: 'ListBox', ...across, top: 304, bottom: 128, parts: {
          list: { is: 'List', rowClass: 'BasePropItem', grid: { columns: 5, gap: 20, gapY: 14, pad: { left: 30, top: 8, bottom: 8 } } },
        },
      },
      btnDo: { is: 'GoldButton', midX: 0, bottom: 34 },
    },
  },
} satisfies Parts;

/** What a hero wears and has learnt goes before he can be set back: all of it at one press, or what the player ticks. */
export class HeroOneKeyGoBackView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_yxht_ysz_png';
  private hero: HeroItemInfo | null = null;

  override initUI(): void {
    super.initUI();
    const { labTake, labGets, ticks, btnDo } = this.ui, model = HeroModel.ins();
    labTake.text = Lang.HERO_BACK_TAKE;
    labGets.text = Lang.HERO_BACK_GETS;
    btnDo.label = Lang.HERO_ONE_KEY_BACK;
    this.addTouchList(ticks, ({ item }) => {
      // The present tick goes out reversed, 0 for a ticked row and 1 for an unticked one. This
      // must come before the preview, which reads the changed chooseId.
      model.postSellId(item.rare, item.isChosen ? 0 : 1);
      this.preview(model.chooseId);
    });
    this.addTouchEvent(btnDo, () => HeroCtrl.ins().sendOneKeyReset(this.hero!.Id, model.chooseId));
    this.observe(model.postOneResetRewardPre, this.show);
    this.observe(model.postoneKeyResetBack, () => this.closeSelf());
  }

  override open(hero: HeroItemInfo): void {
    super.open();
    // Needed before the preview is requested, since that and the button both read the Id from
    // here.
    this.hero = hero;
    this.ui.hero.data = hero;
    // The first preview asks for every kind in ResetConfData.
    this.preview(Object.keys(Conf.ResetConfData).map(Number));
  }

  private preview(ids: readonly number[]) {
    HeroCtrl.ins().sendgetOneResetRewardPre(this.hero!.Id, ids);
  }

  /**
   * Fields that are absent from the answer count as empty lists, which clears the ticks or the
   * rewards.
   */
  private show({ ids = [], normal_ids = [], rinfo = [] }: Partial<messages.S2c_heroOneKeyReset>) {
    const { ticks, list } = this.ui;
    // normal_ids decides which rows exist and ids which are ticked: [1, 3] with [3] gives two
    // rows, the second ticked. `rare` carries the id of the kind here, because the row type is
    // shared with the star ranks.
    ticks.rows.replaceAll(normal_ids.map((id): Rarity => {
      return { rare: id, name: Conf.ResetConfData[id]?.Name ?? '', isChosen: ids.includes(id) };
    }));
    // What disposeRewardInfo returns for each entry is joined into one flat list.
    list.rows.replaceAll(rinfo.flatMap((one) => RewardHelp.disposeRewardInfo(one)));
  }
}
