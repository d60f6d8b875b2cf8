export { MqttEntity } from './MqttEntity';
export { RoomPage } from './RoomPage';
export type { PlayerNotice } from './RoomPlayer';
