// Describes the rows of this folder's tables.
#include "data/rooms/ArcadeSpecs.h"
#include "data/rooms/ExplorationSpecs.h"
#include "data/rooms/MercenaryBrokerSpec.h"
#include "data/rooms/RecipeSpecs.h"
#include "data/rooms/RoomSpecs.h"

#include "engine/records/Derive.h"

// Only the bases that hold columns are named. MaterialId and Quantity belong to RecipeSpec itself
// and are worked out by RecipeSpecManager.
DESCRIBE_JOINED(inn::RestaurantSpec, inn::RecipeColumns, inn::MaterialColumns);
DESCRIBE_JOINED(inn::AlchemySpec, inn::RecipeColumns, inn::MaterialColumns);

DESCRIBE(inn::RestaurantReinforceSpec);
DESCRIBE(inn::AlchemyReinforceSpec);
DESCRIBE(inn::BlacksmithSpec);
DESCRIBE(inn::BedroomSpec);
DESCRIBE(inn::TrainingRoomSpec);
DESCRIBE(inn::InnOwnerRoomSpec);
// Materials is no column: InnManagementSpecManager builds it from the five numbered pairs.
DESCRIBE_JOINED(inn::InnManagementSpec, inn::InnManagementColumns);

// EventDropSetID is a map outside ExplorationColumns, so it is not among the columns named here.
DESCRIBE_JOINED(inn::ExplorationSpec, inn::ExplorationColumns);
DESCRIBE(inn::ExplorationEventFindGuerrillaSpec);
DESCRIBE(inn::ExplorationEventSpeechSpec);

DESCRIBE(inn::MercenaryBrokerSpec);

DESCRIBE(inn::ArcadeGuestSpec);
DESCRIBE(inn::ArcadeGuestConditionSpec);
DESCRIBE(inn::ArcadeShopDataSpec);
DESCRIBE(inn::ArcadeShopRewardGachaSpec);
DESCRIBE(inn::ArcadeShopHeroGachaSpec);
DESCRIBE(inn::ArcadeShopEquipGachaSpec);
DESCRIBE(inn::ArcadeShopMaterialGachaSpec);
