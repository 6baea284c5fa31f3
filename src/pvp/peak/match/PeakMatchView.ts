/*
 * Decides what the match page shows: the audition up to day 3, then the player's bracket match, or
 * a note while the championship is closed. onAdded sets up the observers and fires postStateChage,
 * which leads to getData; the answer comes through postMatch to refView. That one keeps the match
 * for check and passes it to the content, which is built anew only when its kind changes.
 * onRemoved takes the content away.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { utilHooks } from '../../../framework/util/utilHooks';
import { Vopen } from '../../../framework/view/ViewMgr';
import { RoleModel } from '../../../role/RoleModel';
import { colours, full, onInk } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { PeakHelper } from '../PeakHelper';
import { PeakTabBase } from '../PeakTabBase';
import { showVideo } from '../versus';
import { PeakMatchAudition } from './PeakMatchAudition';
import { PeakMatchEliminate } from './PeakMatchEliminate';
import { PeakMatchPreviewView } from './PeakMatchPreviewView';

type Match = cpfleaguechampion.S2c_match;

const LAST_AUDITION = 3;
const way = { is: 'IconButton', width: 84, height: 108 } as const;

const skin = {
  self: { is: 'Self', ...full },
  grpContent: { is: 'Group', left: 0, right: 0, top: 0, bottom: 150 },
  empty: {
    is: 'Ink', left: 16, right: 16, top: 4, bottom: 150, visible: false, parts: { noData: { is: 'EmptyNote' } },
  },
  foot: {
    is: 'Ink', left: 16, right: 16, bottom: 10, height: 130, parts: {
      labWords: { is: 'Label', ...onInk.body, size: 22, lineGap: 6, left: 20, width: 286, midY: 0 },
      grpWays: {
        is: 'Group', right: 14, midY: 0, row: { gap: 4 }, parts: {
          btnCheck: { ...way, icon: 'icon/funcicons/tasks.png', label: '对阵' }, btnRecord: { ...way, icon: 'icon/funcicons/book.png', label: '战绩' },
          btnSet: { ...way, icon: 'icon/funcicons/settings.png', label: '设置' }, btnArray: { ...way, icon: 'icon/funcicons/lineup.png', label: '阵容' },
        },
      },
    },
  },
} satisfies Parts;

/** The player's own part in the championship: how his audition stands, then his match of the day. */
export class PeakMatchView extends PeakTabBase<typeof skin> {
  static override skin: object = skin;
  /**
   * Set by refView on an open match only, so while the championship is closed it keeps its last
   * value.
   */
  isAudition = false;
  private content: PeakMatchAudition | PeakMatchEliminate | null = null;
  private match: Match | undefined;

  override onAdded(): void {
    super.onAdded();
    const { btnCheck, btnRecord, btnSet, btnArray, noData } = this.ui, { postMatch, postStateChage } = this.model;
    noData.text = Lang.PLATFORM_PEAK10;
    noData.ui.labMsg.colour = colours.ink.word;
    this.addTouchEvent(btnCheck, () => this.check());
    this.addTouchEvent(btnRecord, () => Vopen('PeakRecordView'));
    this.addTouchEvent(btnSet, () => Vopen('PeakSetView'));
    this.addTouchEvent(btnArray, () => this.onArray());
    this.observe(postMatch, (match: Match) => this.refView(match));
    // Each stage tells something new.
    this.observe(postStateChage, () => {
      this.stateChange();
      this.getData();
    });
    this.refreshOn(this.showWords, ...RoleModel.ins().on('EVENT_ATTR_UPDATE'));
    // Has to stay last: it is heard by the observer above, which sends the first request.
    this.model.postStateChage();
  }

  override onRemoved(): void {
    super.onRemoved();
    this.showContent(null);
  }

  protected override getData(): void {
    this.ctrl.sendMatch();
  }

  private showWords() {
    PeakHelper.setDeclaration(this.ui.labWords);
  }

  private refView(match: Match) {
    // The start belongs to the open time and the end does not: from 100 to 200, 199 is open and
    // 200 is closed.
    const { grpContent, btnCheck, empty } = this.ui, now = utilHooks.serverTime(), isOpen = match.stime <= now && now < match.etime;
    this.match = match;
    // inLayout goes along with visible so that the hidden button leaves no gap in the row of ways.
    grpContent.visible = btnCheck.visible = btnCheck.inLayout = isOpen;
    empty.visible = !isOpen;
    // The content is neither removed nor renewed here; it stays hidden together with its group.
    if (!isOpen) return;
    this.isAudition = PeakHelper.state.day <= LAST_AUDITION;
    const Content = this.isAudition ? PeakMatchAudition : PeakMatchEliminate;
    // An instance of the right kind is kept, because a new PeakMatchAudition would forget which
    // audition the player has turned to.
    if (!(this.content instanceof Content)) this.showContent(new Content());
    this.content!.setData(match);
  }

  private showContent(content: PeakMatchView['content']) {
    // Clearing first means that the group holds one content at most. With null it stays empty and
    // the field becomes null as well.
    this.ui.grpContent.clear();
    this.content = content && this.ui.grpContent.add(content);
  }

  /** Who meets whom in that audition, or all battles of his match. */
  private check() {
    const { content, match } = this;
    // Follows the audition that is looked at, not the one that runs; selIdx counts from 0 and the
    // preview from 1, so index 1 opens sheet 2.
    if (content instanceof PeakMatchAudition) return Vopen(PeakMatchPreviewView, content.selIdx + 1);
    // Reached before the first answer too, when match is still undefined.
    if (!match?.versus) return Toast.popTip(Lang.NO_MATCH_DATA);
    showVideo(match.versus, PeakHelper.getMatchIdx(match.versus.bList));
  }
}
