import { set, type FieldErrors, type FieldPath, type FieldValues, type Resolver } from 'react-hook-form';

/** What is wrong with a form's values, in the reader's words, by the field that it is about. */
export type Problems<Values extends FieldValues> = Partial<Record<FieldPath<Values>, string | false>>;

/** Lets a form be checked as a whole, whichever of its fields are on the screen. */
export const resolverOf =
  <Values extends FieldValues>(findProblems: (values: Values) => Problems<Values>): Resolver<Values> =>
  (values) => {
    const errors: FieldErrors<Values> = {};
    for (const [field, message] of Object.entries(findProblems(values))) {
      if (message) set(errors, field, { type: 'rule', message });
    }
    return Object.keys(errors).length === 0 ? { values, errors: {} } : { values: {}, errors };
  };
