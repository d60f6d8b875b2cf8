import type { ContentBlock } from '#/net/contract/items';
import { BEACH_TAKE, CLIP_SECONDS, takeClip } from '../../film';
import type { Subject } from '../../pictures/subject';
import { pictureOf } from '../picture';

/** An article that shows what articles can contain, such as tables, videos or broken HTML. */
interface Feature {
  ID: number;
  channel: number;
  shows: Subject;
  title: string;
  body: (url: string) => string;
}

const FERRY_CHAPTERS: [heading: string, ...paragraphs: string[]][] = [
  [
    '清晨五點半',
    '天還沒亮，郭船長已經在碼頭繞船走了一圈。他不用手電筒，靠手摸纜繩的濕度，就知道夜裡的潮水漲到哪裡。這個習慣他保持了四十一年，由水手做到船長，換過七條船，沒有換過航線。',
    '輪機長阿標比他早到十分鐘。兩人見面不說早晨，只互相點一點頭。引擎要暖二十分鐘，剛好夠喝完一杯奶茶。第一班船的乘客總是那幾位：送報的、開檔的、下夜班的護士，各有固定的座位。',
    '「八分鐘的航程，你說有什麼好看？」他把舵輪輕輕帶了半圈，「可是我沒有見過兩次一樣的海。」',
  ],
  [
    '海港變窄了',
    '他入行那年，過海要十一分鐘。後來兩岸一再填海，碼頭搬了三次，航程縮成八分鐘，浪卻大了。水沒有地方去，撞到海堤又彈回來，靠岸比從前難得多。',
    '隧道和地鐵通車之後，乘客少了七成。公司試過賣咖啡、辦婚禮、把船身租給廣告商。最艱難的那一年，有一班夜船只載了一個人，那人下船時向駕駛艙鞠了一個躬。',
    '「那晚我想，只要還有一個人要過海，船就應該開。」',
  ],
  [
    '霧季',
    '每年三四月，霧可以濃得看不見船頭。雷達當然有，但他仍然會打開側窗，聽對岸的鐘聲和別船的汽笛。師父教過他，儀器告訴你別人在哪裡，耳朵告訴你別人想去哪裡。',
    '四十一年裡，他從海上救起過九個人。其中一位每年冬至都會來坐一趟船，放下一盒湯圓就走，兩人從來沒有談過那一天。',
    '水手們說，船長最緊張的不是大霧，是學校旅行。幾十個孩子同時跑去看同一邊的海，船會微微側一側，他在上面感覺得到。',
  ],
  [
    '接班的人',
    '新船下月投入服務，用電，安靜，靠岸時有側推器幫忙。接手的是二十九歲的見習船長嘉敏，航海系畢業，在遠洋貨輪上做過四年。她說回來的原因很簡單：想每天回家吃飯。',
    '郭船長把自己的筆記本給了她。裡面沒有什麼秘訣，只是每一天的風向、潮水和一兩句話。她隨手翻到一頁，上面寫著：「東風三級，有人在船尾求婚，慢駛。」',
    '最後一班船在晚上十一時半靠岸。他照常關掉儀器，照常繞船走了一圈。問他明天做什麼，他想了很久：「來坐船吧。我還沒有坐過下層。」',
  ],
];

const ALBUM: [shows: Subject, caption: string][] = [
  ['harbour', '海港醒來之前'],
  ['ferry', '趕上頭班船'],
  ['street', '老街開檔'],
  ['cat', '看店的掌櫃'],
  ['noodles', '一碗熱的'],
  ['train', '過橋的慢車'],
  ['forest', '樹比樓高的地方'],
  ['peaks', '山的後面還是山'],
  ['beach', '走到陸地的盡頭'],
  ['running', '追著日落跑'],
  ['stage', '開場前一分鐘'],
  ['camp', '今晚住在這裡'],
];
const PHOTO_SIZES = ['800x450', '600x800', '1200x500', '700x700', '1600x1200', '480x900', '240x160'];

const CARS = [
  '海風 S|520|468|14.2|28|26.8',
  '遠山 7|610|531|15.8|24|35.2',
  '小島 Mini|330|281|11.6|35|15.9',
  '晨光 GT|580|522|16.4|19|42.0',
  '行者 X|490|426|18.1|31|31.5',
];

const row = (cells: string[], tag = 'td') => `<tr>${cells.map((cell) => `<${tag}>${cell}</${tag}>`).join('')}</tr>`;

const picture = (url: string, shows: Subject, seed: number, content: string): ContentBlock => ({
  type: 'IMAGE',
  content,
  remoteUrl: pictureOf(url, shows, seed),
  width: 800,
  height: 450,
});
const text = (content: string): ContentBlock => ({ type: 'TEXT', content });
const blockDocument = (...contentList: ContentBlock[]) => JSON.stringify({ isSelfMedia: true, contentList });

