/*
 * Pins the shape of every listed document version, and checks that the terms screen shows the
 * current one.
 */
import { screen } from '@testing-library/react-native';
import { renderInApp } from '../../../test/render';
import type { AgreementDocument } from './agreementDocument';
import { LegalScreen } from './LegalScreen';
import { privacyVersions } from './privacy';
import { tosAdapter, tosVersions } from './terms';
import { guidelinesVersions } from './unused/guidelines';

/**
 * Counts the sections that have a header or a subheader, so a lost heading shows up as a lower
 * number.
 */
const summarize = ({ version, updatedAt, copy: { notice, sections } }: AgreementDocument) => [
  version,
  updatedAt,
  Boolean(notice),
  sections.length,
  sections.filter(({ header }) => header).length,
  sections.filter(({ subheader }) => subheader).length,
];

test('every version is complete and has its date', () => {
  // Rows follow the order of the arrays and keys: five terms, one privacy policy, one set of
  // guidelines. The last has 2 introductory paragraphs and 17 rules, hence 19 sections.
  expect([tosVersions, privacyVersions, guidelinesVersions].flatMap(Object.values).map(summarize)).toEqual([
    [1, 'Mon Nov 04 2019', false, 15, 3, 13],
    [2, 'Thu Jan 09 2020', true, 35, 12, 30],
    [3, 'Thu Jan 09 2020', true, 35, 12, 30],
    [4, 'Mon Aug 10 2020', true, 41, 13, 35],
    [5, 'Tue Oct 06 2020', true, 41, 13, 35],
    [1, 'Thu Oct 31 2019', true, 14, 1, 14],
    [1, 'Thu Jan 09 2020', false, 19, 0, 0],
  ]);
});

test('the terms of service are those that riders accept when they sign up', async () => {
  await renderInApp(<LegalScreen />);
  screen.getByText('Last updated on:Tue Oct 06 2020');
  expect(screen.getAllByTestId('agreement-section')).toHaveLength(tosAdapter.getCopy().sections.length);
});
