import { FlashList } from '@shopify/flash-list';
import { render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ListCell } from './ListCell';

jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: () => ({ x: 0, y: 0, width: 400, height: 900 }),
  measureFirstChildLayout: () => ({ x: 0, y: 0, width: 400, height: 900 }),
  measureItemLayout: () => ({ x: 0, y: 0, width: 400, height: 100 }),
}));

test('a row that tells of its size when it has left a list breaks nothing', () => {
  const list = (data: string[]) => (
    <FlashList
      CellRendererComponent={ListCell}
      data={data}
      renderItem={({ item }) => <Text>{item}</Text>}
    />
  );
  const { getByText, rerender } = render(list(['a', 'b', 'c']));
  const { onLayout } = getByText('c').parent!.parent!.props;
  rerender(list(['a']));
  onLayout({ nativeEvent: { layout: { x: 0, y: 0, width: 400, height: 0 } } });
});
