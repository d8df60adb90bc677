/** One version of a legal document. The texts are part of the application, and always in English. */
export interface AgreementDocument {
  readonly version: number;
  /** The day in words, such as "Tue Oct 06 2020". */
  readonly updatedAt: string;
  readonly copy: AgreementCopy;
}

export interface AgreementCopy {
  readonly title: string;
  /** The introduction. */
  readonly notice: string;
  readonly sections: readonly AgreementSection[];
}

export interface AgreementSection {
  /** The heading of a group of sections. */
  readonly header: string;
  readonly subheader: string;
  /** One paragraph. */
  readonly body: string;
}

/** The date is a calendar day such as "2020-10-06": the same one in every time zone. */
export function agreement(version: number, date: string, copy: AgreementCopy): AgreementDocument {
  const [weekday, day, month, year] = new Date(date).toUTCString().split(/,? /);
  return { version, updatedAt: `${weekday} ${month} ${day} ${year}`, copy };
}

/** Creates a section from the fields that are not empty. */
export const section = ({
  header = '',
  subheader = '',
  body,
}: Partial<AgreementSection> & Pick<AgreementSection, 'body'>): AgreementSection => ({
  header,
  subheader,
  body,
});

/** Gives access to the current version of a document. */
export class AgreementAdapter {
  constructor(private readonly document: AgreementDocument) {}

  getVersion(): number {
    return this.document.version;
  }

  getCopy(): AgreementCopy {
    return this.document.copy;
  }

  getUpdatedAt(): string {
    return this.document.updatedAt;
  }
}

export class TosAdapter extends AgreementAdapter {}
export class PrivacyAdapter extends AgreementAdapter {}
export class GuidelinesAdapter extends AgreementAdapter {}
