import type { PlayAddresses, Resource, ResourceConditions, ResourceID, VideoEpisode } from '#/net/contract/hall';
import { favouriteIDs, setFavourite, setLike } from '../account/marks';
import { isVip, publicUser, userOf } from '../account/users';
import { encipher } from '../cipher';
import { countComments } from '../comments/answers';
import { TARGET_TYPE } from '../comments/records';
import { mentions } from '../search';
import { acknowledge, main, page, refuse, type Visit } from '../service';
import { countTask } from '../tasks/count';
import type { User, World } from '../world';
import { TOPICS } from './records';
import { historyEntry, type StoredResource } from './resource';

const ADDRESSES = ['Hls480p', 'Hls720p', 'Hls1080p', 'JobIndex', 'URL'] as const;

/** The video's addresses, enciphered; empty if the user may not watch it. */
function addresses(video: PlayAddresses, isAllowed: boolean) {
  const given = ADDRESSES.filter((name) => video[name]);
  return Object.fromEntries(given.map((name) => [name, isAllowed ? encipher(video[name]!) : ''])) as PlayAddresses;
}

function mayWatch(world: World, resource: StoredResource, { ID, Permission }: VideoEpisode, user?: User) {
  const isBought = [`video:${ID}`, `resource:${resource.ID}`].some((key) => user?.bought.has(key));
  return Permission === 1 || isBought || (Permission === 2 && isVip(world, user));
}

/** Milliseconds until an uploaded subtitle has been approved. */
const REVIEW_TIME = 60_000;

/** An episode's subtitle; the visitor's own upload takes precedence. */
function subtitleOf({ ID, SubtitleURL }: VideoEpisode, world: World, visitor?: User) {
  const own = world.subtitles.findLast(
    ({ VideoID, UserID, sentAt }) =>
      VideoID === ID && UserID === visitor?.info.ID && world.now() - sentAt > REVIEW_TIME,
  );
  const address = own?.SubtitleURL ?? SubtitleURL;
  return address ? encipher(address) : '';
}

/** A programme as the service returns it to `visitor`; lists omit the episodes. */
export function showResource(resource: StoredResource, world: World, visitor?: User, withVideos = false): Resource {
  const { Videos, ...rest } = resource;
  const { NickName, Portrait, AttentionStatus } = publicUser(userOf(world, resource.UserID), visitor);
  const last = visitor?.history.find(({ Video }) => Video.ResourceID === resource.ID);
  return {
    ...rest,
    NickName,
    UserPortrait: Portrait,
    AttentionStatus,
    CollectType: visitor?.favourites.includes(`resource:${resource.ID}`) ? 1 : 2,
    LikeType: visitor?.likes.has(`resource:${resource.ID}`) ? 1 : 2,
    VideoHistory: last && { VideoID: last.Video.ID, PlayTime: last.PlayTime },
    Videos: withVideos
      ? Videos.map((video) => ({
          ...video,
          CommentStat: countComments(world, TARGET_TYPE.programme, resource.ID, video.ID),
          LikeType: visitor?.likes.has(`video:${video.ID}`) ? 1 : 2,
          SubtitleURL: subtitleOf(video, world, visitor),
          ...addresses(video, mayWatch(world, resource, video, visitor)),
        }))
      : undefined,
  };
}

export const resourceOf = (world: World, id: ResourceID) =>
  world.resources.find(({ ID }) => ID === Number(id)) ?? refuse(1001, '節目不存在');

function episodeOf(world: World, id: number) {
  for (const resource of world.resources) {
    const video = resource.Videos.find(({ ID }) => ID === id);
    if (video) return { resource, video };
  }
  return refuse(1001, '劇集不存在');
}

const RECOMMENDED = { ID: 0, Name: '推薦' };

const ofClassify = (world: World, id: number) => world.resources.filter(({ Classify }) => !id || Classify.ID === id);

const BANNERS = 5;
const BLOCK_SIZE = 4;
/** The app lists so many years, and requests all earlier ones as -1. */
const LISTED_YEARS = 5;

