/*
 * Turns the configured levels of friendliness into coloured segments and reports the index of the
 * one pressed. The parent keeps the choice.
 */
import { config } from '@/app/config';
import { capitalizeString } from '@/app/utils/text';
import { useTexts } from '@/i18n/useTexts';

import { Question } from './Question';
import { Segments } from './Segments';

interface Props {
  /** An index in `config.lists.vegFriendliness`. */
  friendliness: number | undefined;
  onChoose: (friendliness: number) => void;
}

/**
 * An index too, so it holds only while the order of `config.lists.vegFriendliness` stays the same.
 */
export const VERY_FRIENDLY = 2;

const { action, brand, vegan } = config.colors;
/**
 * Matched to the levels by position. A fourth level would get the `vegan` colour through the
 * fallback below.
 */
const colors = [action, brand, vegan] as const;

/** Asks how vegan-friendly a restaurant is. */
export function Friendliness({ friendliness, onChoose }: Props) {
  const { app, post } = useTexts();
  const { friendliness: question, friendlinessExplanation } = post.optionals;
  const segments = config.lists.vegFriendliness.map((level, value) => ({
    value,
    label: capitalizeString(app.friendliness[level]),
    color: colors[value] ?? vegan,
  }));
  return (
    <Question explanation={friendlinessExplanation} label={question}>
      <Segments chosen={friendliness} onChoose={onChoose} question={question} segments={segments} />
    </Question>
  );
}
