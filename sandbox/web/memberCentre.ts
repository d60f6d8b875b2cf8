import { html, htmlPage, raw } from '../html';
import { web } from '../service';
import { BRIDGE } from './bridge';
import { ICONS, type WebIcon } from './icons';

interface Section {
  title: string;
  color: string;
  entries: [label: string, icon: WebIcon, address: string][];
}

/** The company's web pages begin with a slash. The others are screens; all their params arrive as strings. */
const SECTIONS: Section[] = [
  {
    title: '常用',
    color: '#f85959',
    entries: [
      ['雲盤', 'cloud', 'Cloud'],
      ['我的任務', 'tasks', 'task'],
      ['錢包中心', 'wallet', 'walletMax'],
      ['Corissa選美', 'crown', '/home'],
      ['盲盒交友', 'box', '/blindbox/home'],
      ['邀請好友', 'gift', '/invite'],
    ],
  },
  {
    title: '創作與直播',
    color: '#8a63d2',
    entries: [
      ['數據助手', 'chart', 'dataAssistant'],
      ['創作權益', 'shield', 'creativeRights'],
      ['微頭條主頁', 'pencil', 'microNewsSelf?ItemInfo[ID]=10004'],
      ['作者介紹', 'person', 'Ip?id=10002'],
      ['娛樂直播', 'live', 'giftLive'],
      ['主播認證', 'badge', 'liveAnchorCertification'],
      ['直播收益', 'coin', 'liveIncome'],
    ],
  },
  {
    title: '我的資產',
    color: '#e0962f',
    entries: [
      ['賬戶余額', 'wallet', 'userAccount'],
      ['提現記錄', 'clock', 'cashWithdrawalList'],
      ['收益錢包', 'chart', 'wallet'],
      ['現金紅包', 'packet', 'userDeduction'],
      ['Pellu幣', 'coin', 'userPollen'],
    ],
  },
  {
    title: '成長計劃',
    color: '#2f9484',
    entries: [
      ['合夥人等級', 'steps', 'userUpgrade'],
      ['我的團隊', 'people', 'team'],
      ['我的粉絲', 'person', 'userFans'],
      ['我的二維碼', 'qr', 'MyQRCode'],
      ['運營中心', 'building', 'purchaseNode'],
      ['預約中心', 'calendar', 'CenterReservation?kind=1'],
      ['盲盒礦機', 'chip', 'boxMachine'],
    ],
  },
  {
    title: '幫助與關於',
    color: '#3d74b8',
    entries: [
      ['客服', 'headset', 'customerService'],
      ['幫助中心', 'question', 'questionAndAnswer'],
      ['常見問題', 'chat', '/questions'],
      ['公司介紹', 'building', '/introduce'],
      ['投資者關係', 'chart', '/investors'],
      ['服務條款', 'document', '/terms'],
      ['隱私政策', 'shield', '/privacy'],
      ['下載 Kestro', 'download', '/download'],
    ],
  },
  // Steps of longer processes, which show little when opened directly, and the UI kit.
  {
    title: '其他頁面',
    color: '#7d8a99',
    entries: [
      ['分享範圍', 'people', 'chooseShareScope'],
      ['評論詳情', 'chat', 'messageCommentDetails'],
      ['下單成功', 'check', 'selfProductOrderSuccess'],
      ['確認轉賬', 'transfer', 'TransferConfirm'],
      ['組件手冊', 'layers', 'kit'],
    ],
  },
];

const STYLE = raw(`<style>
  .head { background: radial-gradient(circle at 85% 0, #6b5b8f, #23202f 62%); color: #f7dfb4 }
  .head h1 { margin: 0 }
  .head p { margin: 0; opacity: .8; font-size: 14px }
  .entries { display: grid; grid-template-columns: repeat(4, 1fr); gap: 14px 4px }
  .entries :is(a, button) { display: grid; justify-items: center; align-content: start; gap: 6px; text-align: center; text-decoration: none; margin: 0; padding: 0; min-height: 0; font-size: 13px; line-height: 1.3; background: none }
  .entries svg { width: 46px; height: 46px; padding: 11px; border-radius: 16px; color: #fff; background: linear-gradient(145deg, #fff6, #fff0), var(--color) }
  .card h2 { margin-top: 0 }
</style>`);

const icon = (name: WebIcon) =>
  raw(
    `<svg viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round" aria-hidden="true"><path d="${ICONS[name]}"/></svg>`,
  );

const section = ({ title, color, entries }: Section) =>
  html`<section class="card" style="--color: ${color}">
    <h2>${title}</h2>
    <div class="entries">
      ${entries.map(([label, name, address]) =>
        address.startsWith('/')
          ? html`<a href="${address}">${icon(name)}${label}</a>`
          : html`<button data-url="${address}">${icon(name)}${label}</button>`,
      )}
    </div>
  </section>`;

web('GET /member', () =>
  htmlPage(
    '會員中心',
    html`${STYLE}
      <section class="card head">
        <h1>會員中心</h1>
        <p>創作、資產與成長，都在這裡</p>
      </section>
      ${SECTIONS.map(section)}${BRIDGE}
      <script>
        ${raw(`document.querySelectorAll('[data-url]').forEach((button) => {
          button.onclick = () => tell('navigateTo', { url: button.dataset.url });
        });`)};
      </script>`,
  ),
);
