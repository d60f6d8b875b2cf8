import type { StarFact, StarInfo, StarRecord } from '#/net/contract/hall';
import { parseObj, textOf } from '#/utils/text/json';

type Labels = Partial<Record<StarFact | 'Name' | 'EnName', string>>;

const BASICS: Labels = {
  Name: '姓名(中文)',
  EnName: '姓名(英文)',
  Born: '生日',
  constellation: '星座',
  Height: '身高',
  Weight: '體重',
  language: '語言',
  guan_ji: '籍貫',
  memberOfFamily: '家庭成員',
  education: '學歷',
  wonAwards: '獲得獎項',
};
const LIKES: Labels = { food: '食物', film: '電影', song: '歌曲', artist: '藝人', volunteer: '誌願' };

const firstOf = (addresses: unknown) => (Array.isArray(addresses) && textOf(addresses[0])) || undefined;

/** An actor's details. `Info` is hand-written JSON, so its values can be of any type. */
export function profileOf({ Name, EnName, Info }: StarRecord) {
  const info: Partial<Record<keyof StarInfo, unknown>> = parseObj(Info);
  const facts: Record<string, unknown> = { ...info, Name, EnName };
  const linesOf = (labels: Labels) =>
    Object.entries(labels)
      .filter(([key]) => key in facts)
      .map(([key, label]) => ({ label, value: textOf(facts[key]) }));
  return {
    portrait: firstOf(info.portrait),
    picture: firstOf(info.bg_img),
    microblog: textOf(info.wb_link),
    basics: linesOf(BASICS),
    likes: linesOf(LIKES),
  };
}
