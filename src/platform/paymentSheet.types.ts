/** What went wrong; `code` is "Canceled" when the user has closed the sheet. */
export type SheetProblem = { code: string; message: string };

export type SheetOrder = {
  publishableKey: string;
  customerId: string;
  ephemeralKey: string;
  /** The name under which the user reads whom he pays. */
  merchantName: string;
  /** The country's code of two letters. */
  country: string;
  currency: string;
  /** Colour of the sheet's button. */
  accent: string;
  /** What is paid every month or every year. */
  plan: { label: string; amount: string; interval: 'month' | 'year'; startDate: Date };
  /**
   * The payment service's secret: of a charge that is made at once, or of a card that is left for
   * later charges.
   */
  secret: { payment: string } | { setup: string };
};

/** "unknown" while the payment service does not answer, or has not decided yet. */
export type ChargeStatus = 'paid' | 'open' | 'gone' | 'unknown';

/** The payment service's own sheet, in which the user gives his card. */
export type PaymentSheet = {
  /** Gets the sheet ready without showing it. */
  prepare: (order: SheetOrder) => Promise<SheetProblem | undefined>;
  /** Ends when the sheet is closed; without a problem the user has paid or left his card. */
  present: () => Promise<SheetProblem | undefined>;
  /** What has become of a charge, by its secret. */
  statusOf: (secret: string, publishableKey: string) => Promise<ChargeStatus>;
};
