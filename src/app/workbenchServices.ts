import { MqttEntity } from '#/features/roomChat';
import { TencentCosToken } from '#/features/upload';

export const objectStorage = TencentCosToken;
export const broker = new MqttEntity();
export { mintNft } from '#/features/publishing';
export { pushRecord } from '#/platform/media/pusher';
export { onEvent } from '#/utils/appEvents';
