/*
 * Opens a small window with a hero's portrait, name, role and description. Callers use show, which
 * hands the hero on to open, where the parts are filled from his config.
 */
import type { Parts } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { onPaper } from '../../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 296, title: '英雄定位', parts: {
      head: { is: 'AvatarItemView', left: 36, top: 96 },
      labName: { is: 'Label', ...onPaper.heading, left: 156, top: 100 },
      labRole: { is: 'Label', ...onPaper.good, left: 156, top: 146 },
      labInfo: { is: 'Label', ...onPaper.body, left: 36, top: 218, maxWidth: 528, lineGap: 8 },
    },
  },
} satisfies Parts;

/** Says what a hero is good for. */
export class HeroGuideWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  /**
   * Keeps the argument typed: Vopen passes it on to open, which expects a whole hero and not his
   * number.
   */
  static show(hero: HeroItemInfo): void {
    Vopen(HeroGuideWin, hero);
  }

  override open(hero: HeroItemInfo): void {
    super.open();
    // A hero without a config, or with gaps in it, gets empty texts, which also clear what an
    // earlier hero left.
    const { head, labName, labRole, labInfo } = this.ui, { Name = '', GachaFunction = '', Info = '' } = hero.config ?? {};
    head.data = hero;
    labName.text = Name;
    labRole.text = GachaFunction;
    labInfo.text = Info;
  }
}
