import type { CreateDraft, VideoInfo } from '#/features/publishing';
import { cardOf } from './draftCard';

const videoInfo = { uri: 'v.mp4', compressVidPath: 'v.mp4', screenshotPath: 's.jpg', duration: 59_000 } as VideoInfo;
const video = {
  type: 'VIDEO',
  mediaInfo: videoInfo,
  imageInfo: { uri: 's.jpg', remoteVideoPreviewURL: 'cdn/s' },
} as const;
const empty = { type: 'PREVIEW', isEmpty: true } as const;

test.each<[string, CreateDraft, object]>([
  [
    'a headline with its first picture',
    { createTime: 1, category: 1, Content: '早', Resources: ['a'] },
    { title: '早', picture: 'a' },
  ],
  [
    'an article without covers with its first video',
    {
      createTime: 1,
      category: 2,
      mediaTitle: '',
      mediaList: [{ type: 'TEXT' }, video],
      imgMode: 0,
      previewList: [empty],
    },
    { title: '', picture: 'cdn/s' },
  ],
  [
    'a video with its cover and length',
    { createTime: 1, category: 3, videoTitle: '日出', videoDesc: '', videoInfo, previewImgInfo: { uri: 's.jpg' } },
    { title: '日出', picture: 's.jpg', duration: 60 },
  ],
])('the draft box shows %s', (_, draft, card) => {
  expect(cardOf(draft)).toEqual(card);
});
