/*
 * Describes the photo albums of the riders' bikes and the extra pictures in their profiles. Both
 * tables are looked up by rider and are partial, so a rider may be in one, in both or in neither:
 * `freya` has snapshots but no album, `katja` an album but no snapshots. Reading a rider's entry
 * can therefore give `undefined`. Pictures are given by kind, not as files.
 */
import type { PictureKind } from '../../pictures';
import type { RiderKey } from './riders';

/**
 * An album does not name its bike; its place in the rider's list does. The second album of
 * `tomas`, with paint 2, belongs to his second bike. Inserting, removing or sorting albums
 * therefore gives the later ones to other bikes. Riders may share a paint, as `tomas` and `mirko`
 * do with 2.
 */
export interface Album {
  /** The bike's paint, by its number in `pictures/motorcycles.ts`. */
  readonly paint: number;
  /**
   * Each photo is a pair whose caption may be left out, as in `mirko`'s third album, `[['bike']]`,
   * so the second element can be `undefined`. A kind may occur repeatedly in an album: `aiko` has
   * three photos of kind `bike`, each with its own caption.
   */
  readonly photos: readonly (readonly [kind: PictureKind, caption?: string])[];
}

/** Photo albums that riders have of their bikes, in the order of the bikes. */
export const albums: Readonly<Partial<Record<RiderKey, readonly Album[]>>> = {
  lena: [
    {
      paint: 4,
      photos: [
        ['bike', 'Biscuit, the morning after I washed it. Remember it like this.'],
        ['detail', 'The top box holds two loaves and a spare glove.'],
        ['bike', 'Lunch stop. The panniers are full of lunch.'],
        ['workshop', '40,000 km service. I held the torch.'],
        ['road', 'Somewhere above Jezerca, second gear, no hurry.'],
        ['campsite', 'Room for a tent, a stove and one good pillow.'],
      ],
    },
    {
      paint: 6,
      photos: [
        ['bike', 'Aunt Vera, 1978, still turning heads. Mostly because of the noise.'],
        ['workshop', 'The wasps have moved out.'],
        ['detail', 'New paint on the tank, mixed by eye. Twice.'],
      ],
    },
    { paint: 8, photos: [['bike', 'The Loaner. Forgives everything.']] },
    {
      paint: 5,
      photos: [
        ['bike', 'Small, green and easy to pick up again.'],
        ['detail', 'That scratch was there before. Ask Tomas.'],
      ],
    },
  ],
  tomas: [
    {
      paint: 1,
      photos: [
        ['bike', 'Clean. Taken eleven minutes before the river.'],
        ['workshop', 'After the river.'],
        ['detail', 'The hand guard used to be a road sign.'],
        ['landscape', 'Where it stalled. Could have been worse.'],
      ],
    },
    {
      paint: 2,
      photos: [
        ['bike', 'Grandad on his Sunday walk.'],
        ['workshop', 'New rings, old stories.'],
      ],
    },
    { paint: 9, photos: [['bike', 'Plan B, on the way to fetch plan A.']] },
  ],
  katja: [
    {
      paint: 7,
      photos: [
        ['bike', 'Zitrone. You hear the colour first.'],
        ['road', 'Corner 31 of 1,312.'],
        ['detail', 'Fed, watered, ready.'],
      ],
    },
  ],
  mirko: [
    {
      paint: 0,
      photos: [
        ['bike', 'Smoky, not smoking for once.'],
        ['workshop', 'The patient is stable.'],
      ],
    },
    { paint: 2, photos: [['workshop', 'One spark is enough if it comes on time.']] },
    { paint: 3, photos: [['bike']] },
    { paint: 8, photos: [['bike', 'I am allowed to wash it.']] },
  ],
  aiko: [
    {
      paint: 0,
      photos: [
        ['bike', 'Lay-by no. 212'],
        ['detail', 'One hand on the camera, engine still ticking'],
        ['bike', 'Lay-by no. 213'],
        ['landscape', 'What Origami was looking at'],
        ['bike', 'Blue hour, red bike'],
      ],
    },
  ],
  pavel: [
    {
      paint: 5,
      photos: [
        ['bike', 'Margaret, sixty years young.'],
        ['workshop', 'We both need a little longer in the morning.'],
      ],
    },
  ],
  chiara: [
    {
      paint: 0,
      photos: [
        ['bike', 'Focaccia, fresh from the oven'],
        ['detail', 'Salt, oil, a hot engine'],
      ],
    },
    { paint: 9, photos: [['bike', 'For days with luggage']] },
  ],
};

/** Further pictures in the riders' profiles, after the face. */
export const snapshots: Readonly<Partial<Record<RiderKey, readonly PictureKind[]>>> = {
  lena: ['coffee', 'road', 'landscape'],
  tomas: ['campsite', 'landscape'],
  aiko: ['landscape', 'road', 'coffee'],
  freya: ['campsite', 'road'],
  vlad: ['campsite'],
};
