import { Empty, PageView } from '#/components';

export default function BoxMachineScreen() {
  return (
    <PageView isWhite>
      <Empty />
    </PageView>
  );
}
