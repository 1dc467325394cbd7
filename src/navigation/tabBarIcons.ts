/** The icons of the bottom tabs. */
export const tabBarIcons = {
  homeIcon: require('../../assets/img/tab_bar_icon_home.png'),
  auctionsIcon: require('../../assets/img/tab_bar_icon_gavel.png'),
  searchIcon: require('../../assets/img/tab_bar_icon_search.png'),
  collectionsIcon: require('../../assets/img/tab_bar_icon_heart.png'),
};
