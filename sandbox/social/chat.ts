import { setNumber } from '../role/role';
import { handlers } from '../rules';

const CONTEST = 2;
const SAYS = ['这一场我押左边！', '右边阵容更稳一些。', '祝各位都能猜中～', '好精彩的对决！'];

/** In the chats of contests somebody always answers. */
const isContest = (channel: number) => [6, 7, 8, 9, 28].includes(channel);

export default handlers({
  2828: () => ({ channel_open: [] }),

  70(player, { chat_msg, channel }) {
    const { role: { numbers, texts } } = player.state;
    const is_system = isContest(channel) ? CONTEST : 0;
    const said = { channel, time: player.world.now, is_system };
    const { Uid: uid = 0, Photo: photo, Grade: grade } = numbers;
    player.push(69, { ...said, chat_msg, uid, name: texts.Name, photo, grade, servername: '云海', guness_grade: 3 });
    if (!isContest(channel)) return;
    const answer = SAYS[chat_msg.length % SAYS.length]!;
    player.push(69, { ...said, chat_msg: answer, uid: 9, name: '听风', photo: 1002, grade: 60, servername: '云海', guness_grade: 8 });
  },

  1456(player, { provincial_no, city_no }) {
    setNumber(player, 'ProvincialNo', provincial_no);
    setNumber(player, 'CityNo', city_no);
    return { provincial_no, city_no };
  },
});
