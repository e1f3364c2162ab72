import { set, type FieldErrors, type FieldPath, type FieldValues, type Resolver } from 'react-hook-form';

/** The translated error messages of a form, by field. */
export type Problems<Values extends FieldValues> = Partial<Record<FieldPath<Values>, string | false>>;

/** Makes a resolver that validates the whole form, including fields that are not on the screen. */
export const resolverOf =
  <Values extends FieldValues>(findProblems: (values: Values) => Problems<Values>): Resolver<Values> =>
  (values) => {
    const errors: FieldErrors<Values> = {};
    for (const [field, message] of Object.entries(findProblems(values))) {
      if (message) set(errors, field, { type: 'rule', message });
    }
    return Object.keys(errors).length === 0 ? { values, errors: {} } : { values: {}, errors };
  };
