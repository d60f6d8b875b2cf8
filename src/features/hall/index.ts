export { CornerBadge } from './CornerBadge';
export { HallItemContainer } from './HallItemContainer';
export { HallList } from './list/HallList';
export { LoadingVeil } from './LoadingVeil';
export { SHORT_PLAYS, watchedPercent, watchedText, wideCoverOf } from './programmeRules';
export { TurnButton } from './TurnButton';
export { useHallMenu } from './useHallMenu';
export { useOpenProgramme } from './useOpenProgramme';
export { useTurningPages } from './useTurningPages';
