/*
 * Extends the shared dreamland ranking row with a replay button and a badge, and moves the damage
 * labels aside to make room.
 */
import type { Parts } from '../../engine';
import { small } from '../../ui/kit/look';
import { DreamLandRankRow, DreamLandRankSkin } from './DreamLandRankRow';

const { grpHurt, ...row } = DreamLandRankSkin;

/**
 * The button takes 14 + 100 = 114 from the right, so right: 126 leaves a gap of 12.
 */
const skin = {
  ...row,
  imgMy: { is: 'Badge', x: 108, top: 4, height: 28, text: '我', colour: 'gold', visible: false },
  grpHurt: { ...grpHurt, right: 126 },
  btnData: { is: 'PaperButton', ...small, width: 100, right: 14, midY: 0, label: '录像' },
} satisfies Parts<'own' | 'top' | 'other'>;

/** Somebody's best attempt at one boss, which can be seen again. */
export class DreamLandBossNowRankItem extends DreamLandRankRow<typeof skin> {
  static override skin: object = skin;
  override FightRecordViewKey = 'DreamLandBossNowRankView';

  protected override dataChanged(): void {
    super.dataChanged();
    // An entry without a fid has no replay button.
    this.ui.btnData.visible = !!this.data.fid;
  }
}
