import { act } from 'react';
import { Text } from 'react-native';
import { createRoot } from 'test-renderer';
import { ListRow } from './ListRow';

function draw({ item }: { item: string }) {
  if (item === 'broken') throw new Error('no text');
  return <Text>{item}</Text>;
}

const Rows = ({ items }: { items: string[] }) =>
  items.map((item, index) => (
    <ListRow key={index} item={item} index={index} section={undefined} renderItem={draw} extraData={undefined} />
  ));

test('a row that throws is left out until it holds another item', () => {
  const logged = jest.spyOn(console, 'error').mockImplementation(() => {});
  const root = createRoot({ textComponentTypes: ['Text'] });
  const shown = (items: string[]) => {
    act(() => root.render(<Rows items={items} />));
    return root.container.queryAll(({ type }) => type === 'Text').map(({ children }) => children[0]);
  };
  expect(shown(['first', 'broken', 'third'])).toEqual(['first', 'third']);
  expect(logged).toHaveBeenCalled();
  expect(shown(['first', 'second', 'third'])).toEqual(['first', 'second', 'third']);
  act(() => root.unmount());
});
