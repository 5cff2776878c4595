/*
 * Shows a welcome page for any one-part path and a delivery page at `/delivery`. The delivery
 * route has to be registered first, or `/:offer` would match its path and show the welcome page
 * instead.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import { site, webPage } from './site.ts';

const BRAND = { name: 'Little Comforts', color: '#2f8f83' };

/** The shop that offers and coupons lead to. */
export const partners = () =>
  site(
    ['partners.nivo.example'],
    new Hono()
      .get('/delivery', (context) => context.html(webPage(BRAND, 'Delivery', html`<p>Parcels leave on weekdays.</p>`)))
      .get('/:offer', (context) =>
        context.html(
          webPage(
            BRAND,
            'Welcome, Nivo members',
            html`<p>Enter your code at the checkout.</p><p><a href="/delivery">How we deliver</a></p>`,
          ),
        ),
      ),
  );