const byScore = (resources: StoredResource[]) => [...resources].sort((a, b) => Number(b.Score) - Number(a.Score));

function search(world: World, conditions: ResourceConditions) {
  const { Name, ClassiFyID = 0, CategoryID, AreaID, Year, TopicID, RecommendType, RecommendHotType } = conditions;
  const topic = TOPICS.find(({ ID }) => ID === TopicID);
  const isOfYear = (year: number) => (Year === -1 ? year <= new Date().getFullYear() - LISTED_YEARS : year === Year);
  const found = ofClassify(world, ClassiFyID).filter(
    (resource) =>
      mentions(Name, resource.Name, resource.Describe, resource.Area.Name, resource.Classify.Name) &&
      (!CategoryID || resource.Categorys.some(({ ID }) => ID === CategoryID)) &&
      (!topic || resource.Categorys.some((category) => topic.categories.includes(category.Name))) &&
      (!AreaID || resource.Area.ID === AreaID) &&
      (!Year || isOfYear(Number(resource.Year))) &&
      // Hot programmes are those with episodes still to come.
      (!RecommendHotType || resource.FinishFlag !== 2),
  );
  // Collections begin with the latest additions.
  if (topic) return found.reverse();
  return RecommendType ? byScore(found) : found;
}

const firstOf = (resources: StoredResource[], count: number, { world, visitor }: Pick<Visit, 'world' | 'visitor'>) =>
  resources.slice(0, count).map((resource) => showResource(resource, world, visitor));

main('/Screen/ScreenHandler/GetBannerAndData', (visit) => ({
  Data: [RECOMMENDED, ...visit.world.hallClassifies].map((Classify) => {
    const all = ofClassify(visit.world, Classify.ID);
    // The recommendations are a mixture of several sections.
    const chosen = Classify === RECOMMENDED ? all.filter((_, index) => index % 7 === 0) : all;
    return { Classify, Resources: firstOf(chosen, BANNERS, visit) };
  }),
}));

main('/Screen/ScreenHandler/GetRecommendClassifyAndData', (visit) => ({
  Data: visit.world.hallClassifies.map((Classify) => ({
    Classify,
    Resources: firstOf(search(visit.world, { ClassiFyID: Classify.ID, RecommendType: 1 }), BLOCK_SIZE, visit),
  })),
}));

main('/Screen/ScreenHandler/GetTopicsAndData', (visit) => ({
  Data: TOPICS.filter(({ ClassiFyID }) => ClassiFyID === visit.body.Condition.ClassiFyID).map(
    ({ ID, Name, ClassiFyID }) => ({
      Topic: { ID, Name, ClassiFyID },
      Resources: firstOf(search(visit.world, { ClassiFyID, TopicID: ID }), BLOCK_SIZE, visit),
    }),
  ),
}));

/** Recommends the best programmes that the visitor has not watched yet. */
main('/Screen/ScreenHandler/KestroRecommend', (visit) => {
  const begun = visit.visitor?.history.map(({ Video }) => Video.ResourceID) ?? [];
  const others = visit.world.resources.filter(({ ID }) => !begun.includes(ID));
  return { Resources: firstOf(byScore(others), visit.body.Limit, visit) };
});

main('/Screen/ScreenHandler/GetResources', ({ body, world, visitor }) => {
  const { items, counts } = page(search(world, body.Conditon ?? body.Condition ?? {}), body);
  return { Resources: items.map((resource) => showResource(resource, world, visitor, body.ShowvideoURL)), ...counts };
});

main('/Screen/ScreenHandler/DetailResource', ({ body, world, visitor }) => ({
  Resource: showResource(resourceOf(world, body.ID), world, visitor, true),
}));

main('/Screen/ScreenHandler/GetVideoPlayURL', ({ body, world, visitor }) => {
  const { resource, video } = episodeOf(world, body.VideoID);
  if (!mayWatch(world, resource, video, visitor)) refuse(3002, '請先購買後觀看');
  return { Data: { ...addresses(video, true), JobStatus: 'COMPLETE' } };
});

