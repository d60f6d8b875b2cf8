import report from '#/assets/share/report.svg';
import { buildConfig } from '#/config/buildConfig';
import { BHVStat } from '#/features/behaviour';
import type { ItemBehavior } from '#/net/contract/tasks';
import { reportError } from '#/platform/reportError';
import { ModalShare, shareOptions, shareTargets } from './ModalShare';
import { handleShare } from './share';

const options = [...shareOptions, { icon: report, type: 'report', text: '內容舉報' }];

interface SharedContent {
  ID: number;
  title: string;
  desc: string;
  imgUrl: string;
}

/** Lets the user share news, a video or a short play, or report it. A share is counted only with an `item`. */
export async function shareAndReport(
  navigation: { push(route: 'reportContent', params: { ID: number }): void },
  { ID, title, desc, imgUrl }: SharedContent,
  item?: { ItemType?: ItemBehavior['ItemType'] },
) {
  const select = await ModalShare.show([...shareTargets, 'report'], options).catch(reportError);
  if (!select) return;
  if (select === 'report') return navigation.push('reportContent', { ID });
  const webpageUrl = `${buildConfig.H5_PREFIX_TT}/${item?.ItemType ?? 'news'}/${ID}`;
  handleShare({ select, title, description: desc, thumbImageUrl: imgUrl, webpageUrl });
  if (item) BHVStat(ID, 'share', item.ItemType);
}
