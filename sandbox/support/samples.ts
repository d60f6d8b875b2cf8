import { DAY } from '../durations';
import type { User } from '../world';

/** Fills a user's feedback, with replies from customer service. */
export function fillFeedbacks(user: User, now: number) {
  user.feedbacks = [
    {
      ID: 3,
      Content: '短視頻切換到下一條時，偶爾聽到上一條的聲音。',
      Phone: 'hilary@kestro.example',
      ReadStatus: 1,
      Extra: JSON.stringify({ reply: '感謝反饋！問題已在新版本修復，請更新後再試。' }),
      CreatedAt: new Date(now - 6 * DAY).toISOString(),
      ReplyAt: new Date(now - 5 * DAY).toISOString(),
    },
    {
      ID: 2,
      Content: '希望雲盤可以按檔案大小排序。',
      Phone: '61234567',
      ReadStatus: 2,
      Extra: '',
      CreatedAt: new Date(now - 20 * DAY).toISOString(),
      ReplyAt: '',
    },
  ];
}
