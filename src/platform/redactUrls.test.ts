import { redactUrls } from './redactUrls';

test.each([
  ['GET https://api.example/v2/posts/a1?token=secret#here', 'GET /v2/posts/:id'],
  ['PUT /api/v1/users/termsOfServiceAgreement', 'PUT /api/v1/users/termsOfServiceAgreement'],
  ['/api/v2/gallery/posts/fWbQzLrTKpXaNvHsEuYcGd/uploads', '/api/v2/gallery/posts/:id/uploads'],
  ['/api/v2/feed/hashtags/roadreport', '/api/v2/feed/hashtags/:id'],
  ['https://places.example/geocode/Solvena.json', '/geocode/:id'],
  ['https://maps.example/cycling/14,46.05;-14.6,46.1?key=secret', '/cycling/:id'],
  [
    'No picture (https://maps.example/static/path-5(_p~iF~ps%7CU)/auto/300x200?key=secret)',
    'No picture (/static/:id/:id/:id',
  ],
  ['No file:///data/My%20secret.mp4 there?', 'No /:id/:id there?'],
  ['Unsupported: brumo://open?route=Post&postId=a1', 'Unsupported: '],
])('of %s, reports say %s', (text, redacted) => {
  expect(redactUrls(text)).toBe(redacted);
});
