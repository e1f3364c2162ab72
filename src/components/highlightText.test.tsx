import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { config } from '@/app/config';

import { CustomText } from './CustomText';
import { highlightLinks, highlightSpecialText } from './highlightText';

const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

test('mentions, hashtags and links stand out, and the text stays whole', () => {
  const text = 'Ask @anna-lee about #plant_based and #plant-based food at shop.com or (shop.com)';
  render(<CustomText testID="all">{highlightSpecialText(text, ['shop.com'])}</CustomText>);
  expect(screen.getByTestId('all')).toHaveTextContent(text);
  expect(styleOf('@anna-lee').fontFamily).toBe('Montserrat-SemiBold');
  for (const link of ['#plant_based', '#plant']) expect(styleOf(link).color).toBe(config.colors.omnivore);
  expect(screen.getAllByText('shop.com')).toHaveLength(2);
});

test('without links the text comes back as it was', () => {
  const pieces = ['one ', <CustomText key="two">two</CustomText>];
  expect(highlightLinks(pieces, [])).toBe(pieces);
  expect(highlightLinks('one', [])).toBe('one');
});
