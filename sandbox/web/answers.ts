import { randomBytes } from 'node:crypto';
import sharp from 'sharp';
import { toQR } from 'toqr';
import { userOf } from '../account/users';
import { html, htmlPage, raw } from '../html';
import { refuse, web } from '../service';
import { settle } from '../wallet/payments';
import { BRIDGE } from './bridge';
import { DOCUMENTS } from './documents';

for (const [path, { title, sections }] of Object.entries(DOCUMENTS)) {
  web(`GET /${path as keyof typeof DOCUMENTS}`, () => {
    const texts = sections.map(
      ([heading, ...paragraphs]) =>
        html`<section class="card">
          <h2 style="margin-top:0">${heading}</h2>
          ${paragraphs.map((text) => html`<p>${text}</p>`)}
        </section>`,
    );
    return htmlPage(
      title,
      html`<h1>${title}</h1>
        ${texts}`,
    );
  });
}

/** The pageant's page: all contestants or, with an `id`, one of them. */
web('GET /home', ({ query, world }) => {
  const contestant = world.contestants.find(({ ID }) => String(ID) === query.id);
  if (contestant) {
    return htmlPage(
      contestant.Name,
      html`<img src="${contestant.AreaPlayerImage}" alt="" style="width:100%" />
        <h1 style="margin:16px 0 0">${contestant.Name}</h1>
        <p class="note">${contestant.about}</p>
        <p>「${contestant.quote}」</p>
        <p class="note"><span id="votes">${contestant.ID * 317 + 820}</span> 票</p>
        <button class="first" id="vote">投她一票</button>
        <script>
          ${raw(`vote.onclick = () => {
            votes.textContent = Number(votes.textContent) + 1;
            vote.disabled = true;
            vote.textContent = '多謝支持';
          };`)};
        </script>`,
    );
  }
  const cards = world.contestants.map(
    ({ ID, Name, about, AreaPlayerImage }) =>
      html`<a class="card" href="/home?id=${ID}" style="padding:0;margin:0;text-decoration:none;overflow:hidden"
        ><img src="${AreaPlayerImage}" alt="" style="border-radius:0" />
        <p style="padding:10px 12px 0;margin:0;font-weight:600">${Name}</p>
        <p class="note" style="padding:0 12px 10px;margin:0">${about}</p></a
      >`,
  );
  return htmlPage(
    'Corissa選美',
    html`<h1>年度Corissa選美</h1>
      <p class="note" id="hello">投票進行中</p>
      <p><a href="/member">會員中心 ›</a></p>
      <div style="display:grid;grid-template-columns:1fr 1fr;gap:12px">${cards}</div>
      ${BRIDGE}
      <script>
        ${raw(`listen({ postToken: ({ name }) => { hello.textContent = name + '，請投下你的一票'; } }); sayReady();`)};
      </script>`,
  );
});

web('GET /blindbox/home', ({ world }) => {
  const inside = world.users
    .slice(5, 11)
    .map(({ info }) => ({ name: info.NickName, picture: info.Portrait, about: info.Detail }));
  return htmlPage(
    '盲盒交友',
    html`<h1>盲盒交友</h1>
      <p class="note" id="hello">每個盲盒裡都有一位新朋友</p>
      <div class="card" style="text-align:center">
        <img id="picture" src="/cdn/kestro-logo/box.png" alt="" width="160" style="margin:0 auto 12px" />
        <h2 id="person">神秘盲盒</h2>
        <p id="about">HK$ 9.90 打開一個</p>
      </div>
      <button class="first" data-channel="wxpay">微信支付打開</button>
      <button data-channel="alipay">支付寶打開</button>
      <button data-channel="balance">餘額打開</button>
      <button id="share">分享給朋友</button>${BRIDGE}
      <script>
        ${raw(`
        const inside = ${JSON.stringify(inside)};
        document.querySelectorAll('[data-channel]').forEach((button) => {
          button.onclick = () => tell('onPay', { BoxesId: 1, channel: button.dataset.channel });
        });
        share.onclick = () => tell('setShare', { platform: ['session', 'timeline', 'facebook', 'whatsapp'] });
        listen({
          postToken: ({ name }) => { hello.textContent = name + '，今天想認識誰？'; },
          payCallBack: () => {
            const friend = inside[Math.floor(Math.random() * inside.length)];
            picture.src = friend.picture;
            person.textContent = friend.name;
            about.textContent = friend.about;
          },
        });
        sayReady();
      `)};
      </script>`,
  );
});

/** The web page that the app opens invisibly to create NFTs. */
web('GET /rnnft2', () =>
  htmlPage(
    'NFT',
    html`${BRIDGE}
      <script>
        ${raw(`listen({
          postNftData: ({ id }) => {
            const cid = 'bafybei' + id.toString(36).padStart(12, '0');
            setTimeout(() => tell('onNft', { status: 'done', id, cid, result: { url: location.origin + '/ipfs/' + cid } }), 300);
          },
        });`)};
      </script>`,
  ),
);

