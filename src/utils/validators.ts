const matches = (rule: RegExp) => (text?: string | null) => rule.test(text ?? '')

/** 6 to 20 letters and digits, some of each. */
export const isValidPassword = matches(/^(?=.*[A-Za-z])(?=.*[0-9])[A-Za-z0-9]{6,20}$/)
export const isVerificationCode = matches(/^[0-9]{6}$/)
export const isMobilePhone = matches(/^1[3-9][0-9]{9}$/)
export const isAllDigits = matches(/^[0-9]+$/)
