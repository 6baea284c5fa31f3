import type { Parts, Point } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { onPicture } from '../../ui/kit/look';
import { CampaignHelper, type LevelInfo } from './CampaignHelper';

const FOOT = { x: 48, y: 74 };

const skin = {
  self: { is: 'Self', width: 96, height: 96, childrenTouchable: false },
  imgStone: { is: 'Picture', width: 96, height: 96 },
  lblName: { is: 'Label', ...onPicture.strong, size: 20, midX: 0, top: 80 },
} satisfies Parts;

/** A level on the chapter's map: won, the one that is fought now, or still to come. */
export class BattleLevelItem extends BaseView<typeof skin> {
  static override skin: object = skin;
  private level: LevelInfo | undefined;

  initData(level: LevelInfo): void {
    this.level = level;
    this.ui.lblName.text = level.PassName;
    const ahead = level.PassNum - (CampaignHelper.getRealLevelCnf()?.PassNum ?? 0);
    if (ahead < 0) this.hideItem();
    else if (ahead === 0) this.showBaseItem();
    else this.show(level.isBoss ? 'boss' : 'coming');
  }

  /** As it looks while the player stands on it. */
  showBaseItem(): void {
    this.show(this.level?.isBoss ? 'boss' : 'now');
  }

  /** He has left it: only his flag stays. */
  hideItem(): void {
    this.show(this.level?.isBoss ? 'bossWon' : 'won');
  }

  /** Where somebody stands on it, on the stage. */
  getLevelItemPos(): Point {
    return this.toStage(FOOT.x, FOOT.y);
  }

  private show(look: string) {
    // campaign_level_{won,now,coming,boss,bossWon}_png
    this.ui.imgStone.source = `campaign_level_${look}_png`;
  }
}
