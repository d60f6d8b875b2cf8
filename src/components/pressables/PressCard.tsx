import { PressView, type PressViewProps } from './PressView';

/**
 * A pressable card that holds buttons. Its title has the role "link": VoiceOver reads what is `accessible` as one
 * element, so a card that were a link itself would hide its buttons.
 */
export const PressCard = (props: PressViewProps) => <PressView accessible={false} role="article" {...props} />;
