/*
 * Takes the dialogues from a config table, in which the inherited open looks up the number.
 */
import { Conf } from '../../framework/config/Conf';
import { WolfColonyDialogView } from './WolfColonyDialogView';

export class WolfColonyMiniDialogView extends WolfColonyDialogView {
  override get TalkData() {
    return Conf.MiniWolfColonyTalkData;
  }
}
