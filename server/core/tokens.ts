import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';

export type TokenKind = 'access' | 'refresh' | 'custom' | 'id' | 'upload' | 'facebook' | 'apple';

export interface Claims {
  /** The rider that the token speaks for. */
  readonly sub: string;
  /** Seconds since 1970. */
  readonly exp: number;
  readonly [claim: string]: unknown;
}

/**
 * Signed tokens, in the form of a JSON Web Token since the Firebase SDK looks into its own. The key is part
 * of the state, so that tokens outlive a restart.
 */
export class Tokens {
  constructor(
    private readonly key: () => string,
    private readonly now: () => number,
  ) {}

  static newKey(): string {
    return randomBytes(32).toString('base64url');
  }

  make(
    kind: TokenKind,
    rider: string,
    seconds: number,
    more: Readonly<Record<string, unknown>> = {},
  ): string {
    const iat = Math.floor(this.now() / 1000);
    // The random part makes two tokens of one second differ.
    const claims = {
      ...more,
      kind,
      sub: rider,
      iat,
      exp: iat + seconds,
      jti: randomBytes(6).toString('base64url'),
    };
    const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
    return `${content}.${this.sign(content)}`;
  }

  /** The claims of a token of this kind, or nothing when it is forged, of another kind or past its time. */
  read(kind: TokenKind, token: string | null | undefined): Claims | null {
    const [header, body, signature] = (token ?? '').split('.');
    if (!header || !body || !signature) return null;
    const expected = Buffer.from(this.sign(`${header}.${body}`));
    const given = Buffer.from(signature);
    if (expected.length !== given.length || !timingSafeEqual(expected, given)) return null;
    const claims = JSON.parse(Buffer.from(body, 'base64url').toString('utf8')) as Claims & { kind: string };
    return claims.kind === kind && claims.exp * 1000 > this.now() ? claims : null;
  }

  private sign(content: string): string {
    return createHmac('sha256', this.key()).update(content).digest('base64url');
  }
}

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');
