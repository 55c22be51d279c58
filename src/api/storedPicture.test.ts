import { storedPicture } from './storedPicture';

it.each(['7_rex.jpg', 'Rex & Bella 2.jpg', 'hund..1.jpg', 'räv.png'])('shows %s', name => {
  expect(storedPicture('poi/thumbs', name)?.uri).toMatch(`uploads/poi/thumbs/${name}`);
});

it.each([
  ...['', null, '..', '%2E%2e', '../../sharing/user/end/1', '..\\..\\users/logout'],
  ...['..%2f..%2fusers%2Flogout', 'rex.jpg?time=1', 'rex.jpg#1'],
])('asks for nothing when the name is %j', name => {
  expect(storedPicture('poi/thumbs', name)).toBeUndefined();
});
