import { SearchField } from '../shared/SearchField';

interface Props {
  query: string;
  placeholder: string;
  handleQuery: (text: string) => void;
}

/** Filters a list by what is typed. */
export const Query = ({ query, placeholder, handleQuery }: Props) => (
  <SearchField label={placeholder} onChangeText={handleQuery} testID="query-input" value={query} />
);
