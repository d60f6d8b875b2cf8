import { Platform, View, type ViewProps } from 'react-native';
import { PressView, type PressViewProps } from './PressView';

/**
 * A pressable card that holds buttons. Its title is a `CardLink`: VoiceOver reads what is `accessible` as one element,
 * so a card that were a link itself would hide its buttons.
 */
export const PressCard = (props: PressViewProps) => <PressView accessible={false} role="article" {...props} />;

/**
 * The title of a `PressCard`, by which VoiceOver presses the card. It is a view, since VoiceOver presses a `Text` where
 * that stood before the list was scrolled. TalkBack presses the card itself.
 */
export const CardLink = (props: ViewProps) => (
  <View accessible={Platform.OS === 'ios'} accessibilityRole="link" {...props} />
);
