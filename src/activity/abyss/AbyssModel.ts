/*
 * Keeps the last state of the abyss and posts each new one to its listeners. The state is stored
 * before the post, since they read it back through the getter.
 */
import type { themeactivity } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { WinPushMgr } from '../../framework/view/WinPushMgr';

export type AbyssInfo = themeactivity.S2c_abyss_mainui;

const openIn = ({ chapters = [] }: AbyssInfo) => chapters.filter(({ is_open }) => is_open).length;

/** The abyss. It tells "LAST_STAGE_REF" with the chapter that has just opened. */
export class AbyssModel extends BaseModel {
  private info: AbyssInfo | undefined;

  get mainUISuc(): AbyssInfo | undefined {
    return this.info;
  }
  set mainUISuc(info: AbyssInfo | undefined) {
    // Counted before the old state is overwritten. The first state opens no window; going from 1
    // open chapter to 2 does, with 2 as its chapter.
    const before = this.info && openIn(this.info), now = info ? openIn(info) : 0;
    this.info = info;
    this.postMainUI();
    if (before && now > before) WinPushMgr.addWin({ view: 'AbyssNewChapterOpen', param: [now], doViews: ['ThemeActivityView'] });
  }

  @post
  postMainUI(): void {}
}
