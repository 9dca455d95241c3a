// Asks the player, once for each account, to rate the game in the store.
#pragma once

#include "foundation/Names.h"

namespace inn {

struct UiWinReviewRequest {
    static void CreateReviewPopup();
    static void StoreReviewRecord(); // the answer is yes
};

} // namespace inn
