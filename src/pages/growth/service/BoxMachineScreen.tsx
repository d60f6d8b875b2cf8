import { Empty, PageView } from '#/components';

export default function BoxMachineScreen() {
  return (
    <PageView isWhite title="盲盒礦機">
      <Empty />
    </PageView>
  );
}
