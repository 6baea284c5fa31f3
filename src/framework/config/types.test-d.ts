// Never runs: the type check fails when one of these lines compiles.
import type { BaseController } from '../event/BaseController';
import { Conf } from './Conf';
import { Lang } from './Lang';

export function messages(ctrl: BaseController) {
  ctrl.send(48, { id: 1, upgrade: 5 }, (reply) => reply.grade.toFixed());
  ctrl.send(411, undefined, (reply) => reply.engine_day.toFixed());
  ctrl.listen(181, (push) => push.time.toFixed());
  // @ts-expect-error: a wrong field
  ctrl.send(48, { id: 1, upgarde: 5 });
  // @ts-expect-error: a missing field
  ctrl.send(48, { upgrade: 5 });
  // @ts-expect-error: a wrong type
  ctrl.send(48, { id: '1' });
  // @ts-expect-error: a field that the reply lacks
  ctrl.send(48, { id: 1 }, (reply) => reply.level);
  // @ts-expect-error: a number that no message has
  ctrl.send(9999, {});
  // @ts-expect-error: a push cannot be asked
  ctrl.send(181, {});
  // @ts-expect-error: a question is no push
  ctrl.listen(48, () => {});
  // @ts-expect-error: an answer without a required field can come without a byte
  ctrl.send(191, undefined, (reply) => reply.iinfo.length);
}

export function data() {
  const name: string | undefined = Conf.HeroData[1]?.Name;
  // @ts-expect-error: a column that the table lacks
  void Conf.HeroData[1]?.Nmae;
  // @ts-expect-error: the row may be missing
  void Conf.HeroData[1].Name;
  // @ts-expect-error: a table that is not there
  void Conf.HeroDate;
  // @ts-expect-error: tables are not changed
  Conf.HeroData[1] = undefined;

  const text: string = Lang.CONFIRM;
  const numerals: readonly string[] = Lang.NUMBERTOCHINESE;
  // @ts-expect-error: a text that is not there
  void Lang.CONFRIM;
  return [name, text, numerals];
}
