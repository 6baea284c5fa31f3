/*
 * Fills the window that celebrates a new level: the level itself, a card with what has opened, and
 * the rewards. `open` takes the server's message, and `justOpened` adds the functions gathered in
 * `ActivateModel.untold`, emptying that set as it reads it. `close` reports to ActivateModel,
 * whose queue may then bring back a window that had to wait. `open` does not ask that queue for
 * leave itself.
 */
import type { role } from '../../build/types/messages';
import type { Parts, Touch } from '../engine';
import { Conf } from '../framework/config/Conf';
import { Lang } from '../framework/config/Lang';
import { DisplayUtils } from '../framework/util/DisplayUtils';
import { BaseWin } from '../framework/view/BaseWin';
import { RewardHelp } from '../records/RewardHelp';
import type { BasePropItemWithName } from '../ui/item/BasePropItemWithName';
import { landInTurn } from '../ui/kit/arriveNow';
import { darkVeil, full, onPaper, onPicture } from '../ui/kit/look';
import { GiftBagEffect4List } from '../ui/reward/GiftBagEffect4List';
import { ActivateModel } from './ActivateModel';

const TITLE = 'img_js_jiesuan_shengjichengon_ysz_png';
/** Of the functions that open with a level only so many are told. */
const MOST = 6;

/**
 * Nested parts are reached by name straight from `this.ui`, so a part renamed here must be renamed
 * in the methods below too.
 */
const skin = {
  backRect: darkVeil,
  twContainer: {
    is: 'Group', ...full, parts: {
      grpAll: {
        is: 'Group', midX: 0, midY: 40, column: { gap: 26, alignX: 'middle' }, childrenTouchable: true, parts: {
          grpLevel: {
            is: 'Group', width: 220, height: 180, parts: {
              imgGlow: { is: 'Picture', midX: 0, midY: 0, width: 240, height: 240, source: 'kit/glow' },
              lblGrade: { is: 'Label', ...onPicture.title, size: 96, midX: 0, top: 16 },
              lblLevel: { is: 'Label', ...onPicture.heading, midX: 0, bottom: 6, text: '玩家等级' },
            },
          },
          list: { is: 'List', rowClass: 'BasePropItemWithName', row: { gap: 46, pad: { left: 20, right: 20, top: 10, bottom: 10 } } },
          card: {
            is: 'Paper', width: 600, parts: {
              grpOpen: {
                is: 'Group', left: 30, right: 30, top: 24, bottom: 26, column: { gap: 14, alignX: 'middle' }, parts: {
                  headOpen: { is: 'Heading', width: 540, text: '新功能开启' },
                  lblOpen: { is: 'Label', ...onPaper.body, maxWidth: 540, alignX: 'middle', lineGap: 10 },
                },
              },
            },
          },
          labClose: { is: 'Label', ...onPicture.note },
        },
      },
    },
  },
  comRewardView: { is: 'ComRewardBg', midX: 0, midY: -350 },
} satisfies Parts;

/** The player has reached a level: what it brings, and what opens with it. */
export class ActivateLevelUpPopView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private effect4List: GiftBagEffect4List | undefined;

  override initUI(): void {
    super.initUI();
    const { list, labClose } = this.ui;
    list.onRowMade = (_, row) => ((row as BasePropItemWithName).isDark = true);
    this.effect4List = new GiftBagEffect4List(list);
    labClose.text = Lang.CLOSE_EMPTY_TIPS;
  }

  override open({ grade, rinfo = [] }: role.S2c_UpReward): void {
    super.open();
    this.showRewardTitle();
    this.setImgTitle(TITLE);
    const { lblGrade, lblOpen, card, grpLevel } = this.ui, opened = justOpened();
    lblGrade.text = `${grade}`;
    lblOpen.text = opened.join('\n');
    // A level with which nothing opens shows no card, just the number and the rewards.
    DisplayUtils.setVisibleAndLayout(card, !!opened.length);
    landInTurn([grpLevel, card]);
    this.effect4List!.updateSource(RewardHelp.allRewardInfo(rinfo));
  }

  /**
   * The queue is told last, when this window has been closed and its effect stopped.
   */
  override close(): void {
    super.close();
    this.effect4List?.stop();
    ActivateModel.ins().closePriorityCheck('ActivateLevelUpPopView');
  }

  /** A tap on a reward shows its tip; any other one closes. */
  override onTouchTap({ hit }: Touch): void {
    const { list } = this.ui;
    // A hit on the list itself, beside its rows, counts as a tap outside.
    if (hit === list || !list.holds(hit)) this.closeSelf();
  }
}

/** The functions that have opened with this level, and with those that were reached before it in one go; the latest first. */
function justOpened(): string[] {
  const model = ActivateModel.ins(), { untold } = model;
  // Functions that wait for no level count as 0, and the filter below drops them.
  const levelOf = (id: number) => Conf.ActivateData[id]?.Valum?.RoleGrade ?? 0;
  const opened = [...untold].filter((id) => levelOf(id) && model.funcIsOpen(id, false)).sort((a, b) => levelOf(b) - levelOf(a));
  // The whole set goes, with what the filter dropped and what lies beyond `MOST`, so none of it is
  // told with a later level.
  untold.clear();
  // Cuts the first line up to its last 开启, and the last line where there are several: 玩家达到20级开启群英殿
  // leaves 群英殿.
  return opened.slice(0, MOST).map((id) => Conf.ActivateData[id]!.Info.replace(/^.*开启|\n.*$/g, ''));
}
