import { PropItemInfo } from '../../records/PropItemInfo';
import { AttrSteps } from '../../ui/attr/AttrSteps';
import { RiseView } from '../../ui/reward/RiseView';

/** A sword has become better; or all that can be told is its new picture. */
export class SampleRiseView extends RiseView {
  override open(isBare = false): void {
    super.open();
    if (isBare) return this.show({ after: 'icon/item/30011.png' });
    this.show({
      before: PropItemInfo.createCfgItem(30001, 1),
      after: PropItemInfo.createCfgItem(30011, 1)!,
      steps: AttrSteps.of({ Ack: 6930, MaxHp: 48210, CritRate: 1250 }, { Ack: 7048, MaxHp: 52000, CritRate: 1250 }),
      skill: { name: '破军', words: '攻击时有|C=0x1E7E03&T=30%|的几率使目标眩晕一回合，并夺取其怒气。', icon: 'icon/item/30011.png' },
    });
  }
}
