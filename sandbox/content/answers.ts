import type { ContentItem, ItemConditions } from '#/net/contract/items';
import { setFavourite, setLike } from '../account/marks';
import { userOf } from '../account/users';
import { encipher } from '../cipher';
import { countComments } from '../comments/answers';
import { TARGET_TYPE } from '../comments/records';
import { mentions } from '../search';
import { acknowledge, main, nextID, page, refuse } from '../service';
import { countTask } from '../tasks/count';
import type { User, World } from '../world';
import { articleCategories, CHANNEL, defaultCategoryIDs, KIND, videoCategories } from './categories';
import type { StoredItem } from './items';
import { hottestFirst, recommend } from './recommend';

const PUBLISHED = 2;
const UNDER_REVIEW = 4;
/** Seconds after which a new item is returned as published. The stored one stays under review. */
const REVIEW_TIME = 60;

/** An item as the service returns it to `visitor`. */
export function showItem(item: StoredItem, world: World, visitor?: User): ContentItem {
  const author = userOf(world, item.UserID);
  const isReviewed = item.Status === UNDER_REVIEW && world.now() / 1000 - item.PublishTime > REVIEW_TIME;
  return {
    ...item,
    // Only the addresses of the single qualities are encrypted; the master playlist and the original file are not.
    Hls480p: item.Hls480p && encipher(item.Hls480p),
    Hls720p: item.Hls720p && encipher(item.Hls720p),
    Hls1080p: item.Hls1080p && encipher(item.Hls1080p),
    Status: isReviewed ? PUBLISHED : item.Status,
    UserName: author.info.NickName,
    UserPortrait: author.info.Portrait,
    Fanscount: author.info.Fans,
    AttentionStatus: visitor?.following.includes(item.UserID) ? 2 : 1,
    CommentCount: countComments(world, TARGET_TYPE.item, item.ID),
    LikeType: visitor?.likes.has(`item:${item.ID}`) ? 1 : 0,
    CollectType: visitor?.favourites.includes(`item:${item.ID}`) ? 1 : 0,
  };
}

const itemOf = (world: World, id: number | string) =>
  world.items.find(({ ID }) => ID === Number(id)) ?? refuse(1001, '內容不存在');

function isInChannel({ CategoryID, CategoryKind, AttentionStatus }: ContentItem, channel: number) {
  if (channel === CHANNEL.topNews) return CategoryKind === KIND.news;
  return channel === CHANNEL.followed ? AttentionStatus === 2 : CategoryID === channel;
}

function isOfKind({ CategoryKind, AttentionStatus }: ContentItem, kind: number) {
  // Only the tabs of the short videos ask for this kind.
  if (kind === KIND.followed) return CategoryKind === KIND.shortVideo && AttentionStatus === 2;
  return CategoryKind === (kind === KIND.mixed ? KIND.news : kind);
}

const matches = (item: ContentItem, wanted: ItemConditions) =>
  (!wanted.UserIDs?.length || wanted.UserIDs.includes(item.UserID)) &&
  (!wanted.Status || item.Status === wanted.Status) &&
  (!wanted.CategoryID || isInChannel(item, wanted.CategoryID)) &&
  (!wanted.CategoryKind || isOfKind(item, wanted.CategoryKind)) &&
  (!wanted.VideoView || item.VideoView === wanted.VideoView) &&
  (!wanted.ItemType || item.ItemType === wanted.ItemType) &&
  (!wanted.Keywrods || item.Keywrods === wanted.Keywrods) &&
  !wanted.NotIDs?.includes(item.ID) &&
  mentions(wanted.Title, item.Title, item.Description, item.Keywrods, item.UserName);

function find(world: World, wanted: ItemConditions, visitor?: User) {
  const found = world.items.map((item) => showItem(item, world, visitor)).filter((item) => matches(item, wanted));
  if (!wanted.Label) return found;
  const articles = found.filter(({ CategoryKind, ItemType }) => CategoryKind === KIND.news && ItemType === 1);
  return hottestFirst(articles, world.now());
}

for (const path of ['/Item/ItemHandler/GetItems', '/Item/ItemHandler/List'] as const) {
  main(path, ({ body, visitor, world }) => {
    const { items, counts } = page(find(world, body.Conditions, visitor), body);
    return { List: items, ...counts };
  });
}

/** A page of a feed whose refreshes ask for the next page: after the last, the first comes again. */
function pageInTurn(list: ContentItem[], { Offset, Limit }: { Offset: number; Limit: number }) {
  // Scrolling ends at a page that is not full. So that there is one, a full last page loses an item.
  const offered = list.length % Limit ? list : list.slice(0, -1);
  const pages = Math.ceil(offered.length / Limit) || 1;
  return page(offered, { Offset: ((Offset - 1) % pages) + 1, Limit });
}

main('/Recommend/GetItems', ({ body, visitor, world }) => {
  const { CategoryID, CategoryKind, VideoView } = body;
  const published = find(world, { CategoryID, CategoryKind, VideoView, Status: PUBLISHED }, visitor);
  const recommended = recommend(published, body, world.now());
  const { items, counts } = body.RecommendKind === 1 ? pageInTurn(recommended, body) : page(recommended, body);
  return { List: items, ...counts };
});

