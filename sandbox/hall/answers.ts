import type { PlayAddresses, Resource } from '#/net/contract/hall';
import { encipher } from '../cipher';
import { acknowledge, main, page, refuse } from '../service';
import type { User, World } from '../world';
import type { StoredResource } from './records';
import { favouriteIDs, setFavourite, toggle } from '../account/marks';
import { isVip, userOf } from '../account/users';
import { countComments } from '../comments/answers';

const ADDRESSES = ['Hls480p', 'Hls720p', 'Hls1080p', 'JobIndex', 'URL'] as const;

/** Nobody gets the addresses of what they have not paid for. */
function addresses(video: PlayAddresses, mayWatch: boolean) {
  const given = ADDRESSES.filter((name) => video[name]);
  return Object.fromEntries(given.map((name) => [name, mayWatch ? encipher(video[name]!) : ''])) as PlayAddresses;
}

function mayWatch(world: World, resource: StoredResource, videoID: number, user?: User) {
  const video = resource.Videos.find(({ ID }) => ID === videoID);
  const isBought = user?.bought.has(`video:${videoID}`) || user?.bought.has(`resource:${resource.ID}`);
  return video?.Permission === 1 || isBought || (video?.Permission === 2 && isVip(world, user)) || false;
}

/** A programme as the visitor gets it; lists leave the episodes out. */
export function show(resource: StoredResource, world: World, visitor?: User, withVideos = false): Resource {
  const { Videos, ...rest } = resource;
  const author = userOf(world, resource.UserID);
  const last = visitor?.history.find(({ Video }) => Video.ResourceID === resource.ID);
  return {
    ...rest,
    NickName: author.info.NickName,
    UserPortrait: author.info.Portrait,
    AttentionStatus: visitor?.following.includes(resource.UserID) ? 2 : 1,
    CollectType: visitor?.favourites.includes(`resource:${resource.ID}`) ? 1 : 2,
    LikeType: visitor?.likes.has(`resource:${resource.ID}`) ? 1 : 2,
    VideoHistory: last && { VideoID: last.Video.ID, PlayTime: last.PlayTime },
    Videos: withVideos
      ? Videos.map((video) => ({
          ...video,
          CommentStat: countComments(world, 5, resource.ID, video.ID),
          LikeType: visitor?.likes.has(`video:${video.ID}`) ? 1 : 2,
          ...addresses(video, mayWatch(world, resource, video.ID, visitor)),
        }))
      : undefined,
  };
}

export const resourceOf = (world: World, id: number) =>
  world.resources.find(({ ID }) => ID === id) ?? refuse(1001, '節目不存在');

const resourceOfVideo = (world: World, id: number) =>
  world.resources.find(({ Videos }) => Videos.some(({ ID }) => ID === id)) ?? refuse(1001, '劇集不存在');

const RECOMMENDED = { ID: 0, Name: '推薦' };

const ofClassify = (world: World, id: number) => world.resources.filter(({ Classify }) => !id || Classify.ID === id);

main('/Screen/ScreenHandler/GetBannerAndData', ({ world, visitor }) => ({
  Data: [RECOMMENDED, ...world.hallClassifies].map((Classify) => {
    const all = ofClassify(world, Classify.ID);
    const banners = Classify.ID ? all : all.filter((_, at) => at % 5 === 0);
    return { Classify, Resources: banners.slice(0, 5).map((resource) => show(resource, world, visitor)) };
  }),
}));

main('/Screen/ScreenHandler/GetRecommendClassifyAndData', ({ world, visitor }) => ({
  Data: world.hallClassifies.map((Classify) => ({
    Classify,
    Resources: ofClassify(world, Classify.ID)
      .slice(0, 6)
      .map((resource) => show(resource, world, visitor)),
  })),
}));

main('/Screen/ScreenHandler/GetTopicsAndData', ({ body, world, visitor }) => {
  const { ClassiFyID } = body.Condition;
  const all = ofClassify(world, ClassiFyID);
  const topics = world.hallCategories.map((category) => ({
    Topic: { ...category, ClassiFyID },
    Resources: all.filter(({ Categorys }) => Categorys.some(({ ID }) => ID === category.ID)),
  }));
  return {
    Data: topics
      .filter(({ Resources }) => Resources.length > 1)
      .map(({ Topic, Resources }) => ({
        Topic,
        Resources: Resources.map((resource) => show(resource, world, visitor)),
      })),
  };
});

main('/Screen/ScreenHandler/KestroRecommend', ({ body, world, visitor }) => ({
  Resources: world.resources.slice(-body.Limit).map((resource) => show(resource, world, visitor)),
}));

