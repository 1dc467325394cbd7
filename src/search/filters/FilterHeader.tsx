/*
 * Heading above one group of filters; only its first letter is changed to a capital.
 */
import { capitalizeFirstLetter } from '@/core/textTools';
import { HeadlineMedium18 } from '@/ui/typography';

export const FilterHeader = ({ title }: { title: string }) => (
  <HeadlineMedium18 role="heading" style={{ marginBottom: 20 }}>
    {capitalizeFirstLetter(title)}
  </HeadlineMedium18>
);
