/** A stretch of street: its ends as latitude and longitude, and the house numbers there. */
export type Street = {
  name: string;
  /**
   * Latitude comes first, as in crossing. This end need not be the southern one: Chapel St starts
   * at -37.839 and runs down to -37.856.
   */
  from: [number, number];
  to: [number, number];
  /**
   * The first number belongs to the from end, the second to the other. They need not be whole:
   * Chelsea's side streets run from 161.2 to 453.6, so code that wants a house number has to
   * round.
   */
  numbers: [number, number];
};

/**
 * The zip stays text, since '07030' would lose its zero as a number and 'M5V 2A6' is no number at
 * all. A street may stand in the list more than once, as the avenues from manhattan do.
 */
export type District = { name: string; zip: string; streets: Street[] };

/**
 * The country codes here also limit what town accepts, through City['country'], so a new country
 * has to be added to this type first.
 */
export type City = {
  name: string;
  state: string;
  country: 'US' | 'CAN' | 'AUS' | 'NZL';
  timezone: string;
  /** The beginning of its phone numbers. */
  phone: string;
  districts: District[];
};

/** Where a street of Manhattan's grid crosses the line that lies so far east of Fifth Avenue. */
export const crossing = (street: number, east: number): [number, number] => [
  40.7354 + (street - 14) * 0.00064 - east * 0.41,
  -73.9938 + (street - 14) * 0.000462 + east,
];

/**
 * The last digit picks the ending, and a digit without an entry falls back to 'th': 22 gives
 * '22nd', 70 gives '70th'. The range check is there for 11, 12 and 13, which would otherwise
 * become '11st', '12nd' and '13rd'.
 */
const ordinal = (number: number) => {
  const ending = { 1: 'st', 2: 'nd', 3: 'rd' }[number % 10];
  return `${number}${(number < 11 || number > 13) && ending ? ending : 'th'}`;
};

/**
 * The offset is in degrees of longitude from Fifth Avenue, negative to the west. The last member
 * is the street where the house numbers count from zero; it must not lie north of the district's
 * southern edge, or the numbers turn negative.
 */
type Avenue = [name: string, east: number, firstStreet: number];

/**
 * Builds a district from the street grid: a side street for each number from south to north, and
 * the avenues that cut across them. Near is the offset closer to Fifth Avenue. Near and far need
 * the same sign, because a single letter, W or E, names all the side streets of the district.
 */
function manhattan(
  [name, zip]: [string, string],
  [south, north]: [number, number],
  [near, far]: [number, number],
  avenues: Avenue[],
): District {
  // Only far decides: -0.0126 makes Chelsea's streets 'W', 0.0058 makes Flatiron's 'E'.
  const side = far < 0 ? 'W' : 'E';
  // Both edges are included, hence the + 1: from 15 to 28 there are 14 streets, and without it the
  // northernmost would be missing.
  const streets = Array.from({ length: north - south + 1 }, (_, index): Street => {
    const street = south + index;
    // House numbers grow with the distance from Fifth Avenue on either side, so the sign is
    // dropped. Flatiron's near edge gives 0.0006 * 36,000 + 10 = 31.6 and its far edge 0.0058 *
    // 36,000 = 208.8.
    return {
      name: `${side} ${ordinal(street)} St`,
      from: crossing(street, near),
      to: crossing(street, far),
      numbers: [Math.abs(near) * 36_000 + 10, Math.abs(far) * 36_000],
    };
  });
  // An avenue keeps its offset from edge to edge and gains 20 house numbers per street. 7th Ave in
  // Chelsea runs from (15 - 5) * 20 = 200 to (28 - 5) * 20 = 460. The returned list holds the same
  // objects three times, so Chelsea has 14 side streets and 9 avenue entries, and a change to one
  // avenue object shows in all three of its entries.
  const lengthwise = avenues.map(
    ([avenue, east, first]): Street => ({
      name: avenue,
      from: crossing(south, east),
      to: crossing(north, east),
      numbers: [(south - first) * 20, (north - first) * 20],
    }),
  );
  // An avenue has more restaurants than a side street.
  return { name, zip, streets: [...streets, ...lengthwise, ...lengthwise, ...lengthwise] };
}

/**
 * Has to be defined before newYork, whose list calls it while the module loads. Inside manhattan
 * the same name is a plain street number.
 */
const street = (
  name: string,
  from: [number, number],
  to: [number, number],
  numbers: [number, number] = [10, 480],
): Street => ({ name, from, to, numbers });

/**
 * The first four districts list their streets by hand, with both ends measured, since crossing
 * fits only the numbered grid. The others come from manhattan.
 */
