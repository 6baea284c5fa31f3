/*
 * Shows one team of the dream with its name, power, magic wares and heroes. The data is only an
 * index; everything else is read from DawnUnrealModel when the data is set. Taps lead on to
 * sharing the team or to a closer look at a hero.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { full, onPaper } from '../../ui/kit/look';
import type { DreamSlots } from './DUArrayMagicItemCon';
import type { OtherHero } from '../../social/information/OtherHero';
import { Share, ShareHelper } from '../../social/share/ShareHelper';
import { DawnUnrealModel } from './DawnUnrealModel';

const skin = {
  self: { is: 'Self', width: 688, height: 264 },
  paper: {
    is: 'Card', ...full, parts: {
      labTeam: { is: 'Label', ...onPaper.heading, left: 26, top: 20 },
      labPower: { is: 'Label', ...onPaper.note, left: 172, top: 27 },
      btnShare: { is: 'PaperButton', left: 318, top: 16, width: 92, height: 50, label: '分享' },
      magics: { is: 'DUArrayMagicItemCon', right: 26, top: 14 },
      list: { is: 'List', rowClass: 'DawnHeroItem', midX: 0, top: 92, reuse: false, row: { gap: 16 } },
    },
  },
} satisfies Parts;

/** A team of the dream; its data is its number, from 0 on. */
export class DawnTeamItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // Shared teams count from 1, so the first team, 0 here, goes out as 1.
    this.addTouchEvent(this.ui.btnShare, () => ShareHelper.open({ shareType: Share.DAWN, shareData: this.data + 1 }));
    this.addEUIEvent(this.ui.list, 'rowTap', ({ data }) => {
      // The ids of all lent heroes go along, not just those of this team. Object.keys gives text,
      // so they are turned back into numbers.
      Vopen('DUHeroMainView', data.item as OtherHero, true, Object.keys(DawnUnrealModel.ins().heroDataMap).map(Number));
    });
  }

  protected override dataChanged(): void {
    const { labTeam, labPower, magics, list } = this.ui, index = this.data, model = DawnUnrealModel.ins(), heroes = model.heroesOf(index);
    labTeam.text = Lang.DAWN_TEAMS[index] ?? '';
    // The power is the sum of the scores; a hero without one counts as 0.
    labPower.text = StringUtils.format(Lang.DAWN_POWER, CommonUtils.transNum(heroes.reduce((sum, { Score = 0 }) => sum + Score, 0)));
    const slots: DreamSlots = { data: model.slotsOf(index), index };
    magics.data = slots;
    list.rows.replaceAll(heroes);
  }
}
