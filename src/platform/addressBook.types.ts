export type AddressBookPhone = {
  /** Absent for a number that the entry doesn't have yet. Such numbers are added at the end. */
  id?: string;
  label?: string;
  number: string;
};

export type AddressBookEntry = {
  recordId: string;
  givenName?: string;
  familyName?: string;
  /** As the phone itself calls the entry. */
  displayName?: string;
  phones: AddressBookPhone[];
  emails: string[];
};

/** The phone's own contacts. Both may reject; `permissions.request('contacts')` comes first. */
export type AddressBook = {
  getAll: () => Promise<AddressBookEntry[]>;
  /** Writes the entry's phone numbers. Everything else of it stays as it is. */
  update: (entry: Pick<AddressBookEntry, 'recordId' | 'phones'>) => Promise<void>;
};
