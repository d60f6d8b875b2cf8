import { PROGRAMMES } from '../hall/programmes';
import { showOf } from '../live/samples';
import { type PosterName, posters } from '../mall/posters';
import { BANNER_TEXTS } from '../mall/records';
import { storyOf } from '../mall/story';
import { refuse, type Visit, web, type WebAnswer } from '../service';
import { FIRST_PLAY_ID, PLAYS } from '../shortVideo/plays';
import type { World } from '../world';
import { activityStrip, activityTall, activityTile, menuIcon, type Poster } from './activity';
import { type BitmapFormat, bitmapOf } from './bitmap';
import { channelLogo } from './channel';
import { advert, banner, cover, launch } from './cover';
import { gift } from './gift';
import { contestant, programme, star } from './hall';
import { liveShow } from './live';
import { playScene } from './play';
import { portrait } from './portrait';
import { categoryIcon, type PaintName, product, productRow, type Thing } from './product';
import { productDetails, productFacts, productHero, productShot } from './productStory';
import { scene } from './scene';
import { subject, type Subject } from './subject';

interface Kind {
  size: [width: number, height: number];
  draw: (name: string, world: World) => string;
}

const ofNumber = (draw: (number: number) => string) => (name: string) => draw(Number(name));

/** For names that consist of several parts, such as "lamp-red". */
const ofParts = (draw: (...parts: string[]) => string) => (name: string) => draw(...name.split('-'));

const ofPoster = (draw: (poster: Poster) => string) => (name: string) =>
  draw(posters[name as PosterName] ?? refuse(404));

const ofAdvert =
  (draw: typeof advert) =>
  (name: string, { adverts }: World) => {
    const { advert: shown } = adverts.find((one) => one.advert.ID === Number(name)) ?? refuse(404);
    const [title = '', note = ''] = shown.Title?.split('，') ?? [];
    return draw(title, note, shown.ID);
  };

const settingsOf = (playId: number) => (PLAYS[playId - FIRST_PLAY_ID] ?? refuse(404)).settings;

/** The types of generated pictures. The same name always gives the same picture. */
const kinds: Record<string, Kind> = {
  portrait: { size: [200, 200], draw: ofNumber(portrait) },
  landscape: { size: [800, 450], draw: ofNumber((number) => scene(number)) },
  subject: { size: [800, 450], draw: ofParts((name, number) => subject(name as Subject, Number(number))) },
  live: { size: [540, 960], draw: (id, { users }) => liveShow(showOf(Number(id), users) ?? refuse(404), Number(id)) },
  channel: { size: [200, 200], draw: channelLogo },
  category: { size: [200, 200], draw: ofParts((thing, paint) => categoryIcon(thing as Thing, paint as PaintName)) },
  gift: { size: [100, 100], draw: ofNumber(gift) },
  product: {
    size: [400, 400],
    draw: ofParts((thing, number, paint?) => product(thing as Thing, Number(number), paint as PaintName | undefined)),
  },
  /** The name consists of product ID and picture number, such as "501-2". */
  productShot: {
    size: [800, 800],
    draw: (name, world) => {
      const [id, number] = name.split('-').map(Number);
      return productShot(storyOf(world, id!), number!);
    },
  },
  productHero: { size: [750, 980], draw: (id, world) => productHero(storyOf(world, Number(id))) },
  productDetails: { size: [750, 1130], draw: (id, world) => productDetails(storyOf(world, Number(id))) },
  productFacts: { size: [750, 620], draw: (id, world) => productFacts(storyOf(world, Number(id))) },
  menuIcon: { size: [200, 200], draw: ofPoster(menuIcon) },
  activityStrip: { size: [750, 190], draw: ofPoster(activityStrip) },
  activityTall: { size: [375, 466], draw: ofPoster(activityTall) },
  activityTile: { size: [375, 233], draw: ofPoster(activityTile) },
  productRow: { size: [835, 400], draw: ofParts((thing, number) => productRow(thing as Thing, Number(number))) },
  programme: { size: [800, 450], draw: ofNumber((id) => programme(id, PROGRAMMES[id - 1] ?? refuse(404))) },
  contestant: { size: [400, 400], draw: ofNumber(contestant) },
  star: { size: [750, 500], draw: ofNumber(star) },
  cover: {
    size: [800, 450],
    draw: (id, { resources }) => {
      const play = resources.find(({ ID }) => ID === Number(id)) ?? refuse(404);
      return cover(play.Name, [play.Year, play.Classify.Name].join(' · '), play.ID, settingsOf(play.ID));
    },
  },
  /** The name consists of short play and episode, counted from 0, such as "501-2". */
  episode: {
    size: [800, 450],
    draw: ofParts((play, episode) => playScene(Number(play), settingsOf(Number(play)), Number(episode))),
  },
  advert: { size: [800, 450], draw: ofAdvert(advert) },
  launch: { size: [390, 844], draw: ofAdvert(launch) },
  banner: {
    size: [800, 450],
    draw: ofNumber((number) => {
      const [title, note] = BANNER_TEXTS[number - 1] ?? refuse(404);
      return banner(title, note, number);
    }),
  },
};

/** Answers with a picture. A `size` in the address crops it from the middle, for example "?size=600x800". */
const pictureAs =
  (format: BitmapFormat) =>
  async ({ params, query, world }: Pick<Visit, 'params' | 'query' | 'world'>): Promise<WebAnswer> => {
    const { size: fullSize, draw } = kinds[params.kind ?? ''] ?? refuse(404);
    const [width, height] = query.size?.split('x') ?? fullSize;
    return {
      type: `image/${format}`,
      // Allows pages of other origins to draw the picture into a canvas.
      headers: { 'cache-control': 'max-age=3600', 'access-control-allow-origin': '*' },
      content: await bitmapOf(
        `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${fullSize.join(' ')}" preserveAspectRatio="xMidYMid slice">${draw(params.name ?? '', world)}</svg>`,
        format,
      ),
    };
  };

web('GET /pictures/:kind/:name.webp', pictureAs('webp'));
web('GET /pictures/:kind/:name.jpg', pictureAs('jpeg'));
