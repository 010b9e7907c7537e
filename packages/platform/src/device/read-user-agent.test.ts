/*
 * Feeds user agents of common systems to the reader and compares all five fields that it returns.
 * Most rows leave out the touch points, which then count as 0, so a Macintosh stays a Mac; the
 * last test gives them.
 */
import { readUserAgent } from './read-user-agent';

const CHROME = 'AppleWebKit/537.36 (KHTML, like Gecko) Chrome/125.0.0.0';
/**
 * Says "Mobile" for the iPad as well, so an iPad is known as a tablet by its name and not by that
 * word.
 */
const SAFARI = 'AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.5 Mobile/15E148 Safari/604.1';

// Each request and each mail to the support names them.
test.each([
  [`(iPhone; CPU iPhone OS 17_5 like Mac OS X) ${SAFARI}`, ['iOS', '17.5', 'iPhone', 'Apple', false]],
  [`(iPad; CPU OS 17_5 like Mac OS X) ${SAFARI}`, ['iOS', '17.5', 'iPad', 'Apple', true]],
  [`(Linux; Android 14; Pixel 8) ${CHROME} Mobile Safari/537.36`, ['Android', '14', 'Pixel 8', '', false]],
  [`(Linux; Android 13; SM-X710 Build/TP1A.22) ${CHROME} Safari/537.36`, ['Android', '13', 'SM-X710', '', true]],
  [`(Windows NT 10.0; Win64; x64) ${CHROME} Safari/537.36`, ['Windows', '10', '', '', false]],
  [`(Macintosh; Intel Mac OS X 10_15_7) ${CHROME}`, ['Mac OS', '10.15.7', 'Macintosh', 'Apple', false]],
  [`(X11; CrOS x86_64 14541.0.0) ${CHROME} Safari/537.36`, ['Chromium OS', '14541.0.0', '', '', false]],
  [`(X11; Linux x86_64) ${CHROME} Safari/537.36`, ['Linux', '', '', '', false]],
  ['somebody else', ['', '', '', '', false]],
])('%s', (userAgent, [osName, osVersion, model, manufacturer, isTablet]) => {
  expect(readUserAgent(`Mozilla/5.0 ${userAgent}`)).toEqual({ osName, osVersion, model, manufacturer, isTablet });
});

test('an iPad that passes for a Mac is told by its screen', () => {
  // Without touch points this would be a "Macintosh"; 5 is more than 2, so it becomes an iPad.
  const userAgent = 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 (KHTML, like Gecko)';
  expect(readUserAgent(userAgent, 5)).toMatchObject({ model: 'iPad', isTablet: true });
});
