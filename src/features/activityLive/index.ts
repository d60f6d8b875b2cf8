export { ActivityLiveCard, ActivityLiveListCard } from './ActivityLiveCard';
export { openActivityRoom } from './openActivityRoom';
export { useActivityRooms } from './useActivityRooms';
