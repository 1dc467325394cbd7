import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useImperativeHandle, useState, type Ref } from 'react';
import { Platform, StyleSheet, Text } from 'react-native';
import { ModalPicker } from '../layers/ModalPicker';
import { Touchable } from '../Touchable';
import { ValuePicker } from './ValuePicker';

type FieldProps = { ref: Ref<{ focus: () => void }>; onValueChange: (value: string) => void };
let mockWheel: FieldProps;
const mockFocus = jest.fn();
const mockUseHandle = useImperativeHandle;
const MockText = Text;
jest.mock('@react-native-picker/picker', () => {
  function Picker(props: FieldProps) {
    mockWheel = props;
    mockUseHandle(props.ref, () => ({ focus: mockFocus }));
    return <MockText>the field</MockText>;
  }
  Picker.Item = 'Item';
  return { Picker };
});

const items = ['first', 'second', 'third'].map((value) => ({ label: value, value }));

// ReactPicker.java tells of a choice only after `performClick`, which a drag over the field passes by.
it('lets fingers open the list of Android only by a press', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const field = (enabled: boolean) => (
    <ValuePicker mode="dropdown" enabled={enabled} items={items} onValueChange={jest.fn()} />
  );
  const press = () => {
    expect(screen.toJSON()).toHaveProperty('children.1.props.style', [
      StyleSheet.absoluteFill,
      false,
    ]);
    fireEvent.press(screen.UNSAFE_getByType(Touchable).findByType('View' as never));
  };
  render(field(true));
  press();
  expect(mockFocus).toHaveBeenCalledTimes(1);
  screen.rerender(field(false));
  press();
  expect(mockFocus).toHaveBeenCalledTimes(1);
  jest.restoreAllMocks();
});

// RNCPicker.mm tells of a row once the wheel rests (`didSelectRow`), long after the finger has left.
describe('"Done" on iPhones', () => {
  const done = jest.fn();
  function Sheet() {
    const [value, setValue] = useState<string>();
    return (
      <ModalPicker
        visible
        label="Maximum bid"
        items={items}
        selectedValue={value}
        onValueChange={setValue}
        onRequestDone={() => done(value)}
        onRequestCancel={() => done('cancelled')}
      />
    );
  }
  const touch = (kind: 'touchStart' | 'touchEnd') => fireEvent(screen.getByText('the field'), kind);
  const tell = (value: string) => act(() => mockWheel.onValueChange(value));
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

  beforeEach(() => {
    jest.useFakeTimers();
    done.mockClear();
    render(<Sheet />);
  });
  afterEach(() => jest.useRealTimers());

  it('takes the value on which the wheel comes to rest', () => {
    touch('touchStart');
    pass(5000);
    touch('touchEnd');
    fireEvent.press(screen.getByText('Done'));
    pass(1500);
    expect(done).not.toHaveBeenCalled();
    tell('second');
    pass(300);
    expect(done.mock.calls).toEqual([['second']]);
  });

  it('waits no longer than wheels turn, nor for one that rests, and "Cancel" for none', () => {
    touch('touchStart');
    touch('touchEnd');
    fireEvent.press(screen.getByText('Done'));
    pass(3300);
    expect(done.mock.calls).toEqual([[undefined]]);
    fireEvent.press(screen.getByText('Done'));
    pass(300);
    expect(done).toHaveBeenCalledTimes(2);
    touch('touchStart');
    touch('touchEnd');
    fireEvent.press(screen.getByText('Done'));
    fireEvent.press(screen.getByText('Cancel'));
    pass(300);
    tell('third');
    pass(3300);
    expect(done.mock.calls.slice(2)).toEqual([['cancelled']]);
  });

  it.each([
    ['takes the first value, which an untouched wheel shows', undefined, [['second']]],
    ['takes no other in the place of a chosen one that has gone meanwhile', 'first', []],
  ])('%s', (_, selectedValue, told) => {
    const onValueChange = jest.fn();
    const picker = (offered: typeof items) => (
      <ModalPicker
        {...{ visible: true, label: '', items: offered, selectedValue, onValueChange }}
        onRequestDone={done}
        onRequestCancel={done}
      />
    );
    render(picker(items)).rerender(picker(items.slice(1)));
    fireEvent.press(screen.getByText('Done'));
    pass(300);
    expect(done).toHaveBeenCalledTimes(1);
    expect(onValueChange.mock.calls).toEqual(told);
  });
});
