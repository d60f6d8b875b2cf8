import { AccessibilityInfo } from 'react-native';
import { reportError } from '../reportError';

let isReduced = false;
let isReaderOn = false;
const noteReduced = (isOn: boolean) => void (isReduced = isOn);
const noteReader = (isOn: boolean) => void (isReaderOn = isOn);

void AccessibilityInfo.isReduceMotionEnabled().then(noteReduced, reportError);
void AccessibilityInfo.isScreenReaderEnabled().then(noteReader, reportError);
AccessibilityInfo.addEventListener('reduceMotionChanged', noteReduced);
AccessibilityInfo.addEventListener('screenReaderChanged', noteReader);

export const hasScreenReader = () => isReaderOn;

/** Whether to avoid animations: if the system's setting says so, or for screen readers, which lose moving elements. */
export const prefersLessMotion = () => isReduced || isReaderOn;
