import { moment } from '@/core/moment';
import { textsOf } from './translations';

const texts = textsOf('StringConstants');

const weekdays = [
  texts.sun_string,
  texts.mon_string,
  texts.tue_string,
  texts.wed_string,
  texts.thu_string,
  texts.fri_string,
  texts.sat_string,
];

/** The weekday of an ISO 8601 date where the device is; "" for anything else. */
export const getWeekdayString = (date: string) =>
  weekdays[moment(date, moment.ISO_8601).day()]?.() ?? '';
