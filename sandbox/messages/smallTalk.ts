import type { Random } from '../random';
import type { Content } from './records';
import { ELEM } from './rooms';

/** Replies by topic of the message; the first one that matches is used. */
const ANSWERS: [about: RegExp, answers: string[]][] = [
  [/早安|早上好|^早/, ['早！今天天氣不錯', '早安 ☀️ 吃早餐了嗎？', '早早早，我才剛睡醒']],
  [/晚安|睡了/, ['晚安，好夢 🌙', '我也要睡了，明天聊']],
  [/再見|掰|拜拜|先這樣/, ['拜拜，改天再聊 👋', '好，回頭見！']],
  [/謝謝|感謝|多謝|thank/i, ['不客氣！', '小事，別客氣 😄', '跟我還客氣什麼']],
  [/對不起|抱歉|不好意思/, ['沒關係，別放在心上', '沒事沒事']],
  [/恭喜|生日/, ['謝謝你！🎉', '哈哈，有心了，謝謝！']],
  [/^(嗨|哈囉|你好|您好|在嗎|hi|hello|hey)/i, ['嗨！最近好嗎？', '在，怎麼了？', '哈囉，剛好在看手機 😄']],
  [/幾點|什麼時候|何時/, ['我晚上七點以後都可以', '我看一下行程，等等跟你說', '星期六下午比較方便']],
  [/哪裡|哪兒|在哪|地址/, ['老地方見？', '中環那邊比較方便，我再傳位置給你']],
  [/吃|餐|飯|咖啡|餓/, ['說到吃的我就有精神了 😋', '我知道一家新開的，不用排隊', '好啊，我請你喝咖啡']],
  [/照片|拍|相機|攝影/, ['傳來看看！', '光線好的話，手機拍也很漂亮', '你的照片我都有在看，很有感覺']],
  [/行山|爬山|跑步|運動|健身/, ['算我一個！', '我最近也開始動了，腿好痠', '週末一起去？']],
  [/下雨|天氣|颱風|好熱|好冷/, ['出門記得帶傘', '氣象說明天會好一點']],
  [/累|忙|加班|煩|難過/, ['辛苦了，早點休息', '要不要出來走走？', '抱抱，明天會更好的']],
  [/哈哈|😂|🤣|笑/, ['哈哈哈哈', '笑死 🤣', '我也是看到就忍不住笑']],
  [/好嗎|可以嗎|行嗎|要不要|去嗎/, ['好啊，沒問題', '可以，你決定就好', '我看看時間，晚點回覆你']],
  [/[?？]$|嗎|呢$/, ['我想一下，等等回你', '應該可以吧', '這個我要查一查，晚點跟你說', '說真的，我也不太確定 🤔']],
  [/^(好|ok|收到|可以|沒問題|嗯)/i, ['👍', '那就這麼說定了', '好喔']],
];

/** Replies to everything else. */
const LISTENING = [
  '原來如此',
  '真的嗎？後來怎麼樣？',
  '有道理',
  '我也這麼覺得',
  '嗯嗯，你繼續說',
  '下次見面再詳細聊 😄',
];

const TO_MEDIA: Partial<Record<number, string[]>> = {
  [ELEM.V2TIM_ELEM_TYPE_IMAGE]: ['拍得真好！在哪裡拍的？', '這張我要存起來', '好漂亮 😍'],
  [ELEM.V2TIM_ELEM_TYPE_VIDEO]: ['這段影片太有趣了', '看了三遍 😂', '剪得不錯！'],
  [ELEM.V2TIM_ELEM_TYPE_SOUND]: ['收到，我在外面，等等戴耳機聽', '聽到你的聲音真好', '好，就照你說的'],
  [ELEM.V2TIM_ELEM_TYPE_CUSTOM]: ['大家好！', '謝謝邀請，以後多多指教 😄'],
};

const EMOJI_ONLY = /^[\p{Extended_Pictographic}\u200d\ufe0f\s]+$/u;

/** A simulated reply to a message; never the same as the speaker's last one. */
export function answerTo({ elemType, textElem }: Content, lastReply: string, dice: Random) {
  const text = textElem?.text.trim() ?? '';
  const answers = EMOJI_ONLY.test(text)
    ? ['😄', '👍', '🤣', '❤️']
    : (TO_MEDIA[elemType] ?? ANSWERS.find(([about]) => about.test(text))?.[1] ?? LISTENING);
  return dice.pick(answers.filter((answer) => answer !== lastReply));
}

/** Messages with which a simulated person starts a conversation. */
export const OPENERS = [
  '在忙嗎？剛看到一個展覽，覺得你會喜歡',
  '今天的夕陽也太美了，有拍到嗎？',
  '週末有什麼計畫？',
  '我剛煮了一鍋湯，可惜你不在 😋',
  '推薦一部片給你，晚上有空可以看',
  '問一下，你上次去的那家店叫什麼名字？',
];
