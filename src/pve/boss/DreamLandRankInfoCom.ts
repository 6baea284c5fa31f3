/*
 * Small panel with the three best scores and the player's own standing below them. Its owner
 * passes in the general info, and each call rewrites every changing label, so nothing remains from
 * an earlier ranking.
 */
import type { dreamland } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseView } from '../../framework/view/BaseView';
import { full, onInk } from '../../ui/kit/look';

/**
 * Indexes into both the ranking and the numbered labels; the skin needs a labName and a labJifen
 * for each.
 */
const PLACES = [0, 1, 2];
/**
 * Lines lie 30 apart: places 0 to 2 at y 44, 74 and 104, the player's own at 134.
 */
const line = (place: number) => ({ y: 44 + 30 * place, size: 20 });

const skin = {
  self: { is: 'Self', width: 320, height: 172 },
  imgBack: { is: 'Ink', ...full },
  labTitle: { is: 'Label', ...onInk.strong, size: 22, x: 16, y: 10, text: '总积分排行' },
  labName0: { is: 'Label', ...onInk.body, ...line(0), x: 16 },
  labName1: { is: 'Label', ...onInk.body, ...line(1), x: 16 },
  labName2: { is: 'Label', ...onInk.body, ...line(2), x: 16 },
  labJifen0: { is: 'Label', ...onInk.strong, ...line(0), right: 16 },
  labJifen1: { is: 'Label', ...onInk.strong, ...line(1), right: 16 },
  labJifen2: { is: 'Label', ...onInk.strong, ...line(2), right: 16 },
  labOwn: { is: 'Label', ...onInk.good, ...line(3), x: 16 },
  labOwnJifen: { is: 'Label', ...onInk.good, ...line(3), right: 16 },
} satisfies Parts;

/** The best three of the dreamland, and how the player stands among all. */
export class DreamLandRankInfoCom extends BaseView<typeof skin> {
  static override skin: object = skin;

  setRankInfo({ rinfo = [], sinfo }: Partial<dreamland.S2c_boss_ui>): void {
    const { ui } = this, percent = sinfo?.rank_percent;
    for (const place of PLACES) {
      const row = rinfo[place];
      // The cast lets the computed key pass as one known label. A place nobody holds is left
      // blank.
      ui[`labName${place}` as 'labName0'].text = row ? `${place + 1}. ${row.name}` : '';
      ui[`labJifen${place}` as 'labJifen0'].text = row ? CommonUtils.transNum(row.jifen) : '';
    }
    // A percent of 0 or none at all reads as not listed.
    ui.labOwn.text = `${sinfo?.name ?? ''} ${percent ? StringUtils.format(Lang.DREAMLAND_TXT_RANK_RATE, percent) : Lang.NOT_LISTED}`;
    // A score of 0 is left blank here, whereas the rows above write it out.
    ui.labOwnJifen.text = sinfo?.jifen ? CommonUtils.transNum(sinfo.jifen) : '';
  }
}
