/*
 * Fills a row of a ranking from two sides. Setting the data gives the place: it picks the state at
 * once and leaves the medal or number to `commit`. The player comes separately, through one of the
 * `setPlayerInfo` methods, which a caller or subclass has to call itself. Parts are looked up by
 * name, and several may be absent, so that different skins can share the class.
 */
import type { Fits, Label, Picture, Visual } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { call } from '../../framework/event/features';
import type { BaseHeadView } from '../head/BaseHeadView';
import { fitWords } from '../kit/fitWords';
import { Toast } from '../toast/Toast';
import { RankReplaySkin } from './rankSkins';

const MEDALS = 3;
/**
 * The size that a number starts from, and the width it has to fit into.
 */
const PLACE = { size: 28, width: 84 };
const NAME = 290;

/** A place of a ranking, with the fight that can be seen again. */
export interface RankPlace {
  rank: number;
  fid?: number | string;
}

/** What the servers tell of a player in a ranking. */
export interface RankRecord {
  uid: number | string;
  name: string;
  score: number;
  photo: number | string;
  grade: number;
  frame?: number | string;
  headframe?: number | string;
  server_id?: number | string;
}

/** "s7.Name" as "[s7]Name" */
export const serverFirst = (name: string): string => name.replace(/^([^.]*)\.(.*)$/s, '[$1]$2');

/** A row of a ranking: a medal or the number of the place, and the player. In the state "own" it is his own. */
export class TopOtherRankItem<T extends RankPlace = any, S extends Fits<S> = any> extends BaseItemRender<T, S> {
  static override skin: object = RankReplaySkin;
  /** The name of the window that replays its fights. */
  FightRecordViewKey = '';
  /**
   * The size of the name in the skin, from which each name is fitted.
   */
  private nameSize = 0;

  setPlayerInfo(player: RankRecord, fightType?: number, showGrade = true): void {
    // Only the first dot parts server and name: "s7.A.B" becomes "[s7]A.B", and a name without a
    // dot stays as it is.
    this.setName(serverFirst(player.name));
    this.setFight(Lang.SCORE + CommonUtils.transNum(player.score));
    this.setComHeadTouch(player, fightType, showGrade);
  }

  /**
   * For callers with loose values: the name is shown as given, and the power without the word
   * before it.
   */
  setPlayerInfo2(
    uid: number | string, serverId: number | string, name: string, score: number, grade: number, photo: number | string,
    frame: number | string, fightType?: number, serverType?: number,
  ): void {
    this.setName(name);
    this.setFight(CommonUtils.transNum(score));
    this.head?.setPlayerInfo(photo, grade, frame);
    this.head?.setTouchHead(uid, fightType, serverId, serverType);
  }

  /** Shows the head; a tap on it tells of the player. */
  setComHeadTouch(player: RankRecord, fightType?: number, showGrade = true): void {
    const { photo, grade, frame, headframe, uid, server_id } = player;
    // An empty or zero `frame` gives way to `headframe`.
    this.head?.setPlayerInfo(`${photo}`, grade, frame || headframe, showGrade);
    this.head?.setTouchHead(uid, fightType, server_id);
  }

  protected override addEvents(): void {
    const btnData = this.part<Visual>('btnData');
    if (btnData) this.addTouchEvent(btnData, this.replay);
  }

  protected override partsReady(): void {
    // Read before any name is fitted, so that a long name can't set the starting size for the next
    // one.
    this.nameSize = this.part<Label>('labName')?.size ?? 0;
    super.partsReady();
  }

  protected override dataChanged(): void {
    const isOwn = this.state === 'own';
    const imgMy = this.part<Visual>('imgMy');
    if (isOwn && imgMy) imgMy.visible = true;
    // "own" is set from outside and is kept. Other rows are chosen anew with each data, so place 3
    // gives "top", while 4 and 0 give "other".
    if (!isOwn) this.state = (this.isTop ? 'top' : 'other') as typeof this.state;
    // Asked for even where the state stays the same, as when place 4 becomes 5.
    this.askCommit();
  }

  protected override commit(): void {
    // A commit can come before the row has data, and `isTop` reads the rank from it.
    if (!this.data) return;
    const { isTop } = this;
    const { rank } = this.data;
    const notListed = this.part<Visual>('imgNoRank');
    const number = this.part<Label>('lblRankNum');
    // This goes by the place and not by the state, so the player's own row gets a medal too.
    this.part<Picture>('imgRank')!.source = isTop ? PathUtil.top3Rank(rank) : null;
    this.part<Visual>('grpRank')!.visible = !isTop;
    if (notListed) notListed.visible = !rank;
    // Behind a medal the group of the number is hidden, so its old text does no harm.
    if (!number || isTop) return;
    // Place 0 means not listed. A skin with a picture for that leaves the number empty; another
    // says it in words.
    number.text = rank ? `${rank}` : notListed ? '' : Lang.NOT_LISTED;
    fitWords(number, PLACE.size, PLACE.width);
  }

  protected setName(name: string): void {
    const labName = this.part<Label>('labName')!;
    labName.text = name;
    fitWords(labName, this.nameSize, NAME);
  }

  protected setFight(text: string): void {
    const fight = this.part<Label>('fightImg');
    if (!fight) return;
    fight.text = text;
    // An empty label leaves the layout, so it takes no room beside the name.
    fight.inLayout = !!text;
  }

  private get isTop() {
    const { rank } = this.data;
    return rank >= 1 && rank <= MEDALS;
  }

  private get head() {
    return this.part<BaseHeadView>('comHead');
  }

  /** The fight that can be seen again. */
  protected get fid(): number | string | undefined {
    return this.data.fid;
  }

  private replay() {
    const { fid } = this;
    // A `fid` of 0 or an empty one counts as no fight, and the player is told so.
    if (fid) call('FightModel.postRequestFightRecord', fid, this.FightRecordViewKey);
    else Toast.popTip(Lang.DREAMLAND_TXT_NO_VIDEO);
  }
}