main('/Screen/ScreenHandler/GetResources', ({ body, world, visitor }) => {
  const { Name, ClassifyID, CategoryID, AreaID, Year } = body.Conditon;
  const found = world.resources.filter(
    (resource) =>
      (!Name || resource.Name.includes(Name)) &&
      (!ClassifyID || resource.Classify.ID === ClassifyID) &&
      (!CategoryID || resource.Categorys.some(({ ID }) => ID === CategoryID)) &&
      (!AreaID || resource.Area.ID === AreaID) &&
      (!Year || String(resource.Year) === String(Year)),
  );
  const { items, counts } = page(found, body);
  return { Resources: items.map((resource) => show(resource, world, visitor)), ...counts };
});

main('/Screen/ScreenHandler/DetailResource', ({ body, world, visitor }) => ({
  Resource: show(resourceOf(world, body.ID), world, visitor, true),
}));

main('/Screen/ScreenHandler/GetVideoPlayURL', ({ body, world, visitor }) => {
  const resource = resourceOfVideo(world, body.VideoID);
  if (!mayWatch(world, resource, body.VideoID, visitor)) refuse(3002, '請先購買後觀看');
  const video = resource.Videos.find(({ ID }) => ID === body.VideoID)!;
  return { Data: { ...addresses(video, true), JobStatus: 'COMPLETE' } };
});

main('/Item/ItemHandler/GetVideoPlayURL', ({ body, world }) => {
  const item = world.items.find(({ ID }) => ID === body.ItemId) ?? refuse(1001, '內容不存在');
  const { Hls480p, Hls720p, Hls1080p, JobIndex, JobStatus, Content } = item;
  return { Data: { Hls480p, Hls720p, Hls1080p, JobIndex, JobStatus, Content, URL: Content } };
});

main('/Screen/ScreenHandler/LikeResource', ({ body, user, world }) => {
  resourceOf(world, body.ResourceID);
  const video = body.VideoID && resourceOfVideo(world, body.VideoID).Videos.find(({ ID }) => ID === body.VideoID);
  const changed = toggle(
    user.likes,
    video ? `video:${body.VideoID}` : `resource:${body.ResourceID}`,
    body.LikeType === 1,
  );
  if (video) video.LikeStat += changed;
  return {};
});

main('/Screen/ScreenHandler/CollectResource', ({ body, user, world }) => {
  setFavourite(user, `resource:${resourceOf(world, body.ResourceID).ID}`, body.CollectType === 1);
  return {};
});

main('/Screen/ScreenHandler/GetCollectResource', ({ body, user, world }) => {
  const { items, counts } = page(favouriteIDs(user, 'resource'), body);
  return { Resources: items.map((id) => show(resourceOf(world, id), world, user)), ...counts };
});

main('/Screen/ScreenHandler/ScreenStat', () => ({}));
main('/Util/UtilHandler/RecommendStat', () => ({}));

main('/Screen/ScreenHandler/UploadSubtitle', ({ body, user, world }) => {
  if (!body.SubtitleURL) refuse(1001, '請上傳字幕文件');
  resourceOfVideo(world, body.VideoID);
  world.inbox.push({ from: user.info.ID, subject: 'subtitle', content: body });
  return {};
});

main('/Util/UtilHandler/JudgePlayVedio', ({ body, world }) => ({
  Result: world.blockedHere.includes(body.ResourceID) ? -1 : 1,
}));

main('/Screen/ScreenHandler/GetClassifys', ({ world }) => ({ Classifys: world.hallClassifies }));
main('/Screen/ScreenHandler/GetAreas', ({ world }) => ({ Areas: world.hallAreas }));
main('/Screen/ScreenHandler/GetCategorys', ({ body, world }) => {
  const used = ofClassify(world, body.ClassifyID ?? 0).flatMap(({ Categorys }) => Categorys);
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
  const resource = resourceOfVideo(world, body.ID);
  const video = resource.Videos.find(({ ID }) => ID === body.ID)!;
  user.history = user.history.filter(({ Video }) => Video.ResourceID !== resource.ID);
  user.history.unshift({
    ID: resource.ID,
    PlayTime: body.PlayTime,
    Video: {
      ID: video.ID,
      SerialNO: video.SerialNO,
      Duration: body.Duration || video.Duration,
      ResourceID: resource.ID,
    },
    Resource: { Name: resource.Name, Preview: resource.Preview, ClassifyID: resource.Classify.ID },
  });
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
