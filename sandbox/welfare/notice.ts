/*
 * Answers request 2706 with a fixed title and the news lines joined by line breaks.
 */
import { handlers } from '../rules';

const NEWS = [
  '|C=0x8f4c00&T=个人信息|', '点击左上角的头像，就能看到自己的称号、阵容与展示形象。', '',
  '|C=0x8f4c00&T=装扮|', '头像、头像框、聊天气泡与称号可以自由搭配，带属性的装扮激活后即刻生效。', '',
  '|C=0x8f4c00&T=分享|', '得意的英雄和精彩的战斗，现在可以分享给世界上的每一位玩家。',
];

export default handlers({
  2706: () => ({ title: '更新公告', content: NEWS.join('\n') }),
});