const paypalPage = (body: ReturnType<typeof html>) => htmlPage('PayPal', body, '#0070ba');

web('GET /paypal', ({ query, world }) => {
  const order = world.payments.find(({ id }) => id === query.paypalId);
  if (!order) return paypalPage(html`<h1>訂單不存在</h1>`);
  return paypalPage(
    html`<h2 style="color:#003087">PayPal</h2>
      <div class="card">
        <h1>${query.currency} ${(order.amount / 100).toFixed(2)}</h1>
        <p class="note">${order.title}<br />訂單號 ${order.id}</p>
      </div>
      <form method="post" action="/paypal/${order.id}"><button class="first">立即付款</button></form>
      <form action="/paypal/payment_error"><button>付款失敗</button></form>`,
  );
});

web('POST /paypal/:id', ({ params, world }) => {
  settle(world, params.id ?? '');
  return { status: 303, type: 'text/plain', content: '', headers: { location: '/paypal/payment_success' } };
});

web('GET /paypal/:result', ({ params }) => {
  const texts: Record<string, string> = { payment_success: '付款成功', payment_error: '付款未完成' };
  return paypalPage(
    html`<h1>${texts[params.result ?? ''] ?? refuse(404)}</h1>
      <p>你可以關閉此頁面。</p>`,
  );
});

/** Generates a QR code for any text, for tests and manual scanning. */
web('GET /qr', async ({ query }) => {
  const modules = toQR(query.text ?? '');
  const edge = Math.sqrt(modules.length);
  const pixels = modules.map((isDark) => (isDark ? 0 : 255));
  const code = sharp(pixels, { raw: { width: edge, height: edge, channels: 1 } });
  const margin = { top: 30, bottom: 30, left: 30, right: 30, background: 'white' };
  const content = await code.resize(420, 420, { kernel: 'nearest' }).extend(margin).png().toBuffer();
  return { type: 'image/png', content };
});

/** A simulated television that shows a QR code and waits until a phone signs it in. */
web('GET /tv', () => {
  const ticket = randomBytes(8).toString('hex');
  return htmlPage(
    'Kestro TV',
    html`<div class="card" style="text-align:center">
        <h1>Kestro TV</h1>
        <img src="/qr?text=kestro_tv${ticket}" alt="kestro_tv${ticket}" width="240" style="margin:0 auto" />
        <p id="state">請用手機掃描二維碼登錄</p>
      </div>
      <script>
        ${raw(`
        const poll = setInterval(async () => {
          const { name } = await (await fetch('/tv/${ticket}')).json();
          if (!name) return;
          clearInterval(poll);
          state.textContent = '歡迎回來，' + name;
        }, 1000);
      `)};
      </script>`,
  );
});
web('GET /tv/:ticket', ({ params, world }) => {
  const id = world.usedTickets.get(params.ticket ?? '');
  return { type: 'application/json', content: JSON.stringify({ name: id && userOf(world, id).info.NickName }) };
});

/** Examples of the commands that `WebViewCore` runs. */
const commandExamples = (url: string): [command: string, payload: object][] => [
  ['navigateTo', { url: 'ArticleDetail?ID=1001&CategoryID=11' }],
  ['redirectTo', { url: 'about' }],
  ['switchTab', { url: 'HomeMy' }],
  ['navigateBack', {}],
  ['setTitle', { data: '新標題' }],
  ['setShare', { platform: ['session', 'timeline'] }],
  ['saveImage', { data: { uri: `${url}/cdn/kestro-logo/box.png` } }],
  ['postMessage', { data: '你好' }],
  ['onPageReady', {}],
  ['onPay', { BoxesId: 1, channel: 'balance' }],
  ['onCid', {}],
  ['onPaySuccess', {}],
];

web('GET /bridge', ({ world }) =>
  htmlPage(
    '頁面橋',
    html`<h1>頁面橋</h1>
      <pre class="card" id="log" style="white-space:pre-wrap;word-break:break-all">等待消息…</pre>
      ${commandExamples(world.url).map(
        ([command, payload]) => html`<button data-payload="${JSON.stringify(payload)}">${command}</button>`,
      )}
      <button id="deeper">下一頁</button>${BRIDGE}
      <script>
        ${raw(`
        document.querySelectorAll('[data-payload]').forEach((button) => {
          button.onclick = () => tell(button.textContent, JSON.parse(button.dataset.payload));
        });
        deeper.onclick = () => history.pushState({}, '', '/bridge?page=' + Date.now());
        hear(({ data }) => { log.textContent = data; });
      `)};
      </script>`,
  ),
);
