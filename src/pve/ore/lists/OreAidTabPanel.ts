/*
 * Lists the guild's requests for aid, newest first, with the player's remaining aids for today
 * below. The requests come from oreAidList and the count from tierInfo, both in OreModel, so the
 * two parts are drawn by separate methods.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { onPaper } from '../../../ui/kit/look';
import { ReportType } from '../OreConst';
import { OreModel } from '../OreModel';
import { OreRecordPane } from './OreRecordPane';

const skin = {
  self: { is: 'Self', percentWidth: 100 },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 0, bottom: 56, parts: { list: { is: 'List', rowClass: 'OreAidItem', column: { gap: 10 } } },
  },
  grpLeft: { is: 'Group', midX: 0, bottom: 4, row: { gap: 10, alignY: 'middle' }, parts: {
    labLeftTip: { is: 'Label', ...onPaper.body, text: '今日可援助次数' }, labLeft: { is: 'Label', ...onPaper.strong },
  } },
} satisfies Parts;

/** Who of the guild asks for aid, and how often the player can still give it. */
export class OreAidTabPanel extends OreRecordPane<typeof skin> {
  static override skin: object = skin;
  protected override readonly type = ReportType.AID;

  override onAdded(): void {
    super.onAdded();
    // The count rests on tierInfo, so it follows that post and not the arrival of records.
    this.refreshOn(this.showLeft, OreModel.ins().postUpdateTierInfo);
  }

  protected override showRecords(): void {
    const { scroll, list } = this.ui;
    scroll.empty = Lang.ORE_AID_EMPTY;
    // Sorting happens in place, so the model's own array is reordered too.
    this.fillList(list, OreModel.ins().oreAidList.sort((a, b) => b.aid_time - a.aid_time));
    scroll.askCommit();
  }

  private showLeft() {
    const { DefAidCnt } = Conf.OreBattleBase;
    // If DefAidCnt were 5 and aid_cnt 2, this would read 3/5; before tierInfo has arrived nothing
    // counts as used, which gives 5/5.
    this.ui.labLeft.text = `${DefAidCnt - (OreModel.ins().tierInfo?.aid_cnt ?? 0)}/${DefAidCnt}`;
  }
}
