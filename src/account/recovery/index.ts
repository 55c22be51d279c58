export { ForgotPasswordFirstStep as FirstStep } from './ForgotPasswordFirstStep';
export { ForgotPasswordSecondStep as SecondStep } from './ForgotPasswordSecondStep';
export { ForgotPasswordThirdStep as ThirdStep } from './ForgotPasswordThirdStep';
