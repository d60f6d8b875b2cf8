import type { Permission, PermissionStatus } from './permissions';

const devices: Partial<Record<Permission, { name: string; use: MediaStreamConstraints }>> = {
  camera: { name: 'camera', use: { video: true } },
  recordAudio: { name: 'microphone', use: { audio: true } },
};

const statuses: Record<PermissionState, PermissionStatus> = {
  granted: 'granted',
  prompt: 'denied',
  denied: 'blocked',
};

/** In browsers only the camera and the microphone need a permission; all others are "unavailable". */
export async function checkPermission(permission: Permission): Promise<PermissionStatus> {
  const device = devices[permission];
  if (!device || !navigator.mediaDevices) return 'unavailable';
  const { state } = await navigator.permissions.query({ name: device.name as PermissionName });
  return statuses[state];
}

export async function requestPermission(permission: Permission): Promise<PermissionStatus> {
  const device = devices[permission];
  if (!device || !navigator.mediaDevices) return 'unavailable';
  try {
    const stream = await navigator.mediaDevices.getUserMedia(device.use);
    stream.getTracks().forEach((track) => track.stop());
    return 'granted';
  } catch (error) {
    const { name } = error as DOMException;
    if (name === 'NotFoundError') return 'unavailable';
    // Any error but a refusal means that access is granted and the device is busy.
    return name === 'NotAllowedError' || name === 'SecurityError' ? 'blocked' : 'granted';
  }
}
