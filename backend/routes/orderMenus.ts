import type { Hono } from 'hono';
import type { CategoryRecord, OrderMenuFeed, OrderMenuReply } from '@/ordering/model/menuFeed';
import { placeOf } from '../books/register';
import { stockAt } from '../books/stock';
import type { Place } from '../data/city';
import { numbered } from '../data/ordering/menuParts';
import { groups } from '../data/ordering/modifierGroups';
import { orderingHoursOf, PREP_TIME, takesOrdersInApp } from '../data/ordering/orderingHours';
import { menusOf } from '../data/ordering/orderMenus';
import type { Backend } from '../state';
import { forMember, refuse } from './replies';

/** What can be ordered at a location. */
export function addOrderMenuRoutes(app: Hono, backend: Backend) {
  app.get(
    '/api/v5/orders/:id/menu.json',
    forMember(backend, (c) => {
      const place = placeOf(backend, c.req.param('id'));
      if (!takesOrdersInApp(place))
        return refuse(c, 422, ['No menu', 'This restaurant takes no orders here.', 'no_menu']);
      const feed = feedOf(backend, place, new URL(c.req.url).origin);
      // Some points of sale hand over their parts as text.
      const asText = place.record.id % 2 === 1 && {
        config: JSON.stringify(feed.config),
        availability: JSON.stringify(feed.availability),
      };
      return c.json({ ...feed, ...asText } satisfies OrderMenuReply);
    }),
  );
}

function feedOf(backend: Backend, place: Place, origin: string): OrderMenuFeed {
  const withPictures = (category: CategoryRecord): CategoryRecord => ({
    ...category,
    menu_items: category.menu_items?.map((item) => ({
      ...item,
      image: item.image && `${origin}/cdn/local/image/upload/w_600,h_600/${item.image}`,
    })),
    categories: category.categories?.map(withPictures),
  });
  return {
    config: {
      menus: menusOf(place, backend.state.menuLengths).map((menu) => ({
        ...menu,
        categories: menu.categories.map(withPictures),
      })),
      modifiers: numbered(Object.values(groups)),
      time_zone: place.city.timezone,
    },
    availability: stockAt(backend, place),
    ...orderingHoursOf(place, backend.now()),
    takeout_prep_time: PREP_TIME,
  };
}
