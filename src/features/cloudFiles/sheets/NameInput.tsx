import type { ComponentProps } from 'react';
import { TextInput } from '#/components';
import { scaleStyle } from '#/theme';

export const NameInput = (props: ComponentProps<typeof TextInput>) => (
  <TextInput autoFocus returnKeyType="done" style={styles.input} {...props} />
);

const styles = scaleStyle({
  input: {
    height: 84,
    marginHorizontal: 30,
    marginTop: 10,
    paddingHorizontal: 24,
    borderRadius: 12,
    fontSize: 30,
    color: '#333',
    backgroundColor: '#F7F8FA',
  },
});
