import { render, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'react-native';
import { Path } from 'react-native-svg';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { serveFiles } from '../test/serve-files';
import { RemotePicture } from './remote-picture';

const DRAWING = '<svg viewBox="0 0 9 9"><path d="M0 0"/></svg>';

beforeEach(() => serveFiles({ 'a.svg': DRAWING, 'a.SVG?w=9': DRAWING }));

test.each(['a.svg', 'a.SVG?w=9', `data:image/svg+xml,${encodeURIComponent(DRAWING)}`])(
  '%s is drawn without the phone’s image view',
  async (uri) => {
    const onLoad = jest.fn();
    render(<RemotePicture {...{ uri, onLoad }} />);
    await waitFor(() => expect(onLoad).toHaveBeenCalledTimes(1));
    expect(screen.UNSAFE_queryByType(Path)).not.toBeNull();
    expect(screen.UNSAFE_queryByType(Image)).toBeNull();
  },
);

test.each(['//pictures.invalid/a.svg', '//pictures.invalid/a.png'])(
  '%s is had without a page around it',
  async (uri) => {
    Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
    serveFiles({ 'http://pictures.invalid/a.svg': DRAWING });
    render(<RemotePicture uri={uri} />);
    const image = screen.UNSAFE_queryByType(Image);
    if (image) expect(image.props.source).toEqual({ uri: 'http://pictures.invalid/a.png' });
    else await waitFor(() => expect(screen.UNSAFE_queryByType(Path)).not.toBeNull());
  },
);

test.each(['a.png', 'a.png?from=b.svg'])('%s goes to the image view', (uri) => {
  render(<RemotePicture uri={uri} />);
  expect(screen.UNSAFE_getByType(Image).props.source).toEqual({ uri });
});

test('a drawing that can’t be had is reported to the caller', async () => {
  const onError = jest.fn();
  render(<RemotePicture uri="missing.svg" onError={onError} />);
  await waitFor(() => expect(onError).toHaveBeenCalledTimes(1));
});
