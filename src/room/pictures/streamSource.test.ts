import { createSource } from './streamSource';

it('plays the streams that it knows', () => {
  const stream = { __typename: 'liveStream', streamId: 'a&b' } as const;
  expect(createSource({ ...stream, version: 4.2 })).toMatch(/\/\?channelId=a%26b$/);
  expect(createSource({ ...stream, version: 5 })).toBeUndefined();
  expect(createSource({ ...stream, version: 3, dalsUrl: 'live.example' })).toBeUndefined();
  expect(createSource({ ...stream, version: 3, dalsUrl: 'live.example', dalsId: 'G2' })).toMatch(
    /\/en\/buy\/auction\/applivestream\?host=live.example&stream_id=G2$/,
  );
});
