import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';

type TokenKind = 'access' | 'refresh' | 'custom' | 'id' | 'upload' | 'facebook' | 'apple';

export interface Claims {
  /** The token's rider. */
  readonly sub: string;
  /** Seconds since 1970. */
  readonly exp: number;
  readonly [claim: string]: unknown;
}

/**
 * Signed JSON Web Tokens, a format that the Firebase SDK expects of its own tokens. The key is part of the state, so
 * tokens stay valid after a restart.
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
    extraClaims: Readonly<Record<string, unknown>> = {},
  ): string {
    const iat = Math.floor(this.now() / 1000);
    // The random part makes tokens unique that are created in the same second.
    const claims = {
      ...extraClaims,
      kind,
      sub: rider,
      iat,
      exp: iat + seconds,
      jti: randomBytes(6).toString('base64url'),
    };
    const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
    return `${content}.${this.sign(content)}`;
  }

  /** The claims of a token of this kind; `null` if it is forged, expired or of another kind. */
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
