type PerField<Value> = Record<'username' | 'email' | 'password' | 'submit', Value>;

/** The state of a log-in or sign-up form; `submit` is about the form as a whole. */
export interface FormStatus {
  errors: PerField<string>;
  loading: PerField<boolean>;
  validated: PerField<boolean>;
  submitted: boolean;
  success: boolean;
}

const everyField = <Value>(value: Value): PerField<Value> => ({
  username: value,
  email: value,
  password: value,
  submit: value,
});

export const untouchedForm: FormStatus = {
  errors: everyField(''),
  loading: everyField(false),
  validated: everyField(false),
  submitted: false,
  success: false,
};

export const withFields = <Part extends 'errors' | 'loading' | 'validated'>(
  status: FormStatus,
  part: Part,
  value: Partial<FormStatus[Part]>,
): FormStatus => ({ ...status, [part]: { ...status[part], ...value } });
