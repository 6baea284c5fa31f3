/*
 * Draws one mode of the cross-server window: its name, when its groups are made anew, and a line
 * for each server. The data is one entry of the server's answer, which CrossView has filtered and
 * sorted. A countdown on the reset label asks CrossCtrl for fresh groups, and these come back
 * through CrossModel to the open window, not to this row.
 */
import type { contests } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { asText, TextFlow } from '../../framework/util/TextFlowMaker';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { Stamp } from '../../framework/util/timeStyles';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleHelper } from '../../role/RoleHelper';
import { onPaper, rowBack } from '../../ui/kit/look';
import { CrossCtrl, crossTypes } from './CrossCtrl';

const skin = {
  self: { is: 'Self', percentWidth: 100 },
  imgBack: rowBack,
  grpAll: {
    is: 'Group', left: 24, right: 24, top: 0, column: { gap: 10, pad: { top: 16, bottom: 18 } }, parts: {
      grpHead: {
        is: 'Group', row: { gap: 6 }, parts: { labName: { is: 'Label', ...onPaper.heading }, labReset: { is: 'Label', ...onPaper.heading } },
      },
      labServers: { is: 'Label', ...onPaper.body, lineGap: 8 },
    },
  },
} satisfies Parts;

/** A mode across servers: who plays it together, and until when. */
export class CrossItemView extends BaseItemRender<contests.CrossMode, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { act_type, left_time, cinfo = [] } = this.data, { labName, labReset, labServers } = this.ui;
    // Lang is widened here because its keys are put together from act_type, and a key may have no
    // text.
    const texts: Partial<Record<string, unknown>> = Lang, end = utilHooks.serverTime() + left_time;
    labName.text = `${texts[`CROSS_NAME${act_type}`] ?? ''}　${Lang.CROSS_RESET_TIME}`;
    // A fixed text for the mode goes before the date that is worked out from left_time.
    labReset.text = `${texts[`CROSS_TIME${act_type}`] ?? DateUtils.getFormatByTimeStamp(end, Stamp.MONTH_AND_DAY)}`;
    // Sorted as a copy, so the server's message keeps its order: ids 12, 3, 7 are listed as 3, 7,
    // 12.
    labServers.runs = TextFlow(cinfo.toSorted((a, b) => a.server_id - b.server_id).map(lineOf).join('\n'));
    // A left_time of 0 is passed on as 0, not as the present moment. The empty callback leaves the
    // label as it was set above; the other asks for all kinds, since the answer replaces the whole
    // list.
    TimeDownController.until(labReset, left_time && end, () => {}, () => CrossCtrl.ins().sendUiMsg(crossTypes));
  }
}

/**
 * A server without a name is shown by its id.
 */
const lineOf = ({ server_id, servername, world_grade, is_self }: contests.CrossServer) =>
  StringUtils.format(Lang.CROSS_SERVER_INFO, asText(RoleHelper.serAndName(servername ?? server_id)), world_grade) +
  (is_self ? Lang.CROSS_THIS_SERVER : '');