export const FEATURES: Feature[] = [
  {
    ID: 1501,
    channel: 11,
    shows: 'ferry',
    title: '長篇｜八分鐘的航程，他開了四十一年',
    body: (url) =>
      FERRY_CHAPTERS.map(
        ([heading, ...paragraphs], index) =>
          `<h2>${heading}</h2>${paragraphs.map((words) => `<p>${words}</p>`).join('')}<img src="${pictureOf(url, 'ferry', 1501 + index)}">`,
      ).join(''),
  },
  {
    ID: 1502,
    channel: 19,
    shows: 'peaks',
    title: '圖集｜三十六張照片，三個週末走遍山與海',
    body: (url) =>
      `<p>讀者投稿的三十六張照片，直的橫的都有，我們一張也沒有裁。</p>${[1, 2, 3]
        .flatMap((week) =>
          ALBUM.map(([shows, caption], index) => {
            const number = week * ALBUM.length + index;
            return `<figure><img src="${pictureOf(url, shows, number, PHOTO_SIZES[number % PHOTO_SIZES.length])}" alt="${caption}"><figcaption>第 ${week} 週：${caption}</figcaption></figure>`;
          }),
        )
        .join('')}`,
  },
  {
    ID: 1503,
    channel: 21,
    shows: 'road',
    title: '一張表看懂五款電動車：續航、電耗與車價',
    body: () => `<p>五款車同日出發，走<strong>同一條路線</strong>，冷氣一律設在 <em>23 度</em>。</p>
<table><thead>${row(['車款', '標稱續航（公里）', '實測續航（公里）', '百公里電耗（度）', '快充（分鐘）', '車價（萬元）'], 'th')}</thead><tbody>${CARS.map((car) => row(car.split('|'))).join('')}<tr><td colspan="6">快充時間由一成充至八成計算。</td></tr></tbody></table>
<h3>怎樣選</h3><ol><li>只在市區代步：小島 Mini 最省。</li><li>經常走長途：<ul><li>看續航，選遠山 7；</li><li>看充電速度，選晨光 GT。</li></ul></li></ol>
<blockquote>家裡能不能充電，比任何一個數字都重要。</blockquote><hr><p>測試車由車主借出，車廠沒有參與。</p>`,
  },
  {
    // Deliberately broken HTML, as copied from other websites: unclosed tags, a missing picture, and scripts that must
    // never run.
    ID: 1504,
    channel: 14,
    shows: 'tech',
    title: '轉載｜家居網絡慢？先別急著換路由器',
    body: (
      url,
    ) => `<style>p { display: none }</style><div><p style="font-size:40px;color:red">路由器放在<b>全屋中央、離地一米以上，<i>訊號可以好一倍。</b></i>
<p>微波爐&nbsp;&amp;&nbsp;魚缸是兩大殺手，距離 < 1 米時尤其明顯。</span></div></div>
<script>window.articleScriptRan = true</script><img src="${url}/pictures/lost/1.webp" onerror="window.articleScriptRan = true">
<ul><li>每月重新開機一次<li>近用 5G 頻段，遠用 2.4G<li><a href="javascript:window.articleScriptRan = true">一鍵測速</a></ul>
<iframe src="${url}/about"></iframe><img src=${pictureOf(url, 'tech', 1504)}><p>以上都試過仍然慢，才值得花錢。<br><br><font color=gray>（完）`,
  },
  {
    ID: 1505,
    channel: 11,
    shows: 'harbour',
    title: '一週回顧：你可能錯過的四件事',
    body: (url) => `<p>這個星期，海上和街上都有新消息。</p><ul>
<li><a href="${url}/articledetail?id=1001">維港渡輪新航線下月啟航</a></li>
<li><a href="${url}/articledetail?id=1501">老船長的四十一年</a></li>
<li><a href="${url}/articledetail?id=1502">讀者的三十六張照片</a></li>
<li><a href="${url}/videodetail?id=2001">影片：航拍維港清晨</a></li></ul>
<p>想認識編輯部，請看<a href="${url}/about">關於我們</a>。</p>`,
  },
  {
    ID: 1506,
    channel: 20,
    shows: 'claypot',
    title: '阿梅教你：一鍋到底的冬菇雞飯',
    body: (url) =>
      blockDocument(
        text('下班後不想洗三個鍋，就煮這個。兩人份，四十分鐘，其中三十分鐘不用理它。'),
        text('雞腿兩隻切件，用生抽、薑絲和少許糖醃十分鐘。冬菇浸軟，浸菇的水留來煮飯。'),
        picture(url, 'claypot', 1506, '飯面收水時才放雞，肉才不會老'),
        text('熄火後焗十分鐘再開蓋，淋一匙甜豉油，拌勻。'),
        {
          type: 'VIDEO',
          content: '吃飽了，出去走走',
          remoteUrl: takeClip(url, BEACH_TAKE, 1506).address,
          remotePreviewUrl: takeClip(url, BEACH_TAKE, 1506).cover,
          width: 16,
          height: 9,
          duration: CLIP_SECONDS * 1000,
        },
        picture(url, 'tea', 1506, '配一壺普洱剛剛好'),
      ),
  },
  {
    ID: 1507,
    channel: 19,
    shows: 'beach',
    title: '搬到離島第三年，我學會的五件事',
    body: (url) =>
      blockDocument(
        text('第一，船期表就是時鐘。第二，颱風前要買的不是麵包，是貓糧。'),
        picture(url, 'beach', 1507, '家門口，步行三分鐘'),
        text('第三，鄰居給的菜不能不收。第四，壁虎是朋友。'),
        picture(url, 'ferry', 1507, '每天的通勤'),
        text('第五，所謂遠，只是二十五分鐘看海的時間。'),
      ),
  },
];
