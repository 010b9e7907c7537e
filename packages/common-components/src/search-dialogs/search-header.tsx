import { Header } from '#/zelkui/src/header/header';
import type { SearchbarProps } from '../search-bar/searchbar';
import { SearchStrip } from './search-strip';

interface SearchHeaderProps extends SearchbarProps {
  headerTitle?: string;
  onPressBack?: () => void;
}

/** A header with a search bar under it, which takes its place while the member searches. */
export function SearchHeader({ headerTitle, onPressBack, ...bar }: SearchHeaderProps) {
  return (
    <>
      {!bar.searching && <Header showBack showShadow={false} centerTitle={headerTitle} onLeftIconPress={onPressBack} />}
      <SearchStrip {...bar} />
    </>
  );
}