const newYork: City = {
  name: 'New York',
  state: 'NY',
  country: 'US',
  timezone: 'America/New_York',
  phone: '+1212555',
  districts: [
    {
      name: 'West Village',
      zip: '10014',
      streets: [
        street('Bleecker St', [40.7301, -74.0021], [40.7374, -74.0056], [240, 410]),
        street('Hudson St', [40.7288, -74.0071], [40.7389, -74.0053], [380, 660]),
        street('Bedford St', [40.7288, -74.0048], [40.7327, -74.0057], [12, 118]),
        street('Greenwich Ave', [40.734, -73.9996], [40.7384, -74.0036], [8, 126]),
      ],
    },
    {
      name: 'SoHo',
      zip: '10012',
      streets: [
        street('Prince St', [40.7268, -74.0031], [40.7228, -73.9934], [20, 210]),
        street('Spring St', [40.7259, -74.007], [40.7207, -73.9943], [18, 330]),
        street('Mulberry St', [40.7186, -73.9985], [40.7254, -73.9951], [150, 310]),
        street('Elizabeth St', [40.7186, -73.9957], [40.7249, -73.9932], [140, 300]),
      ],
    },
    {
      name: 'East Village',
      zip: '10009',
      streets: [
        street('Avenue A', [40.723, -73.9857], [40.7303, -73.9804], [10, 230]),
        street('Avenue B', [40.7219, -73.983], [40.7288, -73.9778], [10, 230]),
        street('St Marks Pl', [40.7294, -73.9889], [40.7272, -73.9838], [4, 130]),
        street('E 7th St', [40.7285, -73.989], [40.7244, -73.9792], [10, 260]),
      ],
    },
    {
      name: 'Lower East Side',
      zip: '10002',
      streets: [
        street('Orchard St', [40.715, -73.9917], [40.7222, -73.9884], [20, 200]),
        street('Ludlow St', [40.7147, -73.9904], [40.722, -73.9872], [20, 190]),
        street('Rivington St', [40.7212, -73.9921], [40.7185, -73.9838], [10, 180]),
      ],
    },
    manhattan(
      ['Chelsea', '10011'],
      [15, 28],
      [-0.0042, -0.0126],
      [
        ['7th Ave', -0.0063, 5],
        ['8th Ave', -0.009, 10],
        ['9th Ave', -0.0118, 13],
      ],
    ),
    manhattan(
      ['Flatiron', '10010'],
      [17, 28],
      [0.0006, 0.0058],
      [
        ['Park Ave S', 0.0035, 8],
        ['Lexington Ave', 0.0048, 17],
      ],
    ),
    manhattan(
      ['Midtown West', '10019'],
      [43, 57],
      [-0.0066, -0.0148],
      [
        ['8th Ave', -0.009, 10],
        ['9th Ave', -0.0118, 13],
        ['10th Ave', -0.0148, 14],
      ],
    ),
    manhattan(
      ['Midtown East', '10022'],
      [44, 58],
      [0.0022, 0.0112],
      [
        ['Lexington Ave', 0.0048, 22],
        ['3rd Ave', 0.0071, 10],
        ['2nd Ave', 0.01, 3],
      ],
    ),
    manhattan(
      ['Upper West Side', '10024'],
      [70, 94],
      [-0.009, -0.0148],
      [
        ['Columbus Ave', -0.0118, 59],
        ['Amsterdam Ave', -0.0146, 59],
      ],
    ),
    manhattan(
      ['Upper East Side', '10021'],
      [70, 90],
      [0.0022, 0.0122],
      [
        ['Lexington Ave', 0.0048, 22],
        ['3rd Ave', 0.0071, 10],
        ['2nd Ave', 0.01, 3],
      ],
    ),
  ],
};

/**
 * The spread comes first so that the keys after it win: state, country and timezone stay those of
 * newYork, while name, phone and districts are replaced. A field added to newYork alone turns up
 * here too.
 */
const brooklyn: City = {
  ...newYork,
  name: 'Brooklyn',
  phone: '+1718555',
  districts: [
    {
      name: 'Williamsburg',
      zip: '11211',
      streets: [
        street('Bedford Ave', [40.7136, -73.9613], [40.7204, -73.9545], [110, 340]),
        street('Berry St', [40.7142, -73.9637], [40.7219, -73.9563], [40, 330]),
        street('Grand St', [40.7146, -73.9621], [40.7117, -73.9448], [90, 640]),
      ],
    },
    {
      name: 'Greenpoint',
      zip: '11222',
      streets: [
        street('Manhattan Ave', [40.7242, -73.9511], [40.737, -73.9547], [560, 1090]),
        street('Franklin St', [40.7256, -73.9572], [40.735, -73.9583], [30, 260]),
      ],
    },
    {
      name: 'Cobble Hill',
      zip: '11201',
      streets: [
        street('Smith St', [40.6888, -73.9889], [40.679, -73.9955], [40, 420]),
        street('Court St', [40.6903, -73.9921], [40.68, -73.9975], [130, 480]),
      ],
    },
    {
      name: 'Park Slope',
      zip: '11215',
      streets: [
        street('5th Ave', [40.6805, -73.9777], [40.6665, -73.9887], [40, 560]),
        street('7th Ave', [40.6771, -73.9735], [40.665, -73.9835], [40, 470]),
      ],
    },
  ],
};

