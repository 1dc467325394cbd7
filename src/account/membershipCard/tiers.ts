import type { ImageSourcePropType } from 'react-native';
import { enumeration, type ValueOf } from '@/core/enumeration';

/** The tiers of the client programme. */
export const UserPreferredStatus = enumeration('Blue', 'Gold', 'Platinum');
export type UserPreferredStatus = ValueOf<typeof UserPreferredStatus>;

/** The tier for the code in the client's profile. Analytics counts the codes the other way round. */
export function getPreferredTier(code: string): UserPreferredStatus {
  if (code === '1') return 'Platinum';
  return code === '2' ? 'Gold' : 'Blue';
}

type CardLook = {
  ground: string;
  letters: string;
  /** The light that passes over the name. */
  glint: string;
  background: ImageSourcePropType;
  relief: ImageSourcePropType;
  /** What the card is called, as lettering. */
  name: ImageSourcePropType;
};

export const cardLooks: Record<UserPreferredStatus, CardLook> = {
  Blue: {
    ground: '#242D5A',
    letters: '#EED489',
    glint: '#FFFFFF',
    background: require('../../../assets/pictures/blue_bg.jpg'),
    relief: require('../../../assets/img/blue_3d.png'),
    name: require('../../../assets/img/blue_title.png'),
  },
  Gold: {
    ground: '#c6ab69',
    letters: '#00253E',
    glint: '#5C86A3',
    background: require('../../../assets/pictures/gold_bg.jpg'),
    relief: require('../../../assets/img/gold_3d.png'),
    name: require('../../../assets/img/gold_title.png'),
  },
  Platinum: {
    ground: 'transparent',
    letters: '#231F45',
    glint: '#8F86C9',
    background: require('../../../assets/pictures/silver_bg.jpg'),
    relief: require('../../../assets/img/silver_3d.png'),
    name: require('../../../assets/img/silver_title.png'),
  },
};
