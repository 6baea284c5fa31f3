/*
 * Lists the players of one audition and lets the user turn to another one with the select bar.
 * PeakMatchView hands in the running audition through setData, while a choice in the bar sends a
 * request whose answer arrives through postSwitchAudition. Both ways end in showList, which words
 * its description by idx. Here auditions count from 0, in the messages from 1.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { across, full, onPaper } from '../../../ui/kit/look';
import type { SelectChoice } from '../../../ui/select/SelectRow';
import { PeakPart } from '../PeakPart';

const SEEN = 5;

const skin = {
  self: { is: 'Self', ...full },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 4, bottom: 0, parts: {
      imgNoMsg: { is: 'Picture', midX: 0, midY: 0, source: 'peak14_png', visible: false },
      labDesc: { is: 'Label', ...onPaper.note, left: 30, top: 22, width: 370 },
      scroll: {
        is: 'ListBox', ...across, top: 92, bottom: 20, parts: { list: { is: 'List', rowClass: 'PeakMatchAuditionItem', column: { gap: 10 } } },
      },
      selectBar: { is: 'CommonSelectBar', right: 30, top: 20, width: 230 },
    },
  },
} satisfies Parts;

/** How an audition stands; the others can be looked at too. */
export class PeakMatchAudition extends PeakPart<typeof skin> {
  static override skin: object = skin;
  private idx = 0;
  /** The audition that runs. */
  private current = -1;

  /** The audition that is shown, from 0 on. */
  get selIdx(): number {
    return this.idx;
  }

  setData({ sheet, preList }: cpfleaguechampion.S2c_match): void {
    // isElsewhere has to be worked out before current is overwritten. With current 1 and idx 1,
    // sheet 3 moves the page on to idx 2; with idx 0 it stays and asks for sheet 1 again. On the
    // first call current is -1, so the page follows.
    const { selectBar } = this.ui, latest = Math.max(0, sheet - 1), isElsewhere = this.current >= 0 && this.idx !== this.current;
    this.current = latest;
    // Who looks at another one stays there.
    if (isElsewhere) return this.ctrl.sendSwitchAudition(this.idx + 1);
    this.idx = latest;
    // idx is already set here, so if the bar calls back, choose sees no change and sends nothing.
    selectBar.selectIndex(latest);
    this.showList(preList);
  }

  protected override addEvents(): void {
    const { selectBar } = this.ui;
    selectBar.setchooseGpHeight(SEEN);
    selectBar.setClickCallBackFun({ callBack: ({ selectIndex }: SelectChoice) => this.choose(selectIndex) });
    selectBar.setData(Lang.PLATFORM_PEAK11.map((lab) => ({ lab })));
    this.observe(this.model.postSwitchAudition, ({ sheet, preList }: cpfleaguechampion.S2c_pre_match) => {
      // An answer for an audition that has been left in the meantime is dropped, or quick changes
      // could show the wrong players.
      if (sheet === this.idx + 1) this.showList(preList);
    });
  }

  private choose(idx: number) {
    if (idx === this.idx) return;
    // Set before the request, because the answer is compared with it.
    this.idx = idx;
    this.ctrl.sendSwitchAudition(idx + 1);
  }

  private showList(players: readonly cpfleaguechampion.MatchPlayer[] = []) {
    const { labDesc, scroll, list, imgNoMsg } = this.ui;
    const words = [Lang.PLATFORM_PEAK12, Lang.PLATFORM_PEAK13, Lang.PLATFORM_PEAK14, Lang.PLATFORM_PEAK15, Lang.PLATFORM_PEAK16];
    labDesc.text = words[this.idx] ?? '';
    labDesc.visible = scroll.visible = players.length > 0;
    imgNoMsg.visible = !players.length;
    list.rows.replaceAll([...players]);
  }
}
