// A question's yes, for what may end or change by itself while the player reads: a work, a price, an offer of
// the day. It looks at that as the question is asked, and again at the answer. Only where both are the same
// does the answer count; or else the other handler follows, which may ask anew.
//
//     UiWinSimpleConfirmUseGem::Create(price(), question, IfStill(price, buy, askAgain));
#pragma once

#include <functional>

namespace inn {

template <class Look>
std::function<void()> IfStill(Look look, std::function<void()> yes, std::function<void()> otherwise) {
    return [=, asked = look()] { look() == asked ? yes() : otherwise(); };
}

// For what midnight replaces or gives back. After it, the player is told so and nothing is paid.
std::function<void()> IfStillToday(std::function<void()> yes);

} // namespace inn
