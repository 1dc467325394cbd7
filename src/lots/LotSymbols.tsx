import { View } from 'react-native';
import { Path, Svg } from '@/platform/svg';
import { color } from '@/ui/theme';
import { getSymbol } from './lotSymbolsList';

/** The signs of a lot's conditions of sale, in one row. */
export const LotSymbols = ({ lotSymbols = [] }: { lotSymbols?: readonly string[] }) => (
  <View style={{ flexDirection: 'row' }}>
    {lotSymbols.map((id) => {
      const symbol = getSymbol(id);
      return (
        symbol && (
          <Svg
            key={id}
            width={symbol.width}
            height={symbol.height}
            accessibilityLabel={symbol.name}
          >
            <Path d={symbol.path} fill={color.black} />
          </Svg>
        )
      );
    })}
  </View>
);
