/*
 * Applies DESCRIBE once to each record of wire/Peddlers.h, in the header's order.
 */
#include "wire/Peddlers.h"

#include "engine/records/Derive.h"

DESCRIBE(inn::PeddlerItemInfo);
// CreateAndInitialize fills the sender, store and pack; Status and the times keep their defaults.
DESCRIBE(inn::PeddlerInfo);
DESCRIBE(inn::PeddlerQueueInfo);
DESCRIBE(inn::RegisterItemInfo);
DESCRIBE(inn::PeddlerSenderInfo);
DESCRIBE(inn::SentPeddlerInfo);
DESCRIBE(inn::PeddlerGetInfo);
DESCRIBE(inn::ReturnedPeddlerInfo);
DESCRIBE(inn::VisitedPeddlerInfo);
DESCRIBE(inn::NewVisitPeddlersInfo);
DESCRIBE(inn::CurrentPeddlerStateInfo);
DESCRIBE(inn::PeddlerBuyerInfo);
DESCRIBE(inn::BoughtVisitedPeddlerStoreProductsInfo);
DESCRIBE(inn::LeavePeddlerInfo);
