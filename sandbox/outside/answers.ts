import type { StandIns } from '#/net/contract/outside';
import { userOf } from '../account/users';
import { DAY } from '../durations';
import { html, htmlPage, raw } from '../html';
import { web, type WebAnswer } from '../service';
import { settle } from '../wallet/payments';
import type { World } from '../world';
import { issueIdentityToken } from './identityTokens';

/** A button on the page of another app. */
interface Choice<Answer> {
  label: string;
  answer?: Answer;
  /** An address that is notified before the user returns. */
  callback?: string;
}

interface AppPage<Answer> {
  brand: string;
  color: string;
  title: string;
  lines: (string | undefined)[];
  picture?: string;
  choices: Choice<Answer>[];
}

function cashier<Answer>(
  world: World,
  id: string,
  look: Pick<AppPage<Answer>, 'brand' | 'color'>,
  /** `unclear` simulates a payment that succeeded without the app knowing it yet. */
  answers: Record<'paid' | 'givenUp' | 'failed', Answer> & { unclear?: Answer },
): AppPage<Answer> {
  const payment = world.payments.find((one) => one.id === id);
  const callback = `/outside/payments/${id}`;
  const waysToPay: Choice<Answer>[] = [];
  if (payment && !payment.isPaid) {
    waysToPay.push({ label: '確認支付', answer: answers.paid, callback });
    if (answers.unclear) waysToPay.push({ label: '支付處理中', answer: answers.unclear, callback });
  }
  return {
    ...look,
    title: payment ? `HK$ ${(payment.amount / 100).toFixed(2)}` : '訂單不存在',
    lines: [payment?.title, `訂單號 ${id}`],
    choices: [
      ...waysToPay,
      { label: '放棄支付', answer: answers.givenUp },
      { label: '支付失敗', answer: answers.failed },
    ],
  };
}

const googleAccount = (uid: string) => ({ uid, identityToken: issueIdentityToken('google', { sub: uid }) });

const APPLE_USER = '000912.7c1d5be1b0a84c1f9e.0731';

const pages: {
  [App in keyof StandIns]: (ask: StandIns[App]['ask'], world: World) => AppPage<StandIns[App]['answer']>;
} = {
  'wechat/pay': ({ prepayId }, world) =>
    cashier(
      world,
      prepayId,
      { brand: '微信支付', color: '#07c160' },
      {
        paid: { errCode: 0 },
        givenUp: { errCode: -2 },
        failed: { errCode: -1 },
      },
    ),
  'alipay/pay': ({ order }, world) =>
    cashier(
      world,
      new URLSearchParams(order).get('out_trade_no') ?? '',
      { brand: '支付寶', color: '#1677ff' },
      {
        paid: { resultStatus: '9000' },
        givenUp: { resultStatus: '6001', memo: '用戶中途取消' },
        failed: { resultStatus: '4000', memo: '訂單支付失敗' },
        unclear: { resultStatus: '8000', memo: '正在處理中' },
      },
    ),
  'wechat/share': (card) => ({
    brand: card.scene === 1 ? '分享到朋友圈' : '發送給朋友',
    color: '#07c160',
    title: card.title,
    lines: [card.description, card.userName ? `小程序 ${card.path ?? ''}` : card.webpageUrl],
    picture: card.thumbImageUrl,
    choices: [
      { label: '發送', answer: { errCode: 0 } },
      { label: '取消', answer: { errCode: -2 } },
    ],
  }),
  'google/sign-in': (_, { url }) => ({
    brand: 'Google',
    color: '#1a73e8',
    title: '選擇帳戶',
    lines: ['以繼續使用「Kestro」'],
    choices: [
      {
        label: '沈書瑤  shuyao.shen@gmail.example',
        answer: {
          ...googleAccount('google-118001'),
          displayName: '沈書瑤',
          email: 'shuyao.shen@gmail.example',
          photoURL: `${url}/pictures/portrait/118001.webp`,
        },
      },
      {
        label: '只有編號的帳戶',
        answer: { ...googleAccount('google-118002'), displayName: null, email: null, photoURL: null },
      },
      { label: '取消' },
    ],
  }),
  'apple/sign-in': () => ({
    brand: 'Apple 帳號',
    color: '#000',
    title: '使用 Apple 帳號登入「Kestro」',
    lines: ['你可以選擇不分享電郵地址。'],
    choices: [
      {
        label: '分享電郵並繼續',
        answer: {
          user: APPLE_USER,
          identityToken: issueIdentityToken('apple', { sub: APPLE_USER, email: 'wen.qiao@icloud.example' }),
        },
      },
      {
        label: '隱藏電郵並繼續',
        answer: { user: APPLE_USER, identityToken: issueIdentityToken('apple', { sub: APPLE_USER }) },
      },
      { label: '取消' },
    ],
  }),
  shop: (ask) => {
    // The payload's only field is a shop's ID, a product's ID or an address.
    const [target = ''] = Object.values(ask.payload);
    const isPermission = target.includes('/outside/permissions/');
    return {
      brand: '淘寶',
      color: '#ff5000',
      title: isPermission
        ? '授權「Kestro」查看你的訂單返利'
        : { shop: '店鋪', detail: '商品詳情', url: '網頁' }[ask.type],
      lines: [target],
      choices: [
        ...(isPermission ? [{ label: '同意授權', answer: {}, callback: target }] : []),
        { label: '返回 Kestro', answer: {} },
      ],
    };
  },
  share: (ask) => ({
    brand: ask.app === 'facebook' ? 'Facebook' : 'WhatsApp',
    color: ask.app === 'facebook' ? '#1877f2' : '#25d366',
    title: ask.title,
    lines: [ask.message, ask.url],
    choices: [{ label: '分享', answer: {} }, { label: '取消' }],
  }),
};

