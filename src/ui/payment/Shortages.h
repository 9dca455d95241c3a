// Tells a player what there is too little of, and offers the way to more where there is one.
//
//     TellShortage(CurrencyOf(CostType::Gem).BriefShortage);
//     TellShortage(&NotEnoughFriendshipPoint);
#pragma once

#include "app/account/Currencies.h"

namespace inn {

// Nothing to say for none.
void TellShortage(const ShortageNotice* notice);

} // namespace inn
