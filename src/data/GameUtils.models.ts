/** Model ids of bodies, equipment and fashions. */
import { MyLog } from '../kit/MyLog';
import { ConfigManager } from './config/ConfigManager';
import { DataFileName } from './config/DataFileName';
import { Const } from './const/jobs';
import { equipRow } from './itemRows';
import { GlobalData } from './player/GlobalData';

/** The body of a character without clothes; gender 0 is female. */
export const getDefaultModelRes = (gender: number): number =>
  gender === 0 ? Const.DEFAULT_NONE_CLOTH_GIRL : Const.DEFAULT_NONE_CLOTH_BOY;

export const getDefaultWeaponRes = (): number => 0;
export const getDefaultHatRes = (): number => 0;

/** Equipment rows hold the male and the female model for each job. */
function equipModel(id: string, job: number, gender: number): number | undefined {
  return equipRow(id)?.resId?.[job]?.[gender === 0 ? 1 : 0];
}

const me = () => GlobalData.playerData;

export const getClothRes = (id: string, job = me().job, gender = me().gender): number =>
  equipModel(id, job, gender) ?? getDefaultModelRes(gender);

export const getWeaponRes = (id: string, job = me().job, gender = me().gender): number =>
  equipModel(id, job, gender) ?? 0;

/** The model of a fashion, or of a piece of equipment that looks like one. */
export function getFashionShowId(id: string, gender = me().gender): number {
  const fashion = ConfigManager.getData(DataFileName.FashionData, id);
  if (!fashion) return Number(equipRow(id)?.resId) || 0;
  if (fashion.type !== 0 && fashion.type !== 1) return 0;
  if (fashion.resgirl && fashion.resboy) return gender === 0 ? fashion.resgirl : fashion.resboy;
  MyLog.error('时装配置错误！！！', id);
  return 0;
}
