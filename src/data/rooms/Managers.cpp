// Makes the managers of this folder's tables.
#include "data/rooms/ArcadeSpecManagers.h"
#include "data/rooms/ExplorationSpecManager.h"
#include "data/rooms/MercenaryBrokerSpecManager.h"
#include "data/rooms/RecipeSpecManagers.h"
#include "data/rooms/RoomSpecManagers.h"
#include "data/tables/SpecMaking.h"

namespace inn {

MAKE_SPECS(ArcadeGuestConditionSpecManager);
MAKE_SPECS(ArcadeGuestSpecManager);
MAKE_SPECS(ArcadeShopDataSpecManager);
MAKE_SPECS(ArcadeShopEquipGachaSpecManager);
MAKE_SPECS(ArcadeShopHeroGachaSpecManager);
MAKE_SPECS(ArcadeShopMaterialGachaSpecManager);
MAKE_SPECS(ArcadeShopRewardGachaSpecManager);
MAKE_SPECS(ArcadeSlotSpecManager);

// The only one here made from two tables: areas and dungeons.
MAKE_SPECS(ExplorationSpecManager);

MAKE_SPECS(MercenaryBrokerSpecManager);

// Both fill the material and quantity lists of their recipes while being made, so later readers
// find them complete.
MAKE_SPECS(AlchemySpecManager);
MAKE_SPECS(RestaurantSpecManager);

// This one and the restaurant's find a level by the row's position, so the order of their rows
// matters; the other rooms' managers go by the level column.
MAKE_SPECS(AlchemyReinforceSpecManager);
MAKE_SPECS(BedroomSpecManager);
MAKE_SPECS(BlacksmithSpecManager);
MAKE_SPECS(InnManagementSpecManager);
MAKE_SPECS(InnOwnerRoomSpecManager);
MAKE_SPECS(RestaurantReinforceSpecManager);
MAKE_SPECS(TrainingRoomSpecManager);

} // namespace inn
