/*
 * Fills the window of a fight against another player with what the trigger message tells about
 * him. The skin sets his figure, head, name and score above the parts of fightBelow. Once open has
 * handed the message to the base class, it copies com_info into these parts, and passes the fight
 * type and the heroes on through inherited members.
 */
import type { jet_throne } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { Log } from '../../../framework/util/Log';
import { onPicture } from '../../../ui/kit/look';
import { RelicEventChallengeView } from './RelicEventChallengeView';
import { FIGHT_HEIGHT, fightBelow, fightView } from './RelicEventSkin';

/**
 * fightBelow is spread in last, so a part here must not share a name with one of its parts, or it
 * would be replaced.
 */
const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: FIGHT_HEIGHT, title: '狭路相逢', parts: {
      imgHall: { is: 'Picture', ...fightView, source: 'img_sxzd_bossdi_lan_png' },
      grpModel: { is: 'HeroFigure', x: 190, y: 326, scale: 0.96 },
      comHead: { is: 'BaseHeadView', x: 330, top: 128 },
      lblName: { is: 'Label', ...onPicture.heading, x: 330, top: 232 },
      grpFight: {
        is: 'Group', x: 330, top: 278, row: { gap: 6, alignY: 'middle' }, parts: {
          imgPower: { is: 'Picture', width: 34, height: 34, source: 'icon/funcicons/power.png' }, lblFightNum: { is: 'Label', ...onPicture.strong },
        },
      },
      ...fightBelow,
    },
  },
} satisfies Parts;

/** Another player wants the same cell. */
export class RelicEventPVPView extends RelicEventChallengeView<typeof skin> {
  static override skin: object = skin;

  /**
   * Without com_info the window keeps the skin's defaults, as super.open has already run; only a
   * warning is logged.
   */
  override open(trigger: jet_throne.S2c_Trigger): void {
    super.open(trigger);
    const { com_info } = trigger, { grpModel, comHead, lblName, lblFightNum } = this.ui;
    if (!com_info) return Log.warn('Nobody waits in the relic tower, though he should', trigger.in_degree);
    const { battle_type, model, photo, grade, uid, server_id, name, score, hero_info } = com_info;
    this.fightType = battle_type;
    grpModel.show(model);
    comHead.setPlayerInfo(photo, grade);
    comHead.setTouchHead(uid, 1, server_id, 3);
    lblName.text = name;
    lblFightNum.text = CommonUtils.transNum(score);
    this.setHeroList(hero_info);
  }
}
