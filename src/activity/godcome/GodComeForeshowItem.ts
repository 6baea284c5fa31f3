/*
 * Shows one god of the preview: face, name, skills and when he comes. The row brings just his
 * number and the days until his turn; the rest is looked up in the settings, and the time is
 * reckoned from the next settlement in the model.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { PathUtil } from '../../framework/util/PathUtil';
import { DAY } from '../../framework/util/seconds';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { FateTempleModel } from '../../pve/fatetemple/FateTempleModel';
import { full, onInk, onPicture } from '../../ui/kit/look';
import { GodComeModel } from './GodComeModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 320 },
  imgBack: { is: 'Ink', ...full },
  imgRing: { is: 'Picture', x: 18, y: 18, width: 100, height: 100, source: 'kit/round-gold' },
  imgMask: { is: 'Picture', x: 25, y: 25, width: 86, height: 86, source: 'kit/round-gold' },
  imgFace: { is: 'Picture', x: 25, y: 25, width: 86, height: 86 },
  labName: { is: 'Label', ...onPicture.heading, x: 136, y: 28 },
  labTime: { is: 'Label', ...onInk.strong, size: 22, x: 136, y: 74 },
  listSkill: { is: 'List', rowClass: 'DreamLandBossSkillView', x: 18, y: 132, row: { gap: 8 } },
  labDesc: { is: 'Label', ...onInk.note, size: 20, left: 22, right: 22, bottom: 16, lineGap: 6 },
} satisfies Parts;

/** A god who is there, or comes after so many days. */
export class GodComeForeshowItem extends BaseItemRender<{ readonly boss: number; readonly days: number }, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { boss, days } = this.data, { imgFace, imgMask, labName, labTime, listSkill, labDesc } = this.ui;
    const { Name, Icon } = Conf.MonsterData[Conf.GodsBoss[boss]!.Monster]!;
    // Gods count from 1 and this list from 0, so god 3 is read at place 2. A god without an entry
    // shows no skills and no words.
    const { BossSkill = [], BossSkillDesc = [] } = Conf.GodsConf.BossSkill[boss - 1] ?? {};
    imgFace.source = PathUtil.getAvatarSmallImgPath(Icon);
    // The mask has the same place and size as the face, which is thereby cut to its shape.
    imgFace.clip = imgMask;
    labName.text = Name;
    listSkill.rows.replaceAll(FateTempleModel.ins().getSkillCfgs(BossSkill));
    labDesc.runs = TextFlow(BossSkillDesc.join('\n'));
    // The next god, with days 1, comes at the settlement itself; one with days 3 comes two days
    // after it.
    showTimeLeft(labTime, GodComeModel.ins().settlement + (days - 1) * DAY, { words: Lang.GODCOME_COMES });
    // Must follow the countdown, whose text it replaces: for days 0 the moment reckoned above is
    // already past.
    if (!days) labTime.text = Lang.GODCOME_HERE;
  }
}
