import { Button, type ButtonProps } from '#/components';
import { scaleStyle } from '#/theme';

/** A button at the bottom of a product's card; several buttons share the width. */
export const CardButton = ({ style, textStyle, ...rest }: ButtonProps) => (
  <Button {...rest} style={[styles.button, style]} textStyle={[styles.text, textStyle]} />
);

const styles = scaleStyle({
  button: { flex: 1, height: 56, paddingHorizontal: 0, borderRadius: 28 },
  text: { fontSize: 24 },
});
