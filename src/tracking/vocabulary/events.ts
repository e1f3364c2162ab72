/** For example the "submit" (`event`) of a "restaurant" (`type`). */
interface Act {
  /**
   * Goes into the name as it is given, with no change of case. It leads the name in `permissions`
   * and `buttonPressed`, but follows a fixed prefix in `signUp` and `logIn`.
   */
  type: string;
  /**
   * Ends the name, except in `action.buttonPressed`, where "-button-pressed" comes after it.
   */
  event: string;
}

/** The last part of a composed event name: either a fixed text, or a function that puts it together. */
export const events = {
  app: {
    // Takes the bare code and not an object. The code keeps its case: "SG" gives
    // "changed-country-to-SG", whereas the functions under `navigation` turn their screen into
    // lower case.
    changeCountry: (code: string) => `changed-country-to-${code}`,
    initialise_app: 'initialise app',
    // The word in the middle is a fixed plural, also for a single permission: "location" and
    // "granted" give "location-permissions-granted".
    permissions: ({ type, event }: Act) => `${type}-permissions-${event}`,
    notificationOpen: 'notification-opened',
  },
  action: {
    // Both parts are needed, as an empty `event` would leave two hyphens in a row. Some results
    // equal a fixed text below: "restaurant" with "map" gives the same
    // "restaurant-map-button-pressed" as `specific.restaurant.map`. A change to this pattern would
    // therefore make the two differ.
    buttonPressed: ({ type, event }: Act) => `${type}-${event}-button-pressed`,
    specific: {
      activity: {
        notification: 'activity-notificationcard-pressed',
        share: 'activity-share-redemption-pressed',
        actions: 'activity-button-pressed',
      },
      article: { author: 'article-author-button-pressed' },
      brand: { website: 'brand-website-link-pressed', product: 'brand-product-tile-pressed' },
      challenge: {
        animal: 'impact-animal-pressed',
        history: 'impact-history-pressed',
        partnerWebsite: 'impact-partner-website-link-pressed',
        editReview: 'redemption-progress-edit-review-pressed',
        viewChallenge: 'redemption-progress-view-challenge-pressed',
      },
      collections: {
        actions: 'collections-actions-button-pressed',
        cancelEdit: 'cancelled-edit-collection',
        edit: 'collections-edit-button-pressed',
        create: 'collection-create',
        delete: 'delete-collection',
        bulkDeleteItems: 'deleted-items',
        reorderedItems: 'reordered-items',
        add: 'added-item-to-collection',
        sortCollections: 'collections-sort-button-pressed',
      },
      comments: { toggleBusiness: 'comments-toggle-business-profile-button-pressed' },
      country: { selected: 'select-country-pressed' },
      dish: { locations: 'dish-see-all-locations-button-pressed' },
      dishes: {
        sortFilters: 'dishes-sort-filters-button-pressed',
        cuisinesFilters: 'dishes-cuisines-filters-button-pressed',
        priceFilters: 'dishes-price-filters-button-pressed',
        country: 'dishes-country-button-pressed',
      },
      editProfile: { removeAvatar: 'remove-avatar-button-pressed' },
      explore: { fetchPlacesNearMe: 'fetch-places-near-me', resultCardPress: 'result-card-press' },
      post: {
        addRestaurant: 'add-restaurant-button-pressed',
        camera: 'take-camera-photo-button-pressed',
        cancelQuitPost: 'cancel-quit-post-button-pressed',
        confirmQuitPost: 'confirm-quit-post-button-pressed',
        filteredDishes: 'filtered-dishes',
        filteredProducts: 'filtered-products',
        newBrand: 'new-brand-button-pressed',
        newDish: 'new-dish-button-pressed',
        newProduct: 'new-product-button-pressed',
        nextStep: 'next-step-button-pressed',
        optionalsClosed: 'optionals-closed',
        optionalsSkipped: 'optionals-skipped',
        optionalsSubmitted: 'optionals-submitted',
        pokeExplained: 'poke-explained-button-pressed',
        previousStep: 'previous-step-button-pressed',
        search: 'search-button-pressed',
        selectRecentBrand: 'select-recent-brand-button-pressed',
        selectSearchBrand: 'select-search-brand-button-pressed',
        selectDish: 'select-dish-button-pressed',
        selectPhotos: 'select-photos-button-pressed',
        selectProduct: 'select-product-button-pressed',
        selectNearByRestaurant: 'select-nearby-restaurant-button-pressed',
        selectRecentRestaurant: 'select-recent-restaurant-button-pressed',
        selectSearchRestaurant: 'select-search-restaurant-button-pressed',
        selectTypeDish: 'select-type-dish-button-pressed',
        selectTypeProduct: 'select-type-product-button-pressed',
        submitNewDish: 'submit-new-dish-button-pressed',
        submitNewProduct: 'submit-new-product-button-pressed',
      },
      product: {
        seeAllBrand: 'product-see-all-brand-button-pressed',
        moreFromBrand: 'product-more-from-brand-button-pressed',
        recommendations: 'product-recommendations-button-pressed',
      },
      products: {
        sortFilters: 'products-sort-filters-button-pressed',
        categoryFilters: 'products-category-filters-button-pressed',
      },
      restaurant: {
        map: 'restaurant-map-button-pressed',
        menu: 'restaurant-menu-button-pressed',
        openingHours: 'restaurant-opening-hours-button-pressed',
        optionals: 'restaurant-optionals-button-pressed',
        pokeExplained: 'restaurant-poke-explained-button-pressed',
        reportError: 'restaurant-report-error-button-pressed',
        locations: 'restaurant-see-all-locations-button-pressed',
        website: 'restaurant-website-button-pressed',
      },
      search: {
        addRestaurant: 'search-add-restaurant-button-pressed',
        recent: 'search-recent-button-pressed',
        trending: 'search-trending-hashtag-pressed',
        clearSearchInput: 'clear-search-input',
      },
      settings: { rateTheApp: 'settings-rate-app-button-pressed' },
    },
  },
  auth: {
    // The fixed words come first here, so all names from this function share the prefix
    // "sign-up-": "email" and "sent" give "sign-up-email-sent".
    signUp: ({ type, event }: Act) => `sign-up-${type}-${event}`,
    // Keeps the order of `signUp`, so that the two differ in their prefix alone: "email" and
    // "failed" give "log-in-email-failed". Logging out has no variants and is a fixed text.
    logIn: ({ type, event }: Act) => `log-in-${type}-${event}`,
    // Has no `type`, and `Pick` makes the compiler refuse one in an object literal. An event of
    // "sent" gives "verification-sent".
    verification: ({ event }: Pick<Act, 'event'>) => `verification-${event}`,
    logOut: 'logged-out',
  },
  data: {
    // Has its own parameter type, since the second part is called `status` and not `event`.
    // Hyphens within a part are kept: "reviews" and "fetching-more" give "reviews-fetching-more",
    // so a finished name cannot be split back into its parts by its hyphens.
    status: ({ type, status }: { type: string; status: string }) => `${type}-${status}`,
  },
  navigation: {
    // A `number` of 0 counts as none, because the test is for a truthy value: "POST-PHOTOS" with 2
    // gives "post-photos-2-reached", but with 0 or no number "post-photos-reached". Numbers that
    // should show up in the name must start at 1. Of the screen's name just the case changes;
    // spaces or underscores in it would stay.
    reached: ({ screen, number }: { screen: string; number?: number }) =>
      `${screen.toLowerCase()}${number ? `-${number}` : ''}-reached`,
    // Differs from `action.buttonPressed` in that it names a screen, in lower case, and no event.
    // Leaving out `back` is the same as false: "Cuisines" gives "cuisines-button-pressed", and
    // with `back` set "cuisines-back-button-pressed".
    buttonPressed: ({ screen, back }: { screen: string; back?: boolean }) =>
      `${screen.toLowerCase()}-${back ? 'back-' : ''}button-pressed`,
    specific: {
      getStarted: 'get-started-button-pressed',
      logIn: 'log-in-button-pressed',
      signUp: 'sign-up-button-pressed',
      tabToggle: 'toggle tab',
    },
  },
  view: {
    // Names the view that is switched to, not the one that is left, and keeps its case: "popular"
    // gives "toggle-to-popular".
    toggle: ({ view }: { view: string }) => `toggle-to-${view}`,
  },
} as const;
