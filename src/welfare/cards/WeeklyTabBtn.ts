/*
 * Draws the tab of a weekly card: its title, a grey look while it is closed, a tag on the pack and
 * a red point. The view replaces the tab data with each answer, while the red point is read from
 * WeeklyCardModel and also changes between those.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RedPointModel } from '../../role/RedPointModel';
import { colours, full } from '../../ui/kit/look';
import { WeeklyCardModel } from './WeeklyCardModel';

/** The pack for who holds both cards. */
const PACK = 1003;

/**
 * Made by tabsOf in the view. index is the number of the card, such as 1002, and not the position
 * of the tab.
 */
export interface WeekTab {
  title: string;
  /** The number of the card. */
  index: number;
  isOpen: boolean;
}

const skin = {
  self: { is: 'Self', width: 116, height: 92 },
  imgBack: { is: 'Picture', ...full, source: 'kit/tab-ink-off', in: { selected: { source: 'kit/tab-ink-on' } } },
  label: {
    is: 'Label', midX: 0, midY: 0, size: 24, bold: true, alignX: 'middle', lineGap: 4, colour: colours.ink.word,
    in: { selected: { colour: 0x5a2c0c } },
  },
  imgTag: { is: 'Badge', left: -10, top: -12, text: '超值', scale: 0.9 },
  imgRed: { is: 'RedDot', right: -4, top: -6 },
} satisfies Parts<'selected'>;

/** The tab of a weekly card. */
export class WeeklyTabBtn extends BaseItemRender<WeekTab, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // Two sources can change the red point: the server's own red points, and a card's details, for
    // example when a day was taken.
    this.refreshOn(this.updateRP, RedPointModel.ins().postServerRPUpdate, ...WeeklyCardModel.ins().on('WEEKLY_INFO'));
  }

  protected override dataChanged(): void {
    const { label, imgTag } = this.ui, { title, index, isOpen } = this.data;
    label.text = title;
    // Only the look changes here; whether a closed tab may be chosen is decided by mayChoose in
    // the view.
    this.greyed = !isOpen;
    imgTag.visible = index === PACK;
    this.updateRP();
  }

  private updateRP() {
    this.ui.imgRed.visible = WeeklyCardModel.ins().getRedPoint(this.data.index);
  }
}
