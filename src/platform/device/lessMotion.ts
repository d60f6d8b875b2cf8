import { AccessibilityInfo } from 'react-native';

let isReduced = false;
let isReaderOn = false;
const noteReduced = (isOn: boolean) => void (isReduced = isOn);
const noteReader = (isOn: boolean) => void (isReaderOn = isOn);

void AccessibilityInfo.isReduceMotionEnabled().then(noteReduced, () => {});
void AccessibilityInfo.isScreenReaderEnabled().then(noteReader, () => {});
AccessibilityInfo.addEventListener('reduceMotionChanged', noteReduced);
AccessibilityInfo.addEventListener('screenReaderChanged', noteReader);

export const hasScreenReader = () => isReaderOn;

/** Whether to avoid animations: if the system's setting says so, or for screen readers, which lose moving elements. */
export const prefersLessMotion = () => isReduced || isReaderOn;
