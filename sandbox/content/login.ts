/** What players see and may read before they enter the game. */
import { Resvg } from '@resvg/resvg-js';
import { cloud, crane, dusk, pagoda, stars, wholeLandscape } from '../../resources/images/landscape';
import { drawn } from '../../resources/images/svg';
import type { Files } from '../content';

const put = (x: number, y: number, scale: number, opacity: number, drawing: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})" opacity="${opacity}">${drawing}</g>`;

/** The evening from the client's own scenes, in one picture. */
function draw(): Buffer {
  const body = [
    wholeLandscape(dusk)(1920, 910),
    // No stars before the sun.
    '<clipPath id="sky-above"><path clip-rule="evenodd" d="M0 0H1920V230H0ZM724 312a236 236 0 1 0 472 0a236 236 0 1 0 -472 0Z"/></clipPath>',
    `<g clip-path="url(#sky-above)">${stars(1920, 230)}</g>`,
    put(135, 74, 0.95, 0.2, cloud(272, 108)),
    put(1544, 60, 1, 0.2, cloud(272, 108)),
    put(460, 146, 0.62, 0.2, cloud(272, 108)),
    put(580, 532, 0.85, 1, pagoda(104, 188)),
    ...[
      [611, 312, 0.9],
      [563, 351, 0.7],
      [1271, 221, 0.8],
      [1326, 254, 0.6],
    ].map(([x, y, scale]) => put(x!, y!, scale!, 1, crane(68, 36))),
  ];
  return new Resvg(drawn(body.join(''), 1920, 910)).render().asPng();
}
let background: Buffer | undefined;
const landscape = () => (background ??= draw());

const part = (width: number, height: number, ...drawings: string[]): Buffer =>
  new Resvg(drawn(drawings.join(''), width, height), { fitTo: { mode: 'zoom', value: 2 } }).render().asPng();

const sections = (title: string, ...lines: string[]) =>
  [title, '', ...lines.map((line, i) => `${i + 1}、${line}`)].join('\n');

export default {
  // The upper part of the same evening, over the form for real names.
  'images/bg/auth_bg1.png': () => part(580, 150, put(-60, -60, 0.365, 1, wholeLandscape(dusk)(1920, 910))),
  // And over the question whether the player wants to leave.
  'images/bg/qq_game_exitBg.png': () =>
    part(
      580,
      310,
      put(-60, -30, 0.375, 1, wholeLandscape(dusk)(1920, 910)),
      put(330, 210, 0.6, 1, pagoda(104, 188)),
    ),
  'images/bg/zonesvrBg1.jpg': landscape,
  'images/bg/zonesvrBg_gowu.jpg': landscape,

  'documents/agreement.txt': () =>
    sections(
      '本机沙盒用户协议',
      '本沙盒只供开发和测试，所有账号、角色和物品都保存在内存中，重新启动后即消失。',
      '任意名称都可以作为账号，不需要密码，也不产生任何费用。',
      '请勿把真实的账号、密码或证件号码填写到沙盒中。',
    ),
  'documents/privacy.txt': () =>
    sections(
      '本机沙盒隐私政策',
      '沙盒只在本机运行，不会把数据发送到其他地方。',
      '浏览器的本地存储中保存登录次数、公告版本和游戏设置，清除浏览器数据即可删除。',
    ),
  'documents/age.txt': () => sections('适龄提示', '本游戏适用于年满16周岁及以上的用户。'),
} satisfies Files;
