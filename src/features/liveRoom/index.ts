export { calACon } from './giftPrice';
export { getEntertainmentLivePlayAppointAttrData, getLivePlayAppointAttrData, type LiveFeedItem } from './liveFeedItem';
