import type { Point } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ALL_WON } from './BattleConst';
import type { BattleLevelItem } from './BattleLevelItem';
import { BattleModel } from './BattleModel';
import { BattleMyInfoItem } from './BattleMyInfoItem';
import { CampaignHelper } from './CampaignHelper';
import { chapterSkinOf } from './chapterSkins';

/** How a map is drawn: as it is, or with the player on his way to the next level. */
export const MapRefresh = { PLACE: 0, ADVANCE: 1 } as const;

/** So far above the middle of a stone the player comes to rest. */
const ARRIVED = 20;
const PLACED = 10;

/** The map of a chapter: its land, its levels, and where the player is. */
export class BattleChapterItem extends BaseView<ReturnType<typeof chapterSkinOf>> {
  static override skin: object = chapterSkinOf('battleChapter1');
  private mapId = 0;
  private chapterId = 0;
  private refreshKind: number = MapRefresh.PLACE;
  private myInfo: BattleMyInfoItem | null = null;

  /** `loaded` is called each time when another land is there. */
  constructor(private readonly loaded?: () => void, private readonly owner?: object) {
    super();
  }

  initChapterMap(refreshKind: number): void {
    const { ChapterId = 0 } = BattleModel.ins().currChapterInfo ?? {}, chapter = CampaignHelper.getChapterCnf(ChapterId);
    if (!chapter) return;
    this.refreshKind = refreshKind;
    if (this.mapId !== chapter.MapId) {
      this.mapId = chapter.MapId;
      this.dropMyInfo();
      this.skin = chapterSkinOf(`battleChapter${chapter.MapId}`);
    }
    if (this.chapterId !== ChapterId) {
      this.chapterId = ChapterId;
      this.dropMyInfo();
      this.myInfo = this.ui.grpTop.add(Object.assign(new BattleMyInfoItem(), { anchorX: 44, anchorY: 112 }));
      void this.showLand(`battle_chapter_bg_${chapter.Back}_jpg`);
    }
    this.settle();
    this.initLevel();
    this.initMyInfoItemPos();
  }

  initLevel(): void {
    const { currLevelInfoAry: levels } = BattleModel.ins(), { grpLevel } = this.ui;
    for (let i = 0; i < grpLevel.count; i++) {
      const item = grpLevel.at(i) as BattleLevelItem, level = levels[i];
      item.visible = !!level;
      if (level) item.initData(level);
    }
  }

  initMyInfoItemPos(): void {
    const { isEnd, isNextChapter, currLevelInfo } = BattleModel.ins(), { myInfo } = this;
    if (!myInfo) return;
    myInfo.stopAllActions();
    myInfo.isPlayBattleMc(false);
    myInfo.setMyHead(RoleModel.ins().getAttrValue(RoleAttr.Photo));
    if (isEnd === ALL_WON || isNextChapter) return this.dropMyInfo();
    if (!currLevelInfo) return;
    const here = this.getCurrLevelItem()!;
    if (this.refreshKind !== MapRefresh.ADVANCE) {
      Object.assign(myInfo, this.pointOn(here, PLACED));
      myInfo.runJumpAction();
      myInfo.startBattleMc(false);
      return;
    }
    const before = this.levelItem(currLevelInfo.LevelNum - 1);
    if (!before) return;
    before.showBaseItem();
    myInfo.runMoveAction(this.pointOn(before, 0), this.pointOn(here, ARRIVED), () => {
      before.hideItem();
      myInfo.runJumpAction();
      myInfo.startBattleMc(true);
    });
  }

  /** The level that can be fought now. */
  getCurrLevelItem(): BattleLevelItem | undefined {
    return this.levelItem(BattleModel.ins().currLevelInfo?.LevelNum ?? 0);
  }

  private levelItem(num: number) {
    return num > 0 ? ((this.ui.grpLevel.at(num - 1) as BattleLevelItem | null) ?? undefined) : undefined;
  }

  private pointOn(item: BattleLevelItem, above: number): Point {
    const { x, y } = item.getLevelItemPos(), point = this.fromStage(x, y);
    return { x: point.x, y: point.y - above };
  }

  /** One that comes too late, when the player is in another chapter, is not shown. */
  private async showLand(name: string) {
    const { chapterId } = this;
    await this.waitRes(this.ui.imgBg, name);
    if (chapterId !== this.chapterId || !this.stage) return;
    this.ui.imgBg.source = name;
    this.loaded?.call(this.owner);
  }

  private dropMyInfo() {
    this.myInfo?.removeSelf();
    this.myInfo = null;
  }
}
