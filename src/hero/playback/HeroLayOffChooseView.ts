/*
 * Lets the player tick star ranks and announces the ticked ones through HeroModel, where
 * HeroLayOffView listens for them. The list and the confirm button share one array of ranks, so a
 * tick is stored in the rank object itself and read from there at the end.
 */
import type { Rarity } from '../../bag/smelt/RarityCheck';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { HeroModel } from '../HeroModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 480, parts: {
      labWords: { is: 'Label', ...onPaper.strong, midX: 0, top: 92 },
      list: { is: 'List', rowClass: 'RarityCheck', midX: 0, top: 146, reuse: false, grid: { columns: 3, gap: 24, gapY: 16 } },
      btnOk: { is: 'GoldButton', midX: 0, bottom: 34 },
    },
  },
} satisfies Parts;

/** The player chooses star ranks; heroes of these are to go. */
export class HeroLayOffChooseView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_yjxz_ysz_png';

  override initUI(): void {
    super.initUI();
    const { labWords, list, btnOk } = this.ui;
    labWords.text = Lang.HERO_LAYOFF_RANKS;
    btnOk.label = Lang.CONFIRM;
    const ranks = Object.keys(Conf.HeroDisband).map((key): Rarity => {
      // The ranks count from 1 and the names from 0: rank 3 takes RARE_NAME[2].
      return { rare: Number(key), name: Lang.RARE_NAME[Number(key) - 1] ?? '', isChosen: false };
    });
    list.rows.replaceAll(ranks);
    this.addTouchList(list, ({ item }) => {
      item.isChosen = !item.isChosen;
      // The object was changed in place, so the list has to be told which row to refresh.
      list.rows.touched(item);
    });
    this.addTouchEvent(btnOk, () => {
      const chosen = ranks.filter(({ isChosen }) => isChosen).map(({ rare }) => rare);
      // Returns before closing, so the player can still tick something.
      if (!chosen.length) return Toast.popTip(Lang.HERO_LAYOFF_NO_RANK);
      this.closeSelf();
      HeroModel.ins().dispatch('HERO_RARE_CHOOSE_FINISH', chosen);
    });
  }
}
