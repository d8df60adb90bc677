import { deployment } from '../deployment';
import { withAccessToken } from './mapRequests';

const { mapbox } = deployment.hosts;

test.each([
  [`${mapbox}/styles/v1/brumo/light`, `${mapbox}/styles/v1/brumo/light?access_token=local`],
  [`${mapbox}/v4/3/2/1.pbf?fresh=1`, `${mapbox}/v4/3/2/1.pbf?fresh=1&access_token=local`],
  ['https://tiles.example/3/2/1.pbf', 'https://tiles.example/3/2/1.pbf'],
  [`${mapbox}.example/styles`, `${mapbox}.example/styles`],
])('%s is requested as %s', (address, requested) => {
  expect(withAccessToken(address)).toBe(requested);
});
