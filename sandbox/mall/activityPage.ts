import { html, htmlPage } from '../html';
import { refuse, web } from '../service';
import { BRIDGE } from '../web/bridge';
import { posters } from './posters';

/** How far apart the products on offer are in the mall's list, so that they are of different types. */
const STEP = 37;
const OFFERS = 8;

web('GET /activity/:id', ({ params, world: { products } }) => {
  const id = Number(params.id);
  const { title, note, colors } = Object.values(posters)[id - 1] ?? refuse(404);
  const [from, to, ink] = colors;
  const offers = Array.from({ length: OFFERS }, (_, index) => products[(id * 5 + index * STEP) % products.length]!);
  const cards = offers.map(
    (offer) =>
      html`<button class="card" data-product="${offer.id}" style="padding:0;margin:0;overflow:hidden;text-align:left">
        <img src="${offer.thumbnail}" alt="" style="border-radius:0" />
        <p style="margin:0;padding:8px 12px;font-size:14px;line-height:1.5">
          ${offer.name}<br /><b style="color:#fe0032">HK$${offer.price / 100}</b>
        </p>
      </button>`,
  );
  return htmlPage(
    title,
    html`<div class="card" style="background:linear-gradient(120deg,${from},${to});color:${ink}">
        <h1>${title}</h1>
        <p style="margin:0">${note || '精選好物，天天低價'}</p>
      </div>
      <div style="display:grid;grid-template-columns:1fr 1fr;gap:12px">${cards}</div>
      ${BRIDGE}
      <script>
        document.querySelectorAll('[data-product]').forEach((card) => {
          card.onclick = () => tell('navigateTo', { url: 'productDetailSelf?itemId=' + card.dataset.product });
        });
      </script>`,
  );
});
