import { Empty, PageView } from '#/components';

/** A page without content, to which the company's member centre links. */
export default function BoxMachineScreen() {
  return (
    <PageView isWhite>
      <Empty />
    </PageView>
  );
}