main('/Recommend/Feedback', () => ({}));

main('/Item/ItemHandler/GetItemByID', ({ body, visitor, world }) => {
  const item = itemOf(world, body.ID);
  item.ReadCount = (item.ReadCount ?? 0) + 1;
  return { Item: showItem(item, world, visitor) };
});

main('/News/NewsHandler/GetNewsByID', ({ body, world }) => ({ News: itemOf(world, body.ID) }));

main('/Item/ItemHandler/CreateItems', ({ body, user, world }) => {
  const created = body.ItemsList.map((asked, index): StoredItem => ({
    ItemType: 1,
    CategoryID: CHANNEL.headlines,
    CategoryKind: KIND.headline,
    Title: '',
    ...asked,
    ID: nextID(world.items) + index,
    CategoryType: 1,
    Status: UNDER_REVIEW,
    UserID: user.info.ID,
    PublishTime: Math.floor(world.now() / 1000),
    ReadCount: 0,
    LikeNum: 0,
  }));
  world.items.unshift(...created);
  user.info.HeadLineCount += created.length;
  if (created.some(({ ItemType }) => ItemType === 2)) countTask(world, user, 'UploadVideo');
  return { List: created.map((item) => showItem(item, world, user)) };
});

main('/Item/ItemHandler/DeleteItems', ({ body, user, world }) => {
  const isOwn = ({ ID, UserID }: StoredItem) => body.IDs.includes(ID) && UserID === user.info.ID;
  const left = world.items.filter((item) => !isOwn(item));
  user.info.HeadLineCount -= world.items.length - left.length;
  world.items = left;
  return {};
});

main('/Item/ItemHandler/CreateItemNft', ({ body, user, world }) => {
  const item = itemOf(world, body.ItemId);
  if (item.UserID !== user.info.ID) refuse(1001, '只能鑄造自己的作品');
  Object.assign(item, { CreateNftStatus: 2, NftID: 70000 + item.ID, NftFile: body.NftFile });
  return {};
});

main('/Item/ItemHandler/LikeItem', ({ body, user, world }) => {
  const item = itemOf(world, body.ItemID);
  const changed = setLike(user, `item:${item.ID}`, body.LikeType === 1);
  item.LikeNum = (item.LikeNum ?? 0) + changed;
  userOf(world, item.UserID).info.GetlikeCount += changed;
  if (changed > 0) countTask(world, user, 'Like');
  return {};
});

main('/Item/ItemHandler/CollectItem', ({ body, user, world }) => {
  setFavourite(user, `item:${itemOf(world, body.ItemID).ID}`, body.CollectType === 1);
  return {};
});

main('/Item/ItemHandler/GetCollectItems', ({ body, user, world }) => {
  const favourites = world.items.filter(({ ID }) => user.favourites.includes(`item:${ID}`));
  const { items, counts } = page(favourites, body);
  return { List: items.map((item) => showItem(item, world, user)), ...counts };
});

main('/Item/ItemHandler/GetCategory', ({ body }) => ({
  List: body.Conditions.CategoryModel ? videoCategories : articleCategories,
}));

/** The tabs of a person's works: news, headlines and short videos, if there are any. */
main('/Item/ItemHandler/GetPersonCategory', ({ body, world }) => {
  const works = world.items.filter(({ UserID }) => UserID === body.UserID);
  const tabIDs = [CHANNEL.topNews, CHANNEL.headlines, CHANNEL.shortVideos];
  const tabs = world.newsCategories.filter(({ ID }) => tabIDs.includes(ID));
  return { Categories: tabs.filter((tab) => works.some((work) => work.CategoryKind === tab.CategoryKind)) };
});

main('/UserHandler/GetItemsCategory', ({ visitor, world }) => {
  const chosen = visitor?.categoryIDs ?? defaultCategoryIDs;
  return {
    SelectedList: chosen.flatMap((id) => world.newsCategories.find(({ ID }) => ID === id) ?? []),
    UnSelectedList: world.newsCategories.filter(({ ID }) => !chosen.includes(ID)),
  };
});

main('/UserHandler/UpdateItemsCategory', ({ body, user }) => {
  user.categoryIDs = body.CategoryIDs;
  return {};
});

main('/Corissa/Get', ({ world }) => ({ Data: world.contestants }));

acknowledge(
  '/Item/ItemHandler/GetItemAwardConfig',
  '/Item/ItemHandler/ItemStat',
  '/News/NewsHandler/CollectNews',
  '/News/NewsHandler/CreateNewses',
  '/News/NewsHandler/DeleteNewses',
  '/News/NewsHandler/GetCollectNews',
  '/News/NewsHandler/GetNews',
  '/News/NewsHandler/GetNewsList',
  '/News/NewsHandler/LikeNews',
  '/News/NewsHandler/UpdateNewses',
  '/UserHandler/GetNewsCategory',
  '/UserHandler/GetVideoCategory',
  '/UserHandler/UpdateVideoCategory',
  '/Video/VideoHandler/CollectVideo',
  '/Video/VideoHandler/GetCollectVideos',
  '/Video/VideoHandler/GetVideo',
  '/Video/VideoHandler/GetVideoByID',
  '/Video/VideoHandler/VideoStat',
);
