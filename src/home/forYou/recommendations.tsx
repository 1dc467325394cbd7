import { Recommendations } from '@/following/Recommendations';

const style = { marginHorizontal: 16, marginBottom: 32 };

export const TopicRecommendations = () => (
  <Recommendations kind="department" place="FOR_YOU" style={style} />
);
export const CreatorRecommendations = () => (
  <Recommendations kind="creator" place="FOR_YOU" style={style} />
);
