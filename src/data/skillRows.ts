import { ConfigManager } from './config/ConfigManager';
import { DataFileName } from './config/DataFileName';

/** The skill that stands at that place among those of the job. */
export function getSkillCfgByJob(job: number, index: number) {
  const isIt = ({ proIndex }: Readonly<Record<string, any>>) =>
    Number(proIndex?.[0]) === job && Number(proIndex?.[1]) === index;
  return ConfigManager.getAllData(DataFileName.SkillData)?.findLast(isIt) ?? null;
}
