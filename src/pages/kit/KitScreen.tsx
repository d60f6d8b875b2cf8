import { Suspense, useState } from 'react';
import { ScrollView } from 'react-native';
import { Loading, PageView, TabBarSpace } from '#/components';
import { useParams } from '#/navigation';
import { scaleStyle } from '#/theme';
import { sectionNames, sections } from './sections';

export default function KitScreen() {
  const [name, setName] = useState(useParams('kit')?.section ?? 'Overlays');
  const Section = sections[name];
  return (
    <PageView>
      <TabBarSpace
        tabs={sectionNames}
        activeTab={sectionNames.indexOf(name)}
        goToPage={(index) => setName(sectionNames[index]!)}
      />
      <ScrollView key={name} contentContainerStyle={styles.content}>
        <Suspense fallback={<Loading />}>
          <Section />
        </Suspense>
      </ScrollView>
    </PageView>
  );
}

const styles = scaleStyle({ content: { padding: 20 } });
