/*
 * Shows the ranking by likes, using the common ranking window with its own row class, helper and
 * note. The window calls ask with a callback; the request goes out through LuxuryGiftCtrl, and the
 * model's event hands list and own rank to that callback.
 */
import type { cpfleaguechampion_hof } from '../../../build/types/messages';
import type { Label, Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { onPaper } from '../../ui/kit/look';
import { RankWin, rankWinSkin, type ShowRanks } from '../../ui/rank/RankWin';
import { FameHallRankItem } from './FameHallRankItem';
import { FameRankHelper } from './FameRankHelper';
import { LuxuryGiftCtrl } from './LuxuryGiftCtrl';
import { LuxuryGiftModel } from './LuxuryGiftModel';

const { groupBg } = rankWinSkin;

/**
 * The nested parts are spread again at each level, since replacing groupBg outright would drop its
 * other parts.
 */
const skin = {
  ...rankWinSkin,
  groupBg: {
    ...groupBg, parts: {
      ...groupBg.parts,
      lblNote: { is: 'Label', ...onPaper.note, midX: 0, top: 88 },
      scroll: { ...groupBg.parts.scroll, in: { single: { top: 126 } } },
    },
  },
} satisfies Parts<'single'>;

type Ranking = Partial<cpfleaguechampion_hof.S2c_like_rank>;

/** Who was liked most in the fame hall. */
export class FameHallRankView extends RankWin {
  static override skin: object = skin;
  override titNameSource = 'img_biaoti_phb_ysz_png';
  protected override readonly rowClass = FameHallRankItem;
  protected override readonly helper = FameRankHelper;
  private show: ShowRanks | undefined;

  override initUI(): void {
    super.initUI();
    this.part<Label>('lblNote')!.text = Lang.PLATFORM_FAMEHALL_TIPS2;
    // An answer that comes before ask has stored a callback is ignored.
    this.observe(LuxuryGiftModel.ins().getFameHallRank, ({ list, myRank }: Ranking) => this.show?.(list, myRank));
  }

  protected override ask(show: ShowRanks): void {
    // Stored before the request, so the answer finds it.
    this.show = show;
    LuxuryGiftCtrl.ins().getFameHallRank();
  }
}