main('/Item/ItemHandler/GetVideoPlayURL', ({ body, world }) => {
  const item = world.items.find(({ ID }) => ID === body.ItemId) ?? refuse(1001, '內容不存在');
  const { Hls480p, Hls720p, Hls1080p, JobIndex, JobStatus, Content } = item;
  return { Data: { Hls480p, Hls720p, Hls1080p, JobIndex, JobStatus, Content, URL: Content } };
});

main('/Screen/ScreenHandler/LikeResource', ({ body, user, world }) => {
  const resource = resourceOf(world, body.ResourceID);
  const video = body.VideoID ? episodeOf(world, body.VideoID).video : undefined;
  const changed = setLike(user, video ? `video:${video.ID}` : `resource:${resource.ID}`, body.LikeType === 1);
  if (video) video.LikeStat += changed;
  if (changed > 0) countTask(world, user, 'Like');
  return {};
});

main('/Screen/ScreenHandler/CollectResource', ({ body, user, world }) => {
  setFavourite(user, `resource:${resourceOf(world, body.ResourceID).ID}`, body.CollectType === 1);
  return {};
});

main('/Screen/ScreenHandler/GetCollectResource', ({ body, user, world }) => {
  const { items, counts } = page(favouriteIDs(user, 'resource'), body);
  return { Resources: items.map((id) => showResource(resourceOf(world, id), world, user)), ...counts };
});

main('/Screen/ScreenHandler/ScreenStat', () => ({}));
main('/Util/UtilHandler/RecommendStat', () => ({}));

main('/Screen/ScreenHandler/UploadSubtitle', ({ body: { VideoID, SubtitleURL }, user, world }) => {
  if (!SubtitleURL) refuse(1001, '請上傳字幕文件');
  const { video } = episodeOf(world, VideoID);
  world.subtitles.push({ VideoID: video.ID, SubtitleURL, UserID: user.info.ID, sentAt: world.now() });
  return {};
});

main('/Util/UtilHandler/JudgePlayVedio', ({ body, world }) => ({
  Result: world.blockedHere.includes(Number(body.ResourceID)) ? -1 : 1,
}));

main('/Screen/ScreenHandler/GetClassifys', ({ world }) => ({ Classifys: world.hallClassifies }));
main('/Screen/ScreenHandler/GetAreas', ({ world }) => ({ Areas: world.hallAreas }));
main('/Screen/ScreenHandler/GetCategorys', ({ body, world }) => {
  const used = ofClassify(world, body.Conditon.ClassiFyID).flatMap(({ Categorys }) => Categorys);
  return { Categorys: world.hallCategories.filter((category) => used.includes(category)) };
});

main('/Screen/ScreenHandler/GetStarCategoryForClient', ({ world }) => ({
  Data: world.stars.map(({ ID, Name }) => ({ ID, Name })),
}));
main('/Screen/ScreenHandler/GetStarForClient', ({ body, world }) => {
  const wanted = body.Conditions.StarCategories.map(({ ID }) => ID);
  return { Data: world.stars.filter(({ ID }) => wanted.includes(ID)).flatMap(({ Stars }) => Stars) };
});

main('/Screen/ScreenHandler/SaveVideoHistory', ({ body, user, world }) => {
  const { resource, video } = episodeOf(world, body.ID);
  user.history = user.history.filter(({ Video }) => Video.ResourceID !== resource.ID);
  user.history.unshift(historyEntry(resource, video, body.PlayTime, body.Duration));
  return {};
});

main('/Screen/ScreenHandler/GetVideoHistory', ({ body: { limit, offset }, user }) => ({
  Data: page(user.history, { Limit: limit, Offset: offset }).items,
}));

main('/Screen/ScreenHandler/DeleteVideoHistory', ({ body, user }) => {
  user.history = user.history.filter(({ ID }) => !body.IDs.includes(ID));
  return {};
});

acknowledge('/Screen/ScreenHandler/GetTopics', '/Screen/ScreenHandler/GetYears', '/ShortPlayHandler/GetCategories');
