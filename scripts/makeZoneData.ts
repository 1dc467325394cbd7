/**
 * Makes the table of time zones that the app brings along: the package's own holds every change
 * since 1850. Run by hand after an update of the package: npx tsx scripts/makeZoneData.ts
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import moment from 'moment-timezone/moment-timezone-utils';
import { root } from './project';

const { tz } = moment;
const range = [2000, 2040] as const;

// Zones that were alike in these years become names of one. Names are followed a single step, so
// none may lead to a zone that is itself a name now: all of them go in as zones.
const zones = tz.names().map((name) => {
  const { abbrs, untils, offsets, population } = tz.zone(name)!;
  return { name, abbrs, untils, offsets, population };
});
const table = tz.filterLinkPack({ version: tz.dataVersion, zones, links: [] }, ...range);
writeFileSync(join(root, 'src/core/zoneData.json'), `${JSON.stringify(table, null, 2)}\n`);
