import type { immortal } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { RewardHelp } from '../../records/RewardHelp';
import { RoleModel } from '../../role/RoleModel';
import { ConfirmBuyUseMonWin1 } from '../../ui/dialog/ConfirmBuyUseMonWin1';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { HeroModel } from '../HeroModel';
import { ImmortalCtrl } from './ImmortalCtrl';
import { ImmortalHelper } from './ImmortalHelper';
import { ImmortalModel } from './ImmortalModel';
import { runePages } from './runePages';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  imgBack: { is: 'Scenery', bottom: 0, source: 'bg_dengshen_shenyin1_jpg', touchable: true },
  comTopView: { is: 'TopStrip', moneys: [0, 2] },
  paper: {
    is: 'Paper', left: 12, right: 12, top: 100, bottom: 6, parts: {
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 28, text: '重置后，已点亮的天道符文全部熄灭，并返还消耗的材料' },
      listPage: { is: 'List', rowClass: 'ImmortalWenItem', midX: 0, top: 76, reuse: false, row: { gap: 18 } },
      head: { is: 'Heading', top: 276, text: '重置返还' },
      scroBack: {
        is: 'ListBox', ...across, top: 330, bottom: 190, empty: '尚未激活天道', parts: {
          listBack: { is: 'List', rowClass: 'BasePropItem', grid: { columns: 5, gap: 26, gapY: 16, pad: { left: 8, top: 10 } } },
        },
      },
      listMeterial: { is: 'CostRows', midX: 0, bottom: 128 },
      btnDo: { is: 'GoldButton', midX: 0, bottom: 34, label: '重 置' },
    },
  },
} satisfies Parts;

/** Takes the runes of a hero back; what they have cost returns. */
export class ImmortalResetTapView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  private heroId = 0;

  override onAdded(): void {
    const model = ImmortalModel.ins();
    this.heroId = HeroModel.ins().currentHeroId;
    this.ui.comTopView.setTitScoure('img_public_chongzhi_ysz_png');
    this.addTouchEvent(this.ui.btnDo, this.reset);
    // An answer for the hero before him may come late.
    this.observe(model.postImRuneRinfoBack, ({ rinfo, heroId }) => heroId === this.heroId && this.showRewards(rinfo));
    this.observe(model.postRuneResetBack, () => {
      model.actTianDao = [];
      this.refresh();
    });
    this.showRewards();
    this.refresh();
  }

  private refresh() {
    const model = ImmortalModel.ins();
    ImmortalCtrl.ins().sendRuneRinfo(this.heroId);
    model.disImmorDa(model.ImmortalHeros[this.heroId]);
    this.ui.listPage.rows.replaceAll(runePages());
    this.ui.listMeterial.show(ImmortalHelper.getResetCost().map(({ type, num }) => ({ type, needNum: num })));
  }

  private showRewards(rinfo?: immortal.S2c_rune_rinfo['rinfo']) {
    this.ui.listBack.rows.replaceAll(RewardHelp.allRewardInfo(rinfo));
  }

  private reset() {
    const { type = 0, num: needNum = 0 } = ImmortalHelper.getResetCost()[0] ?? {};
    if (!ImmortalModel.ins().ImmortalHeros[this.heroId]?.runes.length) return Toast.popTip(Lang.IMM_RESET_TIP);
    ConfirmBuyUseMonWin1.show({
      content: Lang.IMM_RESET_CONFIRM.replace('{0}', '{0}{1}'),
      moneyInfo: { type, needNum },
      cbFun: (button) => {
        if (button !== 1) return;
        if (RoleModel.ins().getMoneyValue(type) < needNum) Toast.popTip(Lang.LIFE_RESET_TIP1);
        else ImmortalCtrl.ins().sendRuneReset(this.heroId);
      },
    });
  }
}
