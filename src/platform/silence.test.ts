/*
 * Sends a fake player through `underSilence` and follows in `heard` what `keepSilence` does to its
 * sounds.
 */
import { keepSilence, underSilence } from './silence';

it('ends what plays before the microphone listens, and lets nothing begin until it is done', () => {
  const heard: string[] = [];
  const play = underSilence((source, onChange) => {
    heard.push(`${source} plays`);
    onChange?.(true);
    return () => heard.push(`${source} is silent`);
  });
  const end = play('first', isPlaying => heard.push(`first shows ${isPlaying ? 'pause' : 'play'}`));
  // Ended by its own function, this sound is no longer there to be interrupted below.
  play('ended')();
  heard.length = 0;

  keepSilence(true);
  play('too early');
  expect(heard).toEqual(['first is silent', 'first shows play']);
  keepSilence(false);
  keepSilence(true);
  keepSilence(false);
  // The second silence finds nothing left to end, and lifting it resumes nothing.
  expect(heard).toHaveLength(2);
  play('second');
  expect(heard.at(-1)).toBe('second plays');
  end();
});
