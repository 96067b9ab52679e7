/** What only the main interface shows. */
import { medal } from '../marks';
import { type Drawing, down, GILT, INK, type SheetSource } from '../svg';

const redPacket: Drawing = (w, h) => `${down('gilt', GILT)}${down('paper', [
  [0, '#E8452E'],
  [1, '#8E1B12'],
])}
  <g transform="scale(${w / 48} ${h / 48})">
    <rect x="7" y="3" width="34" height="42" rx="5" fill="url(#paper)" stroke="${INK}" stroke-width="3"/>
    <path d="M8.5 15Q24 27 39.5 15" fill="none" stroke="#FFD777" stroke-width="1.6"/>
    <circle cx="24" cy="22" r="7.5" fill="url(#gilt)" stroke="${INK}" stroke-opacity=".7"/>
    <rect x="21.6" y="19.6" width="4.8" height="4.8" fill="#8E1B12"/>
  </g>`;

export default {
  pictures: {
    mainui_piaoqiu: [48, 48, null, medal('cinnabar')],
    mainui_piaoqiu_hb: [48, 48, null, redPacket],
  },
} satisfies SheetSource;
