import type { StandIns } from '#/net/contract/outside';
import { userOf } from '../account/users';
import { DAY } from '../durations';
import { html, htmlPage, raw } from '../html';
import { web } from '../service';
import { settle } from '../wallet/payments';
import type { World } from '../world';
import { issueIdentityToken } from './identityTokens';

/** A button on a simulated payment or login page; `tells` is the callback address that is notified first. */
interface Choice<Answer> {
  label: string;
  answer?: Answer;
  tells?: string;
}

interface Stage<Answer> {
  brand: string;
  color: string;
  title: string;
  lines: (string | undefined)[];
  picture?: string;
  choices: Choice<Answer>[];
}

type Stages = { [App in keyof StandIns]: (ask: StandIns[App]['ask'], world: World) => Stage<StandIns[App]['answer']> };

const money = (cents: number) => `HK$ ${(cents / 100).toFixed(2)}`;

function cashier<Answer>(
  world: World,
  id: string,
  stage: Pick<Stage<Answer>, 'brand' | 'color'>,
  /** `unclear` simulates a payment that succeeded without the app knowing it yet. */
  answers: Record<'paid' | 'givenUp' | 'failed', Answer> & { unclear?: Answer },
): Stage<Answer> {
  const order = world.payments.find((payment) => payment.id === id);
  const tells = `/outside/payments/${id}`;
  return {
    ...stage,
    title: order ? money(order.amount) : '訂單不存在',
    lines: [order?.title, `訂單號 ${id}`],
    choices: [
      ...(order && !order.isPaid
        ? [
            { label: '確認支付', answer: answers.paid, tells },
            ...(answers.unclear ? [{ label: '支付處理中', answer: answers.unclear, tells }] : []),
          ]
        : []),
      { label: '放棄支付', answer: answers.givenUp },
      { label: '支付失敗', answer: answers.failed },
    ],
  };
}

const googleID = (sub: string) => ({ uid: sub, identityToken: issueIdentityToken(1, { sub }) });

const APPLE_USER = '000912.7c1d5be1b0a84c1f9e.0731';

const stages: Stages = {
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
          ...googleID('google-118001'),
          displayName: '沈書瑤',
          email: 'shuyao.shen@gmail.example',
          photoURL: `${url}/pictures/portrait/118001.webp`,
        },
      },
      {
        label: '只有編號的帳戶',
        answer: { ...googleID('google-118002'), displayName: null, email: null, photoURL: null },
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
          identityToken: issueIdentityToken(4, { sub: APPLE_USER, email: 'wen.qiao@icloud.example' }),
        },
      },
      {
        label: '隱藏電郵並繼續',
        answer: { user: APPLE_USER, identityToken: issueIdentityToken(4, { sub: APPLE_USER }) },
      },
      { label: '取消' },
    ],
  }),
  shop: (ask) => {
    const page = Object.values(ask.payload).join();
    const isPermission = page.includes('/outside/permissions/');
    return {
      brand: '淘寶',
      color: '#ff5000',
      title: isPermission
        ? '授權「Kestro」查看你的訂單返利'
        : { shop: '店鋪', detail: '商品詳情', url: '網頁' }[ask.type],
      lines: [page],
      choices: [
        ...(isPermission ? [{ label: '同意授權', answer: {}, tells: page }] : []),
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
const LEAVE = raw(`<script>
  const returnTo = new URLSearchParams(location.search).get('returnTo');
  document.querySelectorAll('button').forEach((button) => button.onclick = async () => {
    const { answer, tells } = button.dataset;
    if (tells) await fetch(tells, { method: 'POST' });
    if (!returnTo) parent.postMessage({ answer: answer ? JSON.parse(answer) : undefined }, '*');
    else location.href = returnTo + (answer ? '?answer=' + encodeURIComponent(answer) : '');
  });
</script>`);

for (const [app, stageOf] of Object.entries(stages) as [
  keyof StandIns,
  (ask: never, world: World) => Stage<unknown>,
][]) {
  web(`GET /outside/${app}`, ({ query, world }) => {
    const { brand, color, title, lines, picture, choices } = stageOf(JSON.parse(query.ask ?? '{}') as never, world);
    const buttons = choices.map(
      ({ label, answer, tells }, index) =>
        html`<button
          class="${index ? '' : 'first'}"
          data-answer="${answer ? JSON.stringify(answer) : ''}"
          data-tells="${tells}"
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
        ${card}${buttons}${LEAVE}`,
      color,
    );
  });
}

web('POST /outside/payments/:id', ({ params, world }) => {
  settle(world, params.id ?? '');
  return { status: 204, type: 'text/plain', content: '' };
});

web('POST /outside/permissions/:user', ({ params, world }) => {
  const { shop } = userOf(world, Number(params.user));
  shop.topExpiredAt = new Date(world.now() + 30 * DAY).toISOString();
  return { status: 204, type: 'text/plain', content: '' };
});

web('GET /outside/schemes', ({ world }) => ({
  type: 'application/json',
  content: JSON.stringify(world.installedApps),
}));
