import { box, circle, type IconDrawing } from '#/assets/drawing';

interface BasicRight {
  title: string;
  icon: IconDrawing;
  text: string;
}

/** The rights that every creator has. */
export const basicRights: BasicRight[] = [
  {
    title: '微頭條創作權益',
    icon: { line: box(3.5, 4, 17, 16, 3) + 'M7.5 9h9M7.5 12.5h9M7.5 16h5' },
    text: '發布微頭條並選擇投放廣告，可獲得創作收益，收益全部歸創作者所有',
  },
  {
    title: '資訊創作權益',
    icon: {
      line: 'M6 3.8h8.5L19 8.3V18a2.2 2.2 0 0 1-2.2 2.2H6A2.2 2.2 0 0 1 3.8 18V6A2.2 2.2 0 0 1 6 3.8zM8 12h7.5M8 16h5',
    },
    text: '發布資訊並勾選「聲明原創」，可獲得更多推薦與創作收益',
  },
  {
    title: '視頻創作權益',
    icon: { line: box(3.2, 5, 17.6, 14, 3), fill: 'M10 9.2v5.6l4.8-2.8z' },
    text: '發布橫版視頻並勾選「聲明原創」，可獲得更多推薦與創作收益，並享受原創保護',
  },
  {
    title: '直播創作權益',
    icon: { line: circle(12, 12, 3) + 'M6.4 6.4a8 8 0 0 0 0 11.2M17.6 6.4a8 8 0 0 1 0 11.2' },
    text: '發布橫版視頻並勾選「聲明原創」，產生播放量後，將按照平臺規則計算創作收益',
  },
];

export const creditRules = [
  {
    title: '加入Kestrovia的作者，平臺采用信用分機制來規範作者行為',
    paragraphs: [
      '1. 信用分是衡量作者內容健康與合規程度的分值，滿分和初始分皆為100分。作者若出現違反社區規範的行為，將會扣除相應10~30的信用分。',
      '2. 連續10天無違規情況（從扣分第二天計算），信用分恢復10；如有信的違規行為，側重新開始計算。',
    ],
  },
  {
    title: '信用分將影響權益和獎勵，具體規則如下',
    paragraphs: [
      '100分：作者正常使用權益',
      '60~90分：作者正常使用權益，權重降低，獎勵降低20%',
      '1~59分：所有權益關閉，權重降低，獎勵降低50%',
      '≤0分：分數不可恢復，並觸發賬號封禁，當賬號嚴重違規時，平臺也將直接進行封禁',
    ],
  },
];

export const deductionTable: [violation: string, points: number | string][] = [
  ['違規內容/行為', '扣除分數'],
  ['違反法律法規和相關政策', 30],
  ['誘導低俗', 20],
  ['侵犯隱私權、名譽權', 20],
  ['圖文違規聲明原創', 20],
  ['問答違規表明原創', 20],
];
