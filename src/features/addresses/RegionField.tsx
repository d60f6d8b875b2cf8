import { Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { ignoreError } from '#/platform/ignoreError';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { ModalAddr } from './ModalAddr';
import { useRegionName } from './useRegionName';

interface RegionFieldProps {
  regionId: number | undefined;
  onChange: (regionId: number) => void;
}

/** Shows a district's name and opens the picker to change it. */
export function RegionField({ regionId, onChange }: RegionFieldProps) {
  const region = useRegionName(regionId, '-');
  const selectRegion = () => ModalAddr.picker({ defaultId: regionId }).then(onChange).catch(ignoreError);
  return (
    <PressView bounce={false} style={styles.region} onPress={selectRegion}>
      <Text style={[styles.text, !regionId && styles.placeholder]}>{regionId ? region : '請選擇 省-市-區'}</Text>
      <View style={styles.arrow}>
        <Icon name="right" size={scalePx(36)} color={themeMap.$BlackL} />
      </View>
    </PressView>
  );
}

const styles = scaleStyle({
  region: { minHeight: 110, flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1, fontSize: 28, color: '$BlackS' },
  placeholder: { color: '$BlackXL' },
  arrow: { marginLeft: 10 },
});
