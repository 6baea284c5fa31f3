import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { BaseWin } from '../../../framework/view/BaseWin';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { across, onPaper } from '../../../ui/kit/look';
import { pointTitle } from './pulseTitles';
import { SoulSpulseHelper } from './SoulSpulseHelper';
import { SoulSpulseModel } from './SoulSpulseModel';

const LATER = 3;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, in: { allHave: { height: 560 }, noSkill: { height: 410 }, noAtt: { height: 350 } }, parts: {
      scrAttrs: { is: 'ListBox', ...across, top: 84, height: 230, in: { noAtt: { visible: false } }, parts: {
        listAttrs: { is: 'List', rowClass: 'SoulAttrRow', grid: { columns: 2, gap: 12, gapY: 10 } },
      } },
      scrSkills: { is: 'ListBox', ...across, top: 330, height: 126, in: { noSkill: { visible: false }, noAtt: { top: 84 } }, parts: {
        listSkills: { is: 'List', rowClass: 'SoulSkillRow', column: { gap: 10 } },
      } },
      grpSoul: {
        is: 'Group', midX: 0, bottom: 30, height: 44, row: { gap: 8, alignY: 'middle' }, parts: {
          labSoulTip: { is: 'Label', ...onPaper.body, text: '已注入灵能' },
          imgSoul: { is: 'Picture', width: 44, height: 44 }, labSoul: { is: 'Label', ...onPaper.strong },
        },
      },
    },
  },
} satisfies Parts<'allHave' | 'noSkill' | 'noAtt'>;

/** What an active point gives. */
export class SoulSpulsePiontDetailView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override background = true;

  override open(point: number): void {
    super.open();
    const { arr, skillNo } = SoulSpulseHelper.getPiontsTotall([point]), { listAttrs, listSkills, imgSoul, labSoul } = this.ui;
    this.state = !arr.length ? 'noAtt' : skillNo.length ? 'allHave' : 'noSkill';
    this.setImgTitle(pointTitle(SoulSpulseModel.ins().mapNo));
    TimerMgr.ins().setDelayFrame(LATER, () => {
      listAttrs.rows.replaceAll(arr);
      listSkills.rows.replaceAll(skillNo);
      imgSoul.source = PropItemInfo.getSmallIconUrl('soulpower');
      labSoul.text = `${Conf.SoulSpulsePointInfo[point]!.NeedSoul}`;
    }, this, []);
  }
}
