/*
 * Draws a skill icon with its lock, corner mark and optional name, and opens DestinySkillTip on a
 * tap. The entry comes from DestinyHelper and is passed on to the tip unchanged.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { onPicture } from '../../ui/kit/look';
import type { DestinySkillEntry } from './DestinyHelper';

const NAME = '【{0}】';

const skin = {
  self: { is: 'Self', width: 132, height: 124, childrenTouchable: false },
  imgBack: { is: 'Picture', midX: 0, top: 0, width: 96, height: 96, source: 'kit/slot' },
  imgIcon: { is: 'Picture', midX: 0, top: 5, width: 86, height: 86 },
  imgCorner: { is: 'Picture', right: 8, top: -6, width: 36, height: 36 },
  imgLock: { is: 'Picture', midX: 0, top: 30, width: 32, height: 38, source: 'kit/lock' },
  labName: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, top: 94, visible: false, in: { downName: { visible: true } } },
} satisfies Parts<'downName'>;

/** A skill that destiny brings; a tap says what it does. */
export class DestinySkill extends BaseItemRender<DestinySkillEntry, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The entry is read at the moment of the tap, so a row that has been given another skill opens
    // the tip for that one.
    this.addTouchEvent(this, () => Vopen('DestinySkillTip', this.data));
  }

  protected override dataChanged(): void {
    const { labName, imgIcon, imgLock, imgCorner } = this.ui;
    const { skillNo, isAct, icon, corner, currentState } = this.data;
    // The skin knows only "downName", which shows the name; another value, such as the helper's
    // default "noName", becomes the plain state and leaves it hidden.
    this.state = currentState === 'downName' ? currentState : '';
    labName.text = StringUtils.format(NAME, Conf.HeroSkillDes[skillNo]?.SkillName ?? '');
    imgIcon.source = PathUtil.getSkillImgPath(icon);
    // One value drives both marks: a skill not yet gained is grey and locked.
    imgIcon.greyed = imgLock.visible = !isAct;
    imgCorner.source = corner || null;
  }
}
