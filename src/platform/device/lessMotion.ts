import { AccessibilityInfo } from 'react-native';

let isReduced = false;
let isRead = false;
const noteReduced = (isOn: boolean) => void (isReduced = isOn);
const noteRead = (isOn: boolean) => void (isRead = isOn);

void AccessibilityInfo.isReduceMotionEnabled().then(noteReduced, () => {});
void AccessibilityInfo.isScreenReaderEnabled().then(noteRead, () => {});
AccessibilityInfo.addEventListener('reduceMotionChanged', noteReduced);
AccessibilityInfo.addEventListener('screenReaderChanged', noteRead);

export const isScreenRead = () => isRead;

/** Whether to avoid animations: if the system's setting says so, or for screen readers, which lose moving elements. */
export const prefersLessMotion = () => isReduced || isRead;
