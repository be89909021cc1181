import { entrataConfigs } from '../../../../sandbox/data/maintenance-requests-systems';
import { getOptions } from './options';
import { NEW_VALUES } from './values';

// Problems 101 to 105: two of water (1), two of electricity (2), one of furniture (3).
test.each([
  ['category and location', { category: '1', issueLocation: '21' }, {}, '102'],
  ['only the category', { category: '2' }, {}, '103 104'],
  ['only the location', { issueLocation: '22' }, {}, '103 105'],
  ['neither', {}, {}, '101 102 103 104 105'],
  ['both, no categories', { category: '1', issueLocation: '21' }, { categories: null }, '102 103'],
  ['both, by category', { category: '1', issueLocation: '21' }, { filterByLocation: 0 }, '101 102'],
  ['both, by neither', { category: '1' }, { filterByCategory: 0 }, '101 102 103 104 105'],
])('problems of an Entrata building: %s', (_, chosen, rules, expected) => {
  const config = { ...entrataConfigs.tower, ...rules } as typeof entrataConfigs.tower;
  const { problem } = getOptions({ system: 'entrata', config }, { ...NEW_VALUES, ...chosen });
  expect(problem?.map(({ value }) => value).join(' ')).toBe(expected);
});
