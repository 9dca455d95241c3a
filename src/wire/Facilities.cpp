/*
 * Lists the records of building, cooking, alchemy, expeditions and the store for DESCRIBE, and has
 * no logic of its own. Kitchen and alchemy work run alike: a start request names the workers, the
 * running work has an instance id, and later requests refer to it by WorkInstanceID.
 */
#include "wire/Facilities.h"

#include "engine/records/Derive.h"

DESCRIBE(inn::LevelInfo);
DESCRIBE(inn::InnCustomizeReinforceStartRequestInfo);
DESCRIBE(inn::FloorReinforceStatusInfo);
DESCRIBE(inn::InnCustomizeReinforceCompleteRequestInfo);
DESCRIBE(inn::StartRestaurantProductionRequestInfo);
DESCRIBE(inn::RestaurantProductionInfo);
DESCRIBE(inn::CompleteRestaurantProductionRequestInfo);
DESCRIBE(inn::CancelRestaurantProductionRequestInfo);
DESCRIBE(inn::RestaurantProductInfo);
DESCRIBE(inn::RestaurantAccelerationRequestInfo);
DESCRIBE(inn::RestaurantAccelerationResultInfo);
DESCRIBE(inn::StartAlchemyProductionRequestInfo);
DESCRIBE(inn::AlchemyProductionInfo);
DESCRIBE(inn::CompleteAlchemyProductionRequestInfo);
DESCRIBE(inn::CancelAlchemyProductionRequestInfo);
DESCRIBE(inn::AlchemyProductInfo);
DESCRIBE(inn::AlchemyAccelerationRequestInfo);
DESCRIBE(inn::AlchemyAccelerationResultInfo);
// ExplorationId is an int here but 64 bits wide in the finish, cancel and accelerate requests,
// like InstanceID in ExplorationInfo; an instance id copied into this field could be cut off.
DESCRIBE(inn::StartExplorationRequestInfo);
DESCRIBE(inn::ExplorationInfo);
DESCRIBE(inn::FinishExplorationRequestInfo);
DESCRIBE(inn::ExplorationResultInfo);
DESCRIBE(inn::CancelExplorationRequestInfo);
DESCRIBE(inn::AccelerateExplorationRequestInfo);
DESCRIBE(inn::AccelerateExplorationResultInfo);
DESCRIBE(inn::SoldOutInfo);
DESCRIBE(inn::SellEquipmentsRequestInfo);
DESCRIBE(inn::ConsignmentSaleInfo);
DESCRIBE(inn::BuyEquipmentByHeroRequestInfo);
// Two Records lie inside each other here, the sale and its Product, and a Record can be missing,
// so look at the outer one first.
DESCRIBE(inn::SoldEquipmentToHeroInfo);
DESCRIBE(inn::CloseStoreRequestInfo);
DESCRIBE(inn::IncomeResultInfo);
DESCRIBE(inn::BoostAlchemyProductionRequestInfo);
DESCRIBE(inn::BoostRestaurantProductionRequestInfo);
DESCRIBE(inn::InnCustomizeBuildRequestInfo);
DESCRIBE(inn::InnCustomizeReinforceBoostRequestInfo);