// Returns the result to the app: as a message from an iframe, or through the app's URL scheme.
const RETURN_SCRIPT = raw(`<script>
  const returnTo = new URLSearchParams(location.search).get('returnTo');
  document.querySelectorAll('button').forEach((button) => button.onclick = async () => {
    const { answer, callback } = button.dataset;
    if (callback) await fetch(callback, { method: 'POST' });
    if (!returnTo) parent.postMessage({ answer: answer ? JSON.parse(answer) : undefined }, '*');
    else location.href = returnTo + (answer ? '?answer=' + encodeURIComponent(answer) : '');
  });
</script>`);

function serve<App extends keyof StandIns>(app: App) {
  web(`GET /outside/${app}`, ({ query, world }) => {
    const { brand, color, title, lines, picture, choices } = pages[app](JSON.parse(query.ask ?? '{}'), world);
    const buttons = choices.map(
      ({ label, answer, callback }, index) =>
        html`<button
          class="${index ? '' : 'first'}"
          data-answer="${answer ? JSON.stringify(answer) : ''}"
          data-callback="${callback}"
        >
          ${label}
        </button>`,
    );
    const card = html`<div class="card">
      ${picture && html`<img src="${picture}" alt="" width="96" />`}
      <h1>${title}</h1>
      ${lines.map((line) => line && html`<p class="note" style="word-break:break-all">${line}</p>`)}
    </div>`;
    return htmlPage(
      brand,
      html`<h2 style="color:${color}">${brand}</h2>
        ${card}${buttons}${RETURN_SCRIPT}`,
      color,
    );
  });
}
(Object.keys(pages) as (keyof StandIns)[]).forEach(serve);

const NO_CONTENT: WebAnswer = { status: 204, type: 'text/plain', content: '' };

web('POST /outside/payments/:id', ({ params, world }) => {
  settle(world, params.id ?? '');
  return NO_CONTENT;
});

web('POST /outside/permissions/:user', ({ params, world }) => {
  const { shop } = userOf(world, Number(params.user));
  shop.topExpiredAt = new Date(world.now() + 30 * DAY).toISOString();
  return NO_CONTENT;
});

web('GET /outside/schemes', ({ world }) => ({
  type: 'application/json',
  content: JSON.stringify(world.installedApps),
}));
