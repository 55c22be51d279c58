// Puts the drawings of assets/drawings on their grounds. Run it after each change of a drawing:
//   node scripts/draw-pictures.mjs
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename } from 'node:path';

const assets = new URL('../assets/', import.meta.url);
const white = '#ffffff';
const brown = '#312b29';
/** The same colours as in src/resources/colors.ts. */
const tints = {
  red: '#FF3566',
  blue: '#657BFF',
  green: '#65FB00',
  yellow: '#FEE400',
  turquoise: '#65EDFF',
};

/** The ground under a drawing: a disc for lists, a rounded square for hunters on the map. */
const shapes = {
  // An inset of 3 gives a radius of 47, so a strip 3 units wide stays free all around.
  disc: inset => `<circle cx="50" cy="50" r="${50 - inset}"/>`,
  // An inset of 3 gives a square from 3 to 97 with corners of 15, which run parallel to the outer
  // ones of 18.
  square: inset =>
    `<rect x="${inset}" y="${inset}" width="${100 - 2 * inset}" height="${100 - 2 * inset}" rx="${18 - inset}"/>`,
};

/**
 * Replaces the first "/>" only, which is enough as each shape is a single element.
 */
const filled = (shape, color) => shape.replace('/>', ` fill="${color}"/>`);

/**
 * Paints the full shape in the rim's colour, then the same shape 3 units smaller in the ground's
 * colour, so that the rim shows as a border. The drawing is clipped to the smaller shape and can't
 * cover the rim.
 */
const onGround = ({ name: title, drawing }, { ground, rim, shape = 'disc' }) =>
  [
    '<svg xmlns="http://www.w3.org/2000/svg" width="400" height="400" viewBox="0 0 100 100">',
    `<title>${title}</title>`,
    `<clipPath id="a">${shapes[shape](3)}</clipPath>`,
    filled(shapes[shape](0), rim),
    filled(shapes[shape](3), ground),
    `<g clip-path="url(#a)">${drawing}</g>`,
    '</svg>\n',
  ].join('');

/**
 * Strips the outer svg tag and the title, as onGround adds its own. The drawing's viewBox goes
 * with them, so it has to be drawn in units from 0 to 100. Line breaks vanish without leaving a
 * space.
 */
const drawings = folder =>
  readdirSync(new URL(`drawings/${folder}/`, assets)).map(file => ({
    name: basename(file, '.svg'),
    drawing: readFileSync(new URL(`drawings/${folder}/${file}`, assets), 'utf8')
      .replace(/<svg[^>]*>|<\/svg>|<title>.*?<\/title>/gs, '')
      .replace(/\s*\n\s*/g, ''),
  }));

const write = (folder, name, picture) => {
  mkdirSync(new URL(`pictures/${folder}/`, assets), { recursive: true });
  writeFileSync(new URL(`pictures/${folder}/${name}.svg`, assets), picture);
};

// Each dog gives seven pictures: plain, bordered and one for each of the five tints.
for (const dog of drawings('dogs')) {
  write('dogs', dog.name, onGround(dog, { ground: white, rim: white }));
  write('dogs', `${dog.name}-bordered`, onGround(dog, { ground: white, rim: brown }));
  for (const [tint, ground] of Object.entries(tints))
    write('dogs', `${dog.name}-${tint}`, onGround(dog, { ground, rim: white }));
}

for (const vehicle of drawings('vehicles')) {
  write('vehicles', vehicle.name, onGround(vehicle, { ground: white, rim: white }));
  write('vehicles', `${vehicle.name}-bordered`, onGround(vehicle, { ground: white, rim: brown }));
}

for (const person of drawings('people')) {
  const ground = '#c6dcc0';
  write('people', person.name, onGround(person, { ground, rim: white }));
  write('people', `${person.name}-map`, onGround(person, { ground, rim: white, shape: 'square' }));
  write(
    'people',
    `${person.name}-bordered`,
    onGround(person, { ground, rim: brown, shape: 'square' }),
  );
}
