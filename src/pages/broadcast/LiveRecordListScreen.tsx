import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageView } from '#/components';
import { SwipePager } from '#/platform/views/SwipePager';
import { useSize } from '#/utils/hooks/useSize';
import { KINDS } from './lives';
import { RecordList } from './records/RecordList';
import { TitleTabs } from './TitleTabs';

export default function LiveRecordListScreen() {
  const [index, setIndex] = useState(0);
  const [size, onLayout] = useSize();
  const tabs = <TitleTabs titles={KINDS.map(({ label }) => label)} index={index} onSelect={setIndex} />;

  return (
    <PageView headerObj={{ centerComponent: tabs }}>
      <View style={styles.area} onLayout={onLayout}>
        {size && (
          <SwipePager horizontal pageSize={size.width} count={KINDS.length} index={index} onIndexChange={setIndex}>
            {KINDS.map(({ kind }, at) => (
              <View key={kind} aria-hidden={at !== index} style={[styles.page, size, { left: at * size.width }]}>
                <RecordList kind={kind} />
              </View>
            ))}
          </SwipePager>
        )}
      </View>
    </PageView>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 }, page: { position: 'absolute', top: 0 } });
