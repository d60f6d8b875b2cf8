import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CardLink, Image, PressCard, PressView, type PressViewProps, TextLabel } from '#/components';
import { scalePx, scaleStyle, themeMap } from '#/theme';

export interface ProductCardProps extends Pick<PressViewProps, 'onPress' | 'accessibilityRole' | 'aria-checked'> {
  title: string;
  titleColor?: string;
  /** A small picture before the title. */
  shopLabel?: ReactNode;
  picture: string | undefined;
  /** Size of the picture in design px. */
  pictureSize?: number;
  /** Content on top of the picture. */
  mark?: ReactNode;
  /** Content directly below the title. */
  labels?: ReactNode;
  /** Content at the bottom of the text column. */
  children?: ReactNode;
}

/** The basic layout of a product in a list: a picture with title and further content beside it. */
export function ProductCard({
  title,
  titleColor = themeMap.$BlackS,
  shopLabel,
  picture,
  pictureSize = 216,
  mark,
  labels,
  children,
  ...press
}: ProductCardProps) {
  // A card with its own role, such as a checkbox, is a single control. Others may contain buttons.
  const isLinkCard = !!press.onPress && !press.accessibilityRole;
  const Title = isLinkCard ? CardLink : View;
  const side = scalePx(pictureSize);
  const image = (
    <Image
      // The image would request an empty address.
      src={picture || undefined}
      backgroundColor="#eeeeee"
      keepsBackground
      style={[styles.picture, { width: side, height: side }]}
    />
  );
  const content = (
    <>
      {/* Long lists draw faster without the wrapper, which only a mark needs. */}
      {mark ? (
        <View>
          {image}
          {mark}
        </View>
      ) : (
        image
      )}
      <View style={styles.column}>
        <Title>
          <TextLabel
            label={shopLabel}
            content={title}
            numberOfLines={2}
            style={[styles.title, { color: titleColor }]}
          />
        </Title>
        {labels}
        <View style={styles.foot}>{children}</View>
      </View>
    </>
  );
  if (!press.onPress)
    return (
      <View role="group" aria-label={title} style={styles.card}>
        {content}
      </View>
    );
  const Frame = isLinkCard ? PressCard : PressView;
  return (
    <Frame bounce={false} {...press} style={styles.card}>
      {content}
    </Frame>
  );
}

const styles = scaleStyle({
  card: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 20,
    marginHorizontal: 20,
    padding: 20,
    borderRadius: 16,
    backgroundColor: '$White',
  },
  picture: { borderRadius: 12 },
  column: { flex: 1, alignSelf: 'stretch', gap: 10 },
  title: { fontSize: 28, lineHeight: 38 },
  foot: { marginTop: 'auto', gap: 12 },
});
