/*
 * A sample page of rules: eight texts joined without separators, under a title of its own.
 */
import { LanguageConst } from '../../data/text/LanguageConst';

const { pc_vkrb_1, pc_vkrb_2, pc_vkrb_3, pc_vkrb_4, pc_vkrb_5, pc_vkrb_6, pc_vkrb_7, pc_vkrb_8 } =
  LanguageConst;

export default {
  title: '青岳争霸',
  msg: [pc_vkrb_1, pc_vkrb_2, pc_vkrb_3, pc_vkrb_4, pc_vkrb_5, pc_vkrb_6, pc_vkrb_7, pc_vkrb_8].join(''),
};
