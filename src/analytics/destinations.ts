import { createOutbox } from '@/core/errors/outbox';
import { configuration } from '@/core/settings/configuration';

export type Destination = 'segment' | 'braze' | 'firebase' | 'facebook';

const collector = createOutbox(`${configuration.collector}/events`);

/**
 * Every analytics and marketing service is told in this one place. Their own kits need native code:
 * a build that has them hands the messages on from here.
 */
export function sendTo(destination: Destination, type: string, details: object): void {
  collector.add({ destination, timestamp: new Date().toISOString(), type, ...details });
}
