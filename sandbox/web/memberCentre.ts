import { html, htmlPage, raw } from '../html';
import { web } from '../service';
import { BRIDGE } from './bridge';

type Section = [title: string, entries: [label: string, address: string][]];

/** Links to the company's web pages. */
const PAGES: Section[] = [
  [
    '最新活動',
    [
      ['佳麗選美', '/home'],
      ['盲盒交友', '/blindbox/home'],
      ['邀請好友', '/invite'],
    ],
  ],
  [
    '認識 Kestrovia',
    [
      ['公司介紹', '/introduce'],
      ['投資者關係', '/investors'],
      ['常見問題', '/questions'],
      ['服務條款', '/terms'],
      ['隱私政策', '/privacy'],
      ['下載 Kestro', '/download'],
    ],
  ],
];

/** Links to screens that no other screen of the app opens. All params arrive as strings. */
const SCREENS: Section[] = [
  [
    '創作中心',
    [
      ['數據助手', 'dataAssistant'],
      ['創作權益', 'creativeRights'],
      ['微頭條主頁', 'microNewsSelf?ItemInfo[ID]=10004'],
      ['作者介紹', 'Ip?id=10002'],
    ],
  ],
  [
    '直播',
    [
      ['娛樂直播', 'giftLive'],
      ['主播認證', 'liveAnchorCertification'],
      ['直播收益', 'liveIncome'],
    ],
  ],
  [
    '我的資產',
    [
      ['賬戶余額', 'userAccount'],
      ['提現記錄', 'cashWithdrawalList'],
      ['錢包中心', 'walletMax'],
      ['收益錢包', 'wallet'],
      ['現金紅包', 'userDeduction'],
      ['Pellu幣', 'userPollen'],
    ],
  ],
  [
    '成長計劃',
    [
      ['我的任務', 'task'],
      ['合夥人等級', 'userUpgrade'],
      ['我的團隊', 'team'],
      ['我的粉絲', 'userFans'],
      ['我的二維碼', 'MyQRCode'],
      ['運營中心', 'purchaseNode'],
      ['預約中心', 'CenterReservation?kind=1'],
      ['盲盒礦機', 'boxMachine'],
    ],
  ],
  [
    '工具與服務',
    [
      ['雲盤', 'Cloud'],
      ['客服', 'customerService'],
      ['幫助中心', 'questionAndAnswer'],
    ],
  ],
  // These screens are steps of a longer process and show little when opened directly.
  [
    '其他頁面',
    [
      ['分享範圍', 'chooseShareScope'],
      ['評論詳情', 'messageCommentDetails'],
      ['下單成功', 'selfProductOrderSuccess'],
      ['確認轉賬', 'TransferConfirm'],
    ],
  ],
  ['開發', [['組件手冊', 'kit']]],
];

const STYLE = raw(`<style>
  .head { background: linear-gradient(120deg, #3b3b4f, #1f1f2b); color: #f7dfb4 }
  .head h1 { margin: 0 }
  .head p { margin: 0; opacity: .8; font-size: 14px }
  .entries { display: grid; grid-template-columns: repeat(3, 1fr); gap: 8px }
  .entries :is(a, button) { display: grid; place-items: center; text-align: center; text-decoration: none; border-radius: 12px; margin: 0; padding: 8px 4px; min-height: 56px; font-size: 14px; line-height: 1.3; background: #f6f6f8 }
  .card h2 { margin-top: 0 }
</style>`);

const section = (title: string, entries: ReturnType<typeof html>[]) =>
  html`<section class="card">
    <h2>${title}</h2>
    <div class="entries">${entries}</div>
  </section>`;

web('GET /member', () =>
  htmlPage(
    '會員中心',
    html`${STYLE}
      <section class="card head">
        <h1>會員中心</h1>
        <p>創作、資產與成長，都在這裡</p>
      </section>
      ${PAGES.map(([title, entries]) =>
        section(
          title,
          entries.map(([label, path]) => html`<a href="${path}">${label}</a>`),
        ),
      )}
      ${SCREENS.map(([title, entries]) =>
        section(
          title,
          entries.map(([label, address]) => html`<button data-url="${address}">${label}</button>`),
        ),
      )}${BRIDGE}
      <script>
        ${raw(`document.querySelectorAll('[data-url]').forEach((button) => {
          button.onclick = () => tell('navigateTo', { url: button.dataset.url });
        });`)};
      </script>`,
  ),
);