/**
 * The four texts of the first tuple share one type, so the compiler can't notice when two of them
 * are swapped. The country comes last because only the cities abroad pass it.
 */
const town = (
  [name, state, timezone, phone]: [string, string, string, string],
  districts: District[],
  country: City['country'] = 'US',
): City => ({ name, state, country, timezone, phone, districts });

const EASTERN = 'America/New_York';
const CENTRAL = 'America/Chicago';
const PACIFIC = 'America/Los_Angeles';

export const homeCities = [newYork, brooklyn];

export const otherCities = [
  town(
    ['Hoboken', 'NJ', EASTERN, '+1201555'],
    [
      {
        name: 'Uptown',
        zip: '07030',
        streets: [street('Washington St', [40.7369, -74.0308], [40.7513, -74.0257], [60, 1400])],
      },
    ],
  ),
  town(
    ['Boston', 'MA', EASTERN, '+1617555'],
    [
      {
        name: 'Back Bay',
        zip: '02116',
        streets: [street('Newbury St', [42.3526, -71.0737], [42.3487, -71.088], [20, 360])],
      },
      {
        name: 'North End',
        zip: '02113',
        streets: [street('Hanover St', [42.363, -71.056], [42.3667, -71.0523], [180, 440])],
      },
    ],
  ),
  town(
    ['Washington', 'DC', EASTERN, '+1202555'],
    [
      {
        name: 'Logan Circle',
        zip: '20009',
        streets: [street('14th St NW', [38.906, -77.0319], [38.92, -77.0319], [1300, 2300])],
      },
    ],
  ),
  town(
    ['Chicago', 'IL', CENTRAL, '+1312555'],
    [
      {
        name: 'West Loop',
        zip: '60607',
        streets: [street('W Randolph St', [41.8844, -87.644], [41.8843, -87.656], [650, 1100])],
      },
      {
        name: 'Wicker Park',
        zip: '60622',
        streets: [street('N Milwaukee Ave', [41.903, -87.669], [41.913, -87.6817], [1240, 1900])],
      },
    ],
  ),
  town(
    ['Austin', 'TX', CENTRAL, '+1512555'],
    [
      {
        name: 'South Congress',
        zip: '78704',
        streets: [street('S Congress Ave', [30.251, -97.7492], [30.24, -97.753], [1000, 2200])],
      },
    ],
  ),
  town(
    ['Los Angeles', 'CA', PACIFIC, '+1213555'],
    [
      {
        name: 'Silver Lake',
        zip: '90026',
        streets: [street('Sunset Blvd', [34.0776, -118.2606], [34.0915, -118.2795], [2700, 4000])],
      },
      {
        name: 'Arts District',
        zip: '90013',
        streets: [street('E 3rd St', [34.0462, -118.2375], [34.0438, -118.2325], [700, 960])],
      },
    ],
  ),
  town(
    ['San Francisco', 'CA', PACIFIC, '+1415555'],
    [
      {
        name: 'Mission',
        zip: '94110',
        streets: [street('Valencia St', [37.769, -122.4222], [37.752, -122.4208], [300, 1300])],
      },
    ],
  ),
];

/**
 * Each entry names its country, since town would otherwise make it 'US'. The beginnings of phone
 * numbers differ in length here: '+1416555' has seven digits and '+649555' six.
 */
export const citiesAbroad = [
  town(
    ['Toronto', 'ON', 'America/Toronto', '+1416555'],
    [
      {
        name: 'Queen West',
        zip: 'M5V 2A6',
        streets: [street('Queen St W', [43.6505, -79.39], [43.644, -79.418], [200, 1100])],
      },
      {
        name: 'Ossington',
        zip: 'M6J 2Z2',
        streets: [street('Ossington Ave', [43.644, -79.4195], [43.653, -79.4235], [20, 330])],
      },
    ],
    'CAN',
  ),
  town(
    ['Melbourne', 'VIC', 'Australia/Melbourne', '+613555'],
    [
      {
        name: 'Fitzroy',
        zip: '3065',
        streets: [street('Smith St', [-37.808, 144.9835], [-37.796, 144.985], [60, 420])],
      },
      {
        name: 'Prahran',
        zip: '3181',
        streets: [street('Chapel St', [-37.839, 144.9955], [-37.856, 144.9925], [90, 560])],
      },
    ],
    'AUS',
  ),
  town(
    ['Auckland', 'AKL', 'Pacific/Auckland', '+649555'],
    [
      {
        name: 'Ponsonby',
        zip: '1011',
        streets: [street('Ponsonby Rd', [-36.848, 174.744], [-36.8597, 174.749], [10, 300])],
      },
      {
        name: 'Britomart',
        zip: '1010',
        streets: [street('Quay St', [-36.8437, 174.768], [-36.845, 174.776], [80, 210])],
      },
    ],
    'NZL',
  ),
];
