import { Header } from './Header';
import { HeaderBack } from './HeaderBack';
import { useTapBack, type WayBack } from './useTapBack';

/** A title and the way back. */
export const BackHeader = ({ title, ...way }: WayBack & { title: string }) => (
  <Header leftComponent={<HeaderBack onPressHandler={useTapBack(way)} />} title={title} />
);
