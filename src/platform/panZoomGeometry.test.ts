import { limitTransform, type Transform, zoomTo } from './panZoomGeometry';

const room = { content: { width: 400, height: 400 }, visible: { width: 400, height: 800 } };

test.each<[string, Transform, Transform]>([
  ['small content stays in the middle', { scale: 1, x: 50, y: 50 }, { scale: 1, x: 0, y: 0 }],
  ['enlarged it moves as far as its edge', { scale: 2, x: 500, y: 500 }, { scale: 2, x: 200, y: 0 }],
  ['no larger than it may be', { scale: 9, x: -3000, y: 90 }, { scale: 4, x: -600, y: 90 }],
])('%s', (_, transform, limited) => {
  expect(limitTransform(transform, room)).toEqual(limited);
});

test('the point under the fingers stays in place', () => {
  const at = { x: 60, y: -20 };
  const before = { scale: 1.5, x: 10, y: 5 };
  const under = ({ scale, x, y }: Transform) => [(at.x - x) / scale, (at.y - y) / scale];
  const after = zoomTo(before, 4, at);
  expect(after.scale).toBe(4);
  expect(under(after)).toEqual(under(before).map((value) => expect.closeTo(value)));
});
