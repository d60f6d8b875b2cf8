import { AccessibilityInfo } from 'react-native';

let isReduced = false;
let isRead = false;
const noteReduced = (isOn: boolean) => void (isReduced = isOn);
const noteRead = (isOn: boolean) => void (isRead = isOn);

void AccessibilityInfo.isReduceMotionEnabled().then(noteReduced, () => {});
void AccessibilityInfo.isScreenReaderEnabled().then(noteRead, () => {});
AccessibilityInfo.addEventListener('reduceMotionChanged', noteReduced);
AccessibilityInfo.addEventListener('screenReaderChanged', noteRead);

/** Whether things should stand still: for people who have asked for it, and for screen readers, which lose what moves. */
export const prefersLessMotion = () => isReduced || isRead;
