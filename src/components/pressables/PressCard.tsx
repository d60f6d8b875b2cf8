import { Platform, View, type ViewProps } from 'react-native';
import { PressView, type PressViewProps } from './PressView';

/**
 * A pressable card that holds buttons. Its title is a `CardLink`: VoiceOver reads what is `accessible` as one element,
 * so a card that were a link itself would hide its buttons.
 */
export const PressCard = (props: PressViewProps) => <PressView accessible={false} role="article" {...props} />;

/**
 * A view around text in a `PressCard`. VoiceOver reads it as one element, and taps on it to press the card. It would
 * tap a bare `Text` where that stood before the list was scrolled. TalkBack presses the card itself.
 */
export const CardWords = (props: ViewProps) => <View accessible={Platform.OS === 'ios'} {...props} />;

/** The title of a `PressCard`. */
export const CardLink = (props: ViewProps) => <CardWords accessibilityRole="link" {...props} />;
