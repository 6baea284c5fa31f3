/*
 * Shows the three panes of a contest window with made-up sides, rounds and votes, or all of them
 * empty. On opening, each pane is given its data once, together with a stage that all three have
 * in common; after that the tabs only switch which pane is visible. Buttons inside the panes
 * answer with a toast.
 */
import type { ContestSide } from '../../hero/formation/ContestSide';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseWin } from '../../framework/view/BaseWin';
import type { ContestPair, ContestStage } from '../../pvp/match/ContestMatch';
import { full } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';

const skin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'ui2/bg/duel_sky.jpg' },
  imgShade: { is: 'Plate', ...full, colour: 0x1a1238, alpha: 0.25 },
  grpPanel: {
    is: 'Group', left: 0, right: 0, top: 84, bottom: 136, parts: {
      pane0: { is: 'MyMatchPane' }, pane1: { is: 'BracketPane' }, pane2: { is: 'GuessPane' },
    },
  },
  comTopView: { is: 'TopStrip', title: '赛事' },
  foot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 20, midY: 0 },
      tabs: { is: 'InkTabs', left: 140, right: 24, midY: 0, items: '我的比赛|对阵|竞猜' },
    },
  },
} satisfies Parts;

/**
 * The first box is open and filled, the second open with number 0, the third closed. As a function
 * it reads Conf when a window opens, not when the module loads.
 */
const boxes = () => [1001, 0, 0].map((magicNo, i) => ({ pos: i + 1, isOpen: i < 2, magicNo, conf: Conf.MagicData[magicNo] }));
const spirits = [1, 2, 3, 4].map((Pos) => ({ Pos, isOpen: Pos < 3 }));
/**
 * Hero numbers count up from first: 1001 gives the heroes 1001 to 1005 and the assistant 1006.
 */
const side = (Name: string, Score: number, first: number): ContestSide => ({
  Uid: first, Name, Score, SerName: '云海', Photo: first, Grade: 87, Magics: boxes(), Spirits: spirits,
  Hinfo: [0, 1, 2, 3, 4].map((i) => ({ Pos: i + 1, No: first + i, Rare: 6 + i, Grade: 80 + i })),
  Assist: { Pos: 0, No: first + 5, Rare: 5, Grade: 60 },
});

/** The panes of contests, and what they look like while there is nothing to see. */
export class SampleContestView extends BaseWin<typeof skin> {
  static override skin = skin;

  override open(isEmpty = false, tab = 0): void {
    super.open();
    // The order of the panes must match that of the tabs, since an index picks the pane.
    const { pane0, pane1, pane2, tabs } = this.ui, panes = [pane0, pane1, pane2];
    const own = side('醉卧千灯照晚舟', 326000, 1001), other = side('归鸿', 298000, 1010);
    const say = (text: string) => () => Toast.popTip(text);
    const stage: ContestStage = {
      title: '八强赛', words: '竞猜剩余：{0}', end: utilHooks.serverTime() + 95, done: say('下一阶段'),
      ways: [{ label: '阵容', icon: 'lineup', go: say('阵容') }, { label: '奖励', icon: 'gift', go: say('奖励') }],
    };
    // The second pair shows the edge cases: the own side hidden and nobody on the other.
    const teams: ContestPair[] = isEmpty ? [] : [[own, other], [{ ...own, isHidden: true }, undefined]];
    // Spreading false adds nothing, so an empty pane has neither a winner nor a watch button's
    // callback.
    pane0.show({ ...stage, teams, empty: '本届赛事没有你的比赛', ...(!isEmpty && { winner: 0, watch: say('观看') }) });
    pane1.show({
      ...stage, tabs: ['甲组', '乙组', '决赛'], empty: '还没有对阵', choose: (place) => Toast.popTip(`${place}`),
      rounds: isEmpty ? [] : [[{ names: ['归鸿', '云中客'], winner: 0, canWatch: true }, { names: ['凌霄', '飞絮'] }], [{ names: ['归鸿', ''] }]],
    });
    // The votes stand at 30 to 10, three quarters for the left.
    const guess = { lVote: 30, rVote: 10, iconType: 'cash', iconNum: 500, isGray: isEmpty, fun: (place: number) => Toast.popTip(`${place}`) };
    pane2.show({ ...stage, teams, guess, chat: 8, ...(!isEmpty && { watch: say('观看') }) });
    const show = () => panes.forEach((pane, i) => (pane.visible = i === tabs.selectedIndex));
    this.addEUIEvent(tabs, 'selected', show);
    tabs.selectedIndex = tab;
    // Called directly as well, so that the first view doesn't depend on whether setting the index
    // raises the event.
    show();
  }
}
