const matches = (pattern: RegExp) => (text?: string | null) => pattern.test(text ?? '')

/** 6 to 20 letters and digits, at least one of each. */
export const isValidPassword = matches(/^(?=.*[A-Za-z])(?=.*[0-9])[A-Za-z0-9]{6,20}$/)
export const isVerificationCode = matches(/^[0-9]{6}$/)
export const isMobilePhone = matches(/^1[3-9][0-9]{9}$/)
export const isAllDigits = matches(/^[0-9]+$/)
