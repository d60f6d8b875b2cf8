import { Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { scalePx, scaleStyle } from '#/theme';
import type { FolderStep } from '../tree';

interface FolderPathProps {
  path: FolderStep[];
  onOpen: (id: number) => void;
}

/** Breadcrumbs of the current folder; a tap opens the folder. */
export const FolderPath = ({ path, onOpen }: FolderPathProps) => (
  <View style={styles.path}>
    {path.map(({ id, name }, index) => {
      const isShown = index > 0 && index === path.length - 1;
      return (
        <PressView key={id} bounce={false} hitSlop={8} style={styles.step} onPress={() => onOpen(id)}>
          <Text style={[styles.name, isShown && styles.shown]}>{name}</Text>
          {!isShown && <Icon name="right" size={scalePx(24)} color="#999" />}
        </PressView>
      );
    })}
  </View>
);

const styles = scaleStyle({
  path: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 10, paddingHorizontal: 30, paddingBottom: 16 },
  step: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  name: { flexShrink: 1, fontSize: 26, fontWeight: '700', color: '#333' },
  shown: { fontWeight: '400', color: '#999' },
});
