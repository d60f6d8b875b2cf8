export { MqttEntity } from './MqttEntity';
